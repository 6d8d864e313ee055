import type { AppConfig } from '../../core/config/defaultAppConfig';
import type { ContactRecord } from './contactRecord';

type ContactSort = AppConfig['contact']['sort'];

/** Whether the configured order puts the last name first. */
export const isLastNameFirst = (sort: ContactSort) => sort === 'LastNameAsc' || sort === 'LastNameDesc';

/** A contact's name as plain text, without missing parts. */
export function contactName(contact: ContactRecord, sort: ContactSort = 'FirstNameAsc'): string {
  const names = [contact['first-name'], contact['last-name']];
  return (isLastNameFirst(sort) ? names.reverse() : names).filter(Boolean).join(' ');
}

/** Sorts contacts in the configured order, because the server may send them in another. */
export function sortContacts(contacts: readonly ContactRecord[], sort: ContactSort): ContactRecord[] {
  const field = isLastNameFirst(sort) ? 'last-name' : 'first-name';
  const { compare } = new Intl.Collator();
  const direction = sort?.includes('Desc') === false ? 1 : -1;
  return [...contacts].sort((one, other) => direction * compare(one[field] ?? '', other[field] ?? ''));
}
