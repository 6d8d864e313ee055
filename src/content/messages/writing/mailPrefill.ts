import type { MessageRecord } from '../messageRecord';

/** The content that a mail begins with, unless it has a draft already. */
export interface MailPrefill {
  draftName: string;
  /** The `usr-uid` of the recipient. */
  sendTo?: string | number;
  object?: string;
  /** The text as HTML, which is not sanitised yet. */
  body?: string;
}

export const NEW_MAIL: MailPrefill = { draftName: 'new mail' };

const QUOTATION_LINE = '<div>&shy;</div><p>----------------------</p>';

/** The content that a reply begins with. `mail` is the whole message, or undefined when it could not be read. */
export const replyTo = (id: string, mail: MessageRecord | undefined): MailPrefill => ({
  draftName: `reply ${id}`,
  sendTo: mail?.['usr-uid'],
  object: mail?.subject ? `Re: ${mail.subject}` : '',
  body: mail?.text ? `${QUOTATION_LINE}\n${mail.text}` : '',
});
