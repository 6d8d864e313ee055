/*
 * Serves mails and news to the user who asks. Reading one message, updating, deleting and fetching
 * an attachment all pass through wantedMessage, which answers a closed message with the same 404
 * as an unknown one; the list applies the same rule as a filter. Answers are built as copies with
 * sender and addresses added, while the stored message keeps the objects to which the attached
 * files are tied.
 */
import { oneOrMany, Refusal, recordAnswer } from '../../answers';
import { toList } from '../../lists';
import { asksFor, parameter } from '../../queries/queryText';
import type { Fields, ServerRecord } from '../../records';
import { day } from '../../sample/days';
import { sampleMessages } from '../../sample/messages/messages';
import { answerList, deletionRoute, narrowed } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';
import { attachmentAnswer, attachmentFields } from './attachments';

const receiversOf = (message: Fields) => toList(message['receiver-data']);

/**
 * Compares ids as texts, because they occur both as numbers and as texts such as '101'.
 */
const entryOf = (message: Fields, usrUid: unknown) =>
  receiversOf(message).find((receiver) => String(receiver['usr-uid']) === String(usrUid));

/** Everybody may see a news item; a mail, only its sender and its receivers. */
const isOpenTo = (message: Fields, me: string) =>
  message['info-n1'] === 1 || String(message['usr-uid']) === me || entryOf(message, me) !== undefined;

function wantedMessage({ records, part, me }: ApiRequest): ServerRecord {
  const message = records.find('message', part('id'));
  if (!message || !isOpenTo(message, me)) throw new Refusal(404, 'Message non trouvé.');
  return message;
}

function senderOf(message: Fields, { records }: ApiRequest) {
  const sender = records.find('user', message['usr-uid']);
  return sender && { '@rel': 'user-data', 'first-name': sender['first-name'], 'last-name': sender['last-name'] };
}

function answerWhole(message: ServerRecord, request: ApiRequest) {
  // Addresses count from 1, and the content route subtracts 1 again. The copies made here have no
  // file of their own, so that route reads the stored attachments.
  const attachments = toList(message['attachment-data']).map((attachment, index) => ({
    ...attachment,
    '@href': `${message['@href']}/attachment/${index + 1}`,
  }));
  return recordAnswer({
    ...message,
    'sender-user-data': senderOf(message, request),
    'receiver-data': oneOrMany(receiversOf(message)),
    'attachment-data': oneOrMany(attachments),
  });
}

function answerPage(request: ApiRequest) {
  const { query, me } = request;
  const receiver = parameter(query, 'usr-rcvd-uid');
  // Built for each request, because they depend on who asks and on which receiver the query names.
  // "receiver-status" means the status of that receiver; without "usr-rcvd-uid" there is no entry
  // and so no value to match.
  const lookups: Resource['lookups'] = {
    'is-open': (message) => isOpenTo(message, me),
    'usr-sent-uid': (message) => message['usr-uid'],
    'usr-rcvd-uid': (message) => receiversOf(message).map((entry) => entry['usr-uid']),
    'receiver-status': (message) => entryOf(message, receiver)?.status ?? [],
  };
  const wantsReceivers = asksFor(query, 'receiver-data');
  // The condition is added to the query itself, so it holds whatever else the client filters by.
  return answerList({ ...messages, lookups }, narrowed(request, ['is-open', '1']), (message) => ({
    ...message,
    text: undefined,
    'attachment-data': undefined,
    'sender-user-data': senderOf(message, request),
    'receiver-data': wantsReceivers ? oneOrMany(receiversOf(message)) : entryOf(message, receiver),
  }));
}

function create(request: ApiRequest) {
  const sent = request.sent();
  const receivers = receiversOf(sent);
  if (receivers.length === 0) throw new Refusal(400, 'Le message n’a aucun destinataire.');
  const files = toList(sent['attachment-data']).map(({ name, content }) => {
    // Decoded once, outside the function that returns the bytes. Content may come as one object or
    // as a list, of which the first counts. Missing data gives an empty file, not a refusal.
    const bytes = Buffer.from(String(toList(content)[0]?.data ?? ''), 'base64');
    return { name: String(name ?? ''), bytes: () => bytes };
  });
  // The members after the sent ones replace them, so a client cannot choose the id or the sender.
  // The attachment fields come last and displace the sent attachments together with their base64
  // content.
  const message = request.records.add('message', {
    ...sent,
    'dtb-id': 1,
    'msg-uid': undefined,
    'usr-uid': Number(request.me),
    'start-date': day(0),
    '@can-delete': true,
    'receiver-data': receivers.map((receiver, index) => ({ ...receiver, 'msgud-id': index + 1 })),
    ...attachmentFields(files),
  });
  return answerWhole(message, request);
}

/** Changes a message. Whatever is sent, a receiver changes only whether he has read it. */
function update(request: ApiRequest) {
  const message = wantedMessage(request);
  const kept = entryOf(message, request.me);
  const sent = entryOf(request.sent(), request.me);
  // The kept entry is the stored object itself, so this assignment is the whole update. A sender
  // who is not among the receivers changes nothing.
  if (kept && sent) kept.status = Number(sent.status);
  return answerWhole(message, request);
}

function deletable(request: ApiRequest) {
  const message = wantedMessage(request);
  // Here the right must be granted: a message without the member cannot be deleted.
  if (message['@can-delete'] !== true) throw new Refusal(403, 'Ce message ne peut pas être supprimé.');
  return message;
}

/** Mails, and news, whose `info-n1` is 1. Texts are stored as they came: sanitising them is the app's work. */
export const messages: Resource = {
  name: 'message',
  key: ['dtb-id', 'msg-uid'],
  isInner: true,
  sample: sampleMessages,
  routes: [
    { method: 'GET', path: 'message', answer: answerPage },
    { method: 'GET', path: 'message/:id', answer: (request) => answerWhole(wantedMessage(request), request) },
    {
      method: 'GET',
      path: 'message/:id/attachment/:number/content',
      // A number outside the list, or one that is no number, gives undefined, which ends in a 404.
      answer: (request) =>
        attachmentAnswer(toList(wantedMessage(request)['attachment-data'])[Number(request.part('number')) - 1]),
    },
    { method: 'POST', path: 'message', answer: create },
    { method: 'POST', path: 'message/:id', answer: update },
    deletionRoute('message', deletable),
  ],
};
