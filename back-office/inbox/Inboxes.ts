/*
 * Keeps the notices, channel settings and socket listeners of each subscriber in memory, and finds
 * them again by subscriber or by session token. An inbox is made when first asked for and shared
 * from then on, so the HTTP service, the sockets and a test's `deliver` all work on the same
 * object. `change` and `deliver` alter the notices first and then tell the listeners, so the count
 * sent is already the new one.
 */
import { randomUUID } from 'node:crypto';
import { type Notice, sampleChannels, sampleNotices } from '../sample/notices';

type Listener = (event: string, content: unknown) => void;

export type NewNotice = Partial<Notice> & Pick<Notice, 'body'>;

/** The notices and settings that the inbox service holds for one subscriber. */
export class Inbox {
  /** The newest first. */
  readonly notices: Notice[];
  readonly channels = sampleChannels();
  /** The functions that tell each open socket of an event. */
  readonly listeners = new Set<Listener>();

  constructor(subscriber: string) {
    this.notices = sampleNotices(subscriber);
  }

  matching({ read, archived }: { read?: boolean; archived?: boolean }): Notice[] {
    // A filter left out falls back to the notice's own value and so matches: `{ read: false }`
    // finds unread notices, archived or not.
    return this.notices.filter(
      ({ isRead, isArchived }) => (read ?? isRead) === isRead && (archived ?? isArchived) === isArchived,
    );
  }

  change(notices: Notice[], fields: Partial<Notice>): void {
    // The notices are changed in place, so they must be the inbox's own objects, as `matching`
    // returns them.
    for (const notice of notices) Object.assign(notice, fields);
    this.#tellCount();
  }

  deliver(fields: NewNotice): void {
    const notice = { id: randomUUID(), createdAt: new Date().toISOString(), isRead: false, isArchived: false };
    this.notices.unshift({ ...notice, ...fields });
    // The given fields override the defaults, so a given id must also be the one announced.
    this.#tell('notification_received', { message: { _id: fields.id ?? notice.id, content: fields.body, cta: {} } });
    this.#tellCount();
  }

  #tellCount() {
    this.#tell('unread_count_changed', { counts: { total: this.matching({ read: false, archived: false }).length } });
  }

  #tell(event: string, content: unknown) {
    for (const listener of this.listeners) listener(event, content);
  }
}

/** The subscribers of the inbox service, and their sessions. */
export class Inboxes {
  readonly #bySubscriber = new Map<string, Inbox>();
  readonly #byToken = new Map<string, Inbox>();

  of(usrUid: string | number): Inbox {
    const subscriber = String(usrUid);
    const inbox = this.#bySubscriber.get(subscriber) ?? new Inbox(subscriber);
    this.#bySubscriber.set(subscriber, inbox);
    return inbox;
  }

  openSession(subscriber: string): string {
    const token = randomUUID();
    this.#byToken.set(token, this.of(subscriber));
    return token;
  }

  endSessions(): void {
    // Only the tokens go. The inboxes stay, and sockets already open keep their listeners.
    this.#byToken.clear();
  }

  ofToken(token: string | null | undefined): Inbox | undefined {
    return this.#byToken.get(token ?? '');
  }
}
