import type { AppConfig } from '../../core/config/defaultAppConfig';
import type { ContactRecord } from './contactRecord';

type ContactSort = AppConfig['contact']['sort'];

/** The configuration's order of names says which of the two comes first. */
export const isLastNameFirst = (sort: ContactSort) => sort === 'LastNameAsc' || sort === 'LastNameDesc';

/** In plain text; a missing part shows as nothing. */
export function contactName(contact: ContactRecord, sort: ContactSort = 'FirstNameAsc'): string {
  const names = [contact['first-name'], contact['last-name']];
  return (isLastNameFirst(sort) ? names.reverse() : names).filter(Boolean).join(' ');
}

/** In the configured order, whatever order the server gave them in. */
export function sortContacts(contacts: readonly ContactRecord[], sort: ContactSort): ContactRecord[] {
  const field = isLastNameFirst(sort) ? 'last-name' : 'first-name';
  const { compare } = new Intl.Collator();
  const direction = sort?.includes('Desc') === false ? 1 : -1;
  return [...contacts].sort((one, other) => direction * compare(one[field] ?? '', other[field] ?? ''));
}
