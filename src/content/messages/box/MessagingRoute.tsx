import { useAppSelector } from '../../../core/store/appStore';
import { MessagingScreen } from './MessagingScreen';

/** The mail box of the signed-in user. */
export function MessagingRoute() {
  const usrUid = useAppSelector((state) => state.user.usrUid);
  return usrUid ? <MessagingScreen key={usrUid} usrUid={usrUid} /> : null;
}
