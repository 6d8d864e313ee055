import type { MessageRecord } from '../messageRecord';

/** What a mail begins with, unless its draft says otherwise. */
export interface MailPrefill {
  draftName: string;
  /** The user to whom it goes. */
  sendTo?: string | number;
  object?: string;
  /** HTML that is not cleaned yet. */
  body?: string;
}

export const NEW_MAIL: MailPrefill = { draftName: 'new mail' };

const QUOTATION_LINE = '<div>&shy;</div><p>----------------------</p>';

/** @param mail read whole; nothing when it could not be read */
export const replyTo = (id: string, mail: MessageRecord | undefined): MailPrefill => ({
  draftName: `reply ${id}`,
  sendTo: mail?.['usr-uid'],
  object: mail?.subject ? `Re: ${mail.subject}` : '',
  body: mail?.text ? `${QUOTATION_LINE}\n${mail.text}` : '',
});
