import { extname } from 'node:path';
import type { Answer } from '../../answers';
import type { Fields } from '../../records';
import { fileAnswer, withFile } from '../media/mediaFiles';

export interface AttachedFile {
  name: string;
  bytes: () => Buffer;
}

/** The members of a message that describe its files. The bytes are stored apart. */
export const attachmentFields = (files: readonly AttachedFile[]): Fields => ({
  'attachment-number': files.length,
  'attachment-data': files.map(({ name, bytes }) =>
    withFile({ '@rel': 'attachment', name, type: extname(name).slice(1) }, bytes),
  ),
});

export function attachmentAnswer(attachment: Fields | undefined): Answer {
  const answer = fileAnswer(attachment);
  // Pictures and PDFs are known by their first bytes; a text is not.
  if (String(attachment?.type).toLowerCase() === 'txt') answer.headers['Content-Type'] = 'text/plain; charset=utf-8';
  return answer;
}
