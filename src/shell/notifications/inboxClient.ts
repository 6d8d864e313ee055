import type { Novu } from '@novu/js';
import { type BulkAction, type Notice, type NoticeAction, type NoticeFilter, noticeFilters } from './notice';
import type { NotificationConfig } from './notificationConfig';

const PAGE_SIZE = 10;

const bulkCalls = { markAllRead: 'readAll', archiveAll: 'archiveAll', archiveRead: 'archiveAllRead' } as const;

export type Inbox = ReturnType<typeof openInbox>;

/** One session at the inbox service, through the service's own client. Every call rejects when it fails. */
export function openInbox({ applicationIdentifier, backendUrl, socketUrl }: NotificationConfig, subscriber: string) {
  const client = import('@novu/js').then(
    ({ Novu }) => new Novu({ applicationIdentifier, subscriber, apiUrl: backendUrl, socketUrl, useCache: false }),
  );
  // A failed download is told by the calls that need it; the user may leave before the first.
  client.catch(() => undefined);
  let hasFailed = false;

  async function ask<Data>(call: (novu: Novu) => Promise<{ data?: Data; error?: unknown }>): Promise<Data> {
    try {
      const { data, error } = await call(await client);
      if (error) throw error;
      return data as Data;
    } catch (failure) {
      hasFailed = true;
      throw failure;
    }
  }

  async function globalPreference() {
    const preferences = await ask((novu) => novu.preferences.list());
    return preferences.find(({ level }) => level === 'global');
  }

  return {
    /** True after a failure. Only a new inbox may then succeed: the client neither reopens nor renews its session. */
    hasFailed: () => hasFailed,

    list: (filter: NoticeFilter, after?: string): Promise<{ notifications: Notice[]; hasMore: boolean }> =>
      ask((novu) => novu.notifications.list({ ...noticeFilters[filter], limit: PAGE_SIZE, after })),

    countUnread: async () => (await ask((novu) => novu.notifications.count(noticeFilters.unread))).count,

    /** Changes a notice, and gives it as it is now. */
    change: ({ id }: Notice, action: NoticeAction): Promise<Notice> =>
      ask((novu) => novu.notifications[action]({ notificationId: id })),

    changeAll: (action: BulkAction) => ask((novu) => novu.notifications[bulkCalls[action]]()),

    /** Reads whether each channel is on, by its name. The service may add members that are no channel. */
    channels: async (): Promise<Record<string, unknown>> => (await globalPreference())?.channels ?? {},

    async switchChannel(channel: string, isOn: boolean) {
      const preference = await globalPreference();
      if (!preference) throw new Error('The subscriber has no preferences');
      await ask(() => preference.update({ channels: { [channel]: isOn } }));
    },

    /** Calls `listener` at each event. Opens the socket, or shares the open one. Returns the function that ends it. */
    listen(event: 'unread_count_changed' | 'notification_received', listener: () => void) {
      const listening = client.then((novu) => novu.on(`notifications.${event}`, listener)).catch(() => undefined);
      return () => void listening.then((end) => end?.());
    },

    close: () => void client.then((novu) => novu.socket.disconnect()).catch(() => undefined),
  };
}
