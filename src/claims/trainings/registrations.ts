import type { ContactRecord } from '../../customers/contacts/contactRecord';
import type { MarketingContractRecord } from '../marketing/marketingRecords';

export const contactKey = (contact: ContactRecord) => `${contact['dtb-id']},${contact['cmrshct-uid']}`;

/** Maps the `contactKey` of each registered contact to his registration. */
export const registrationsByContact = (registrations: readonly MarketingContractRecord[]) =>
  new Map(registrations.map((one) => [`${one['cmrshct-dtb-id']},${one['cmrshct-uid']}`, one]));

export const commentDraftName = (registration: MarketingContractRecord) =>
  `registration ${registration['id-resource']}/comment`;

export const contactMatchesSearch = (contact: ContactRecord, text: string) =>
  text === '' ||
  [contact['first-name'], contact['last-name']].some((name) => name?.toLowerCase().includes(text.toLowerCase()));
