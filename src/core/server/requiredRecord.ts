import { translator } from '../translator';
import { singleRecord } from './envelope';
import type { ApiResponse } from './httpClient';

/**
 * The record of an answer that must hold one. Without it the request has failed, and says `text` (a key): taken for an
 * empty record, it would show as a blank page, or be posted back and wipe out what is stored.
 */
export function requiredRecord<T extends object>(answer: ApiResponse, text = 'error-404'): T {
  const record = singleRecord<T | undefined>(answer);
  // A toast would put the name before the words.
  if (!record || Object.keys(record).length === 0) throw Object.assign(new Error(translator.t(text)), { name: '' });
  return record;
}
