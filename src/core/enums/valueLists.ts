import { apiClient } from '../server/apiClient';
import { singleRecord, toArray } from '../server/envelope';
import { buildQueryString, pathPart } from '../server/urls';

/** One choice of a value list. */
export interface ValueListItem {
  /** The number that is stored when this choice is made. */
  'vltlt-uid': number;
  name: string;
}

interface ValueTypeRecord {
  resource?: { 'vlt-list'?: ValueListItem | ValueListItem[] };
}

/** The choices of a numbered list that the head office keeps: answers to a question, shelf levels, training axes. */
export async function fetchValueList(vltUid: number | string, sort?: 'name'): Promise<ValueListItem[]> {
  const answer = await apiClient.apiGet(`value-type/${pathPart(vltUid)}${buildQueryString({ sort })}`);
  return toArray(singleRecord<ValueTypeRecord>(answer)?.resource?.['vlt-list']);
}
