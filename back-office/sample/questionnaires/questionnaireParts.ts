import type { Fields } from '../../records';

/** The values of a question's `type`. */
export const REQUIRED = 0;
export const OPTIONAL = 1;

/** The only customers with questions that must be answered before their visit can be validated. */
export const CLOSELY_FOLLOWED = [1001, 1010, 1020];

export const question = (uid: number, name: string, fields: Fields = {}): Fields => ({
  '@rel': 'question',
  id: `question,${uid}`,
  'id-resource': `1,${uid}`,
  'cllob-dtb-id': 1,
  'cllob-uid': uid,
  name,
  type: OPTIONAL,
  priority: uid,
  ...fields,
});

const ENCODINGS = {
  'utf-16': (json: string) => Buffer.from(json, 'utf16le'),
  'utf-16 with mark': (json: string) => Buffer.from(`\uFEFF${json}`, 'utf16le'),
  'single bytes': (json: string) => Buffer.from(json, 'latin1'),
};

/** A form's definition as the form designer stores it. */
export const designedForm = (definition: Fields, encoding: keyof typeof ENCODINGS = 'utf-16') => ({
  data: ENCODINGS[encoding](JSON.stringify(definition)).toString('base64'),
});
