import { AxiosError } from 'axios';
import { translator } from '../translator';
import { resourceList, singleRecord } from './envelope';
import { plainFailure } from './failureKinds';
import type { ApiResponse } from './httpClient';
import { wordFailure } from './httpFailures';

/**
 * The record of an answer that must hold one. Without it the request counts as failed, with the text of the key `text`:
 * taken for an empty record, it would show as a blank page, or be posted back and wipe out what is stored.
 */
export function requiredRecord<T extends object>(answer: ApiResponse, text = 'error-404'): T {
  const record = singleRecord<T>(answer);
  if (!record || Object.keys(record).length === 0) throw plainFailure(translator.t(text));
  return record;
}

/** The record that a POST has created. An answer without it counts as lost: the record exists, and is looked for. */
export function createdRecord<T extends object>(answer: ApiResponse): T {
  const record = singleRecord<T>(answer);
  if (record) return record;
  throw wordFailure(new AxiosError('The answer holds no record', AxiosError.ERR_NETWORK, answer.config));
}

/**
 * The records of a list that is posted back whole. An answer without a body counts as a failure, unless its header says
 * 0 records: taken for an empty list, it would erase what is stored.
 */
export function requiredList<T>(answer: ApiResponse): T[] {
  if (answer.data || String(answer.headers['x-total-count']) === '0') return resourceList(answer);
  throw plainFailure(translator.t('connexion-no-response-from-server'));
}
