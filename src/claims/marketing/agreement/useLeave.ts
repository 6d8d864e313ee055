import { useLocation } from 'react-router';
import { lastEntry } from '../../../shell/screen/screenEntries';
import { useGoBack } from '../../../shell/screen/useGoBack';

/** For what follows an answer: the device's back button may have taken the user elsewhere meanwhile. */
export function useLeave() {
  const { pathname } = useLocation();
  const goBack = useGoBack();
  const isStillShown = () => lastEntry()?.path === pathname;
  return { isStillShown, leave: () => isStillShown() && goBack() };
}
