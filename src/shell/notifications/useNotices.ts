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

/** The notices of the first list, then those of the second that the first lacks. */
const joined = (first: Notice[] = [], second: Notice[] = []) => [
  ...first,
  ...second.filter(({ id }) => !first.some((notice) => notice.id === id)),
];

/** The notices of one filter, page by page, with those that arrive. Give the caller another `key` for another one. */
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

  // Asks the service, because the socket brings only a part of the new notice.
  async function readNewest() {
    const { notifications, hasMore } = await inbox.list(filter);
    setShown((old) => ({ hasMore, ...old, notices: joined(notifications, old.notices), hasFailed: false }));
  }

  // The functions depend only on these two.
  useOnChange([inbox, filter], () => {
    void readOn();
    return inbox.listen('notification_received', () => void readNewest().catch(logError));
  });

  return {
    ...shown,
    readMore: () => readOn(shown.notices?.at(-1)?.id),
    /** Shows a changed notice as the service now holds it, or removes it when it has left the filter. */
    show: (changed: Notice) =>
      setShown((old) => ({
        ...old,
        notices: old.notices
          ?.map((notice) => (notice.id === changed.id ? changed : notice))
          .filter((notice) => isInFilter(notice, filter)),
      })),
  };
}
