import type { UserDataRecord } from '../../core/records/user';
import { toArray } from '../../core/server/envelope';
import type { Id } from '../../core/server/urls';
import { fullName } from '../../core/values/people';

export const ReceiverStatus = {
  /** The only status that the tab counts as unread. */
  New: 0,
  Delivered: 1,
  Read: 2,
  /** Set by the server alone. The receiver sees the mail as opened, but its sender does not see it as read. */
  Filed: 3,
} as const;

export interface MessageReceiverRecord {
  '@rel'?: string;
  'usr-uid': string | number;
  status: number | string;
}

export interface MessageAttachmentRecord {
  /** The path of the attachment; with "/content" behind it, that of its bytes. */
  '@href'?: string;
  name?: string;
  /** The extension of the file's name, in small or capital letters. */
  type?: string;
}

/** A mail, or with `info-n1` 1 a news item. A record from a list has neither its text nor its attachments. */
export interface MessageRecord {
  'id-resource': string;
  /** The sender. */
  'usr-uid'?: string | number;
  'sender-user-data'?: Omit<UserDataRecord, 'usr-uid'>;
  'create-date'?: string;
  'send-timestamp'?: string;
  /** 1 marks a news item as important. */
  priority?: number | string;
  subject?: string;
  /** The sender's HTML, which is not sanitised. */
  text?: string;
  'receiver-data'?: MessageReceiverRecord | MessageReceiverRecord[];
  'attachment-number'?: number | string;
  'attachment-data'?: MessageAttachmentRecord | MessageAttachmentRecord[];
  '@can-delete'?: boolean;
}

export const attachmentCount = (message: MessageRecord) => Number(message['attachment-number']) || 0;

export const senderName = (message: MessageRecord) => fullName(message['sender-user-data']);

export const isImportant = (news: MessageRecord) => Number(news.priority) === 1;

export const hasRead = (receiver: Pick<MessageReceiverRecord, 'status'>) =>
  Number(receiver.status) === ReceiverStatus.Read;

const isOf = (receiver: MessageReceiverRecord, usrUid: Id) => String(receiver['usr-uid']) === String(usrUid);

const statusesOf = (message: MessageRecord, usrUid: Id) =>
  toArray(message['receiver-data'])
    .filter((receiver) => isOf(receiver, usrUid))
    .map((receiver) => Number(receiver.status));

export const countsAsUnread = (mail: MessageRecord, usrUid: Id) =>
  statusesOf(mail, usrUid).includes(ReceiverStatus.New);

export const isOpenedBy = (mail: MessageRecord, usrUid: Id) =>
  statusesOf(mail, usrUid).some((status) => status === ReceiverStatus.Read || status === ReceiverStatus.Filed);

/** How many of its receivers have read a mail, such as "3/12". */
export function readCountText(mail: MessageRecord): string {
  const receivers = toArray(mail['receiver-data']);
  return `${receivers.filter(hasRead).length}/${receivers.length}`;
}

/** Copies a message, and marks the copy as read by that user. */
export function markMessageRead(message: MessageRecord, usrUid: Id): MessageRecord {
  const copy = structuredClone(message);
  const data = copy['receiver-data'];
  const receivers = Array.isArray(data) ? data : data?.['@rel'] === 'receiver' ? [data] : [];
  for (const receiver of receivers) {
    if (isOf(receiver, usrUid) && Number(receiver.status) < ReceiverStatus.Read) receiver.status = ReceiverStatus.Read;
  }
  return copy;
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    mailList: MessageRecord;
  }
}
