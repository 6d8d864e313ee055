import { useEffect, useState } from 'react';
import { useRead } from '../../core/reading/useRead';
import { useAppSelector } from '../../core/store/appStore';
import { type Inbox, openInbox } from './inboxClient';
import { fetchNotificationConfig } from './notificationConfig';

/** The user's inbox, for as long as the caller shows. There is none until the installation's file has named one. */
export function useInbox() {
  const usrUid = useAppSelector((state) => state.user.usrUid);
  const config = useRead(usrUid, fetchNotificationConfig).answer;
  const [inbox, setInbox] = useState<Inbox>();

  useEffect(() => setInbox(config && usrUid ? openInbox(config, String(usrUid)) : undefined), [config, usrUid]);
  useEffect(() => inbox?.close, [inbox]);

  return {
    inbox,
    /** Opens a new session at the inbox service when the present one has failed. */
    mend: () => {
      if (config && inbox?.hasFailed()) setInbox(openInbox(config, String(usrUid)));
    },
  };
}
