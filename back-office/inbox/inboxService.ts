/*
 * Answers the notification service's HTTP requests out of `Inboxes`. A client first opens a
 * session with the application identifier and a subscriber, and sends the token it gets with its
 * later requests, which leads them to that subscriber's inbox. Method and shortened path together
 * form one line of text that selects the action. Changes to notices go through `Inbox.change`, so
 * open sockets hear of the new unread count.
 */
import { type Answer, emptyAnswer, jsonAnswer, textAnswer } from '../answers';
import { parameter, type Query } from '../queries/queryText';
import { drawnPicture } from '../resources/pictures';
import type { Route } from '../resources/resource';
import { type Notice, SAMPLE_AVATAR } from '../sample/notices';
import type { Inbox, Inboxes } from './Inboxes';

export const INBOX_SERVICE = '/inbox-service';

/**
 * The app reads this identifier from the configuration file below and must send it back to open a
 * session; any other gets 400.
 */
const APPLICATION = 'corvia-sample';

/** The back office's file that tells the app where the service is. */
export const inboxFileRoute: Route = {
  method: 'GET',
  path: 'config/myconfig/resource/OTParam.Novu.json',
  internal: true,
  // The socket's address has no path, because a path would name a namespace.
  answer: ({ origin }) =>
    jsonAnswer({ applicationIdentifier: APPLICATION, backendUrl: origin + INBOX_SERVICE, socketUrl: origin }),
};

interface InboxRequest {
  method: string;
  path: string;
  query: Query;
  body: string;
  token?: string;
}

const failure = (status: number, message: string) => jsonAnswer({ message }, status);

/**
 * Archiving also marks a notice as read, and taking it out of the archive does not make it unread
 * again.
 */
const CHANGES: Record<string, Partial<Notice>> = {
  read: { isRead: true },
  unread: { isRead: false },
  archive: { isArchived: true, isRead: true },
  unarchive: { isArchived: false },
};

function changeAll(inbox: Inbox, action: string, read?: boolean): Answer {
  // `matching` picks the notices before anything changes. Archived ones are left alone, and
  // without `read` both read and unread ones are taken.
  inbox.change(inbox.matching({ read, archived: false }), CHANGES[action] ?? {});
  return emptyAnswer(204);
}

function changeOne(inbox: Inbox, id: string, action: string): Answer {
  const notice = inbox.notices.find((one) => one.id === id);
  if (!notice) return failure(404, 'Notification not found');
  inbox.change([notice], CHANGES[action] ?? {});
  // `change` altered this very object, so the answer shows the new state.
  return jsonAnswer({ data: notice });
}

function listNotices(inbox: Inbox, query: Query): Answer {
  // An absent parameter gives undefined, which does not filter at all; a present one counts as
  // true only when it reads `true`.
  const flag = (name: string) => (parameter(query, name) ? parameter(query, name) === 'true' : undefined);
  const filter = { read: flag('read'), archived: flag('archived') };
  const limit = Number(parameter(query, 'limit') ?? 10);
  // Searched among all notices, because the notice to go on after may no longer match the filter.
  const after = inbox.notices.findIndex(({ id }) => id === parameter(query, 'after'));
  // Without `after`, or with an unknown id, the index is -1 and the list starts at the newest.
  // With 25 matching, unfiltered notices and `after` naming the tenth (index 9), 15 are left: a
  // limit of 10 returns ten and sets `hasMore`.
  const older = inbox.matching(filter).filter((notice) => inbox.notices.indexOf(notice) > after);
  return jsonAnswer({ data: older.slice(0, limit), hasMore: older.length > limit, filter });
}

function countNotices(inbox: Inbox, query: Query): Answer {
  const filters: object[] = JSON.parse(parameter(query, 'filters') ?? '[]');
  // Counts come back in the order of the filters, each beside the filter it belongs to.
  return jsonAnswer({ data: filters.map((filter) => ({ count: inbox.matching(filter).length, filter })) });
}

const preferenceOf = ({ channels }: Inbox) => ({ level: 'global', enabled: true, channels });

function openSession(inboxes: Inboxes, body: string): Answer {
  const { applicationIdentifier, subscriber } = JSON.parse(body);
  if (applicationIdentifier !== APPLICATION) return failure(400, 'Unknown application identifier');
  // The id is made text, so 101 and `"101"` lead to the same inbox.
  return jsonAnswer({ data: { token: inboxes.openSession(String(subscriber?.subscriberId)) } });
}

function answerSubscriber(inbox: Inbox, line: string, { query, body }: InboxRequest): Answer {
  // `PATCH notifications/abc/read` gives the id `abc` and the action `read`. Any other line leaves
  // both undefined and goes on to the switch.
  const [, id, action] = /^PATCH notifications\/([^/]+)\/(read|unread|archive|unarchive)$/.exec(line) ?? [];
  if (id && action) return changeOne(inbox, id, action);
  switch (line) {
    case 'GET notifications':
      return listNotices(inbox, query);
    case 'GET notifications/count':
      return countNotices(inbox, query);
    case 'POST notifications/read':
      return changeAll(inbox, 'read');
    case 'POST notifications/archive':
      return changeAll(inbox, 'archive');
    case 'POST notifications/read-archive':
      // Archives only what has been read; unread notices stay where they are.
      return changeAll(inbox, 'archive', true);
    case 'GET preferences':
      return jsonAnswer({ data: [preferenceOf(inbox)] });
    case 'PATCH preferences':
      // Merged into the present settings, so a channel that was not sent keeps its value.
      Object.assign(inbox.channels, JSON.parse(body));
      return jsonAnswer({ data: preferenceOf(inbox) });
    default:
      return failure(404, `Cannot ${line}`);
  }
}

/** Stands for the hosted service that keeps the users' notifications. It has sessions of its own. */
export function answerInboxRequest(inboxes: Inboxes, request: InboxRequest): Answer {
  if (request.path === SAMPLE_AVATAR) return textAnswer(drawnPicture('Direction Régionale'), 'image/svg+xml');
  // `GET /inbox-service/v1/inbox/notifications` becomes `GET notifications`.
  const line = `${request.method} ${request.path.replace(`${INBOX_SERVICE}/v1/inbox/`, '')}`;
  try {
    // Comes before the token lookup, because a client without a session has no token yet.
    if (line === 'POST session') return openSession(inboxes, request.body);
    const inbox = inboxes.ofToken(request.token);
    return inbox ? answerSubscriber(inbox, line, request) : failure(401, 'Unauthorized');
  } catch (error) {
    // `JSON.parse` throws this for an unreadable body or `filters`, which is the client's error.
    // Other errors pass on to the caller, which answers 500.
    if (error instanceof SyntaxError) return failure(400, error.message);
    throw error;
  }
}
