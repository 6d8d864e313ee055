/** One notification. All its texts and addresses come from outside, so none can be trusted. */
export interface Notice {
  id: string;
  subject?: string;
  body: string;
  avatar?: string;
  /** An ISO date. */
  createdAt: string;
  isRead: boolean;
  isArchived: boolean;
  redirect?: { url: string };
}

export type NoticeAction = 'read' | 'unread' | 'archive' | 'unarchive';

export const bulkActions = ['markAllRead', 'archiveAll', 'archiveRead'] as const;
export type BulkAction = (typeof bulkActions)[number];

/** The conditions that each filter sends to the inbox service. */
export const noticeFilters = {
  all: { archived: false },
  unread: { read: false, archived: false },
  archived: { archived: true },
};
export type NoticeFilter = keyof typeof noticeFilters;

export const isInFilter = ({ isRead, isArchived }: Notice, filter: NoticeFilter) =>
  filter === 'archived' ? isArchived : !isArchived && (filter === 'all' || !isRead);

/** Where a notice may lead: to a screen of the app, or to a web page. Anything else, as a script, leads nowhere. */
export function redirectTarget(url: string | undefined, origin: string): { path?: string; page?: string } | undefined {
  if (!url) return undefined;
  try {
    const address = new URL(url, origin);
    if (/^https?:\/\//i.test(url)) return { page: address.href };
    // "/.//host" stays on the origin here, but its path would name a host again.
    const isOwn = url.startsWith('/') && address.origin === origin && !address.pathname.startsWith('//');
    return isOwn ? { path: address.pathname + address.search + address.hash } : undefined;
  } catch {
    return undefined;
  }
}
