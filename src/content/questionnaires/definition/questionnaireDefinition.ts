import { logError } from '../../../core/server/envelope';
import { isPlainObject } from '../../../core/values/objects';
import { decodeUtf16Text } from '../../../core/values/utf16Text';

/** A form in the JSON of the form engine, which reads all but the language itself. */
export interface QuestionnaireDefinition extends Record<string, unknown> {
  /** The language of the choices' labels. */
  locale?: string;
}

/** Tells names such as "__proto__" and "constructor", under which each object holds something already. */
const isInEveryObject = (text: unknown) => typeof text === 'string' && text in {};

/** Throws on a row or question of such a name: the engine would write its answers into the page's own objects. */
function refuseInherited(name: string, value: unknown): unknown {
  if (isInEveryObject(name) || isInEveryObject(value)) throw new Error('A questionnaire uses a name of the language');
  return value;
}

function parseBytes(bytes: string): unknown {
  try {
    // A byte-order mark counts as white space.
    return JSON.parse(decodeUtf16Text(bytes).trim(), refuseInherited);
  } catch {
    return JSON.parse(bytes.trim(), refuseInherited);
  }
}

/** A designed form is stored in base64, as UTF-16LE or with one byte for each character. Nothing when it cannot be read. */
export function decodeQuestionnaireDefinition(base64: string | undefined): QuestionnaireDefinition | undefined {
  if (!base64) return undefined;
  try {
    const definition = parseBytes(atob(base64));
    return isPlainObject(definition) ? definition : undefined;
  } catch (error) {
    logError(error);
    return undefined;
  }
}
