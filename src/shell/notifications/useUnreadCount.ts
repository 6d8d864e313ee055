import { useCallback, useEffect, useRef, useState } from 'react';
import { logError } from '../../core/server/envelope';
import type { Inbox } from './inboxClient';

/** Counts the filter "unread", anew whenever the socket's figure changes: that may include archived notices. */
export function useUnreadCount(inbox: Inbox) {
  const [count, setCount] = useState(0);
  const latest = useRef(0);

  const recount = useCallback(() => {
    const turn = ++latest.current;
    inbox.countUnread().then((unread) => turn === latest.current && setCount(unread), logError);
  }, [inbox]);

  useEffect(() => {
    recount();
    return inbox.listen('unread_count_changed', recount);
  }, [inbox, recount]);

  return { count, recount };
}
