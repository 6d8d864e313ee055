import { useState } from 'react';
import { useOnChange } from '../../core/page/useOnChange';
import { logError } from '../../core/server/envelope';
import type { Inbox } from './inboxClient';
import { isInFilter, type Notice, type NoticeFilter } from './notice';

interface Shown {
  /** Missing until the first page has come. */
  notices?: Notice[];
  hasMore?: boolean;
  isReading?: boolean;
  hasFailed?: boolean;
}

/** Those of the first list, then those of the second that the first lacks. */
const joined = (first: Notice[] = [], second: Notice[] = []) => [
  ...first,
  ...second.filter(({ id }) => !first.some((notice) => notice.id === id)),
];

/** The notices of one filter, page after page, with those that arrive. Its caller starts anew for another filter. */
export function useNotices(inbox: Inbox, filter: NoticeFilter) {
  const [shown, setShown] = useState<Shown>({});

  async function readOn(after?: string) {
    setShown((old) => ({ ...old, isReading: true, hasFailed: false }));
    try {
      const { notifications, hasMore } = await inbox.list(filter, after);
      setShown((old) => ({ notices: joined(old.notices, notifications), hasMore }));
    } catch (failure) {
      logError(failure);
      setShown((old) => ({ ...old, isReading: false, hasFailed: true }));
    }
  }

  // The socket brings only a part of the new notice.
  async function readNewest() {
    const { notifications, hasMore } = await inbox.list(filter);
    setShown((old) => ({ hasMore, ...old, notices: joined(notifications, old.notices), hasFailed: false }));
  }

  // The functions follow from these two.
  useOnChange([inbox, filter], () => {
    void readOn();
    return inbox.listen('notification_received', () => void readNewest().catch(logError));
  });

  return {
    ...shown,
    readMore: () => readOn(shown.notices?.at(-1)?.id),
    /** A notice as the service now holds it. */
    show: (changed: Notice) =>
      setShown((old) => ({
        ...old,
        notices: old.notices
          ?.map((notice) => (notice.id === changed.id ? changed : notice))
          .filter((notice) => isInFilter(notice, filter)),
      })),
  };
}
