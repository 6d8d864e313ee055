import type { ListName } from '../../core/lists/listNews';

/** Customers or products that one user puts together, under a name. */
export interface PrivateList {
  'id-resource': string;
  name: string;
  note?: string;
}

/**
 * The name of the draft that keeps what is typed about a list, or about a new one.
 *
 * @param first the customer or product for whom the new list is made
 */
export const listDraft = (listName: ListName, list?: Pick<PrivateList, 'id-resource'>, first: string | number = '') =>
  list ? `${listName}/${list['id-resource']}` : `new ${listName} ${first}`;

/** The texts of a list, which its user types. */
export interface PrivateListTexts {
  name: string;
  note: string;
}
