import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { changeInHistory } from '../../../core/lists/historyLists';
import { emptyList } from '../../../core/lists/recordLists';
import { useRecordList } from '../../../core/lists/useRecordList';
import { logError } from '../../../core/server/envelope';
import { countsAsUnread, type MessageRecord, markMessageRead } from '../messageRecord';
import {
  fetchReceivedMessages,
  fetchSentMessages,
  fetchUnreadMessageCount,
  pollUnreadMessageCount,
  updateMessage,
} from '../messageRequests';

export const MAILS_PER_PAGE = 8;

const POLL_MS = 60_000;

export type MailTab = 'received' | 'sent';

const fetchers = { received: fetchReceivedMessages, sent: fetchSentMessages };

/** One page of a user's received or sent mails, and how many he has not read. */
export function useMailBox(usrUid: string | number) {
  const mails = useRecordList<MessageRecord, MailTab>(
    ({ page, filter }) => fetchers[filter](MAILS_PER_PAGE, page * MAILS_PER_PAGE, usrUid),
    'received',
    'mailList',
  );
  const tab = mails.filter;
  const [unreadCount, setUnreadCount] = useState<number>();
  /** Goes up whenever the answer to an earlier count of unread mails has become useless. */
  const countVersion = useRef(0);

  function count(ask: typeof fetchUnreadMessageCount, take: (count: number) => void) {
    countVersion.current += 1;
    const asked = countVersion.current;
    ask(usrUid).then((answer) => asked === countVersion.current && take(answer), logError);
  }

  const takePolled = useEffectEvent((polled: number) => {
    if (polled === unreadCount) return;
    setUnreadCount(polled);
    // The first count that arrives tells of no new mail, so it does not reload the list.
    if (unreadCount !== undefined) void mails.showPage(0);
  });
  const poll = useEffectEvent(() => tab === 'received' && count(pollUnreadMessageCount, takePolled));

  useEffect(() => {
    const timer = setInterval(poll, POLL_MS);
    return () => {
      clearInterval(timer);
      countVersion.current += 1;
    };
  }, []);

  /** Marks an opened mail as read: first on the server and, if that has worked, in the list and the count. */
  async function markRead(mail: MessageRecord) {
    try {
      await updateMessage(markMessageRead(mail, usrUid));
    } catch (failure) {
      return logError(failure);
    }
    const marked = (row: MessageRecord) =>
      String(row['id-resource']) === String(mail['id-resource']) ? markMessageRead(row, usrUid) : row;
    changeInHistory<MessageRecord>('mailList', (list) => ({ ...list, resource: list.resource.map(marked) }));
    if (countsAsUnread(mail, usrUid)) setUnreadCount((shown) => shown && shown - 1);
  }

  return {
    usrUid,
    tab,
    mails,
    unreadCount,
    markRead,
    load: () => {
      count(fetchUnreadMessageCount, setUnreadCount);
      void mails.load();
    },
    showTab: (next: MailTab) => {
      count(fetchUnreadMessageCount, setUnreadCount);
      mails.changeList(() => emptyList);
      void mails.applyFilter(next);
    },
  };
}

export type MailBox = ReturnType<typeof useMailBox>;
