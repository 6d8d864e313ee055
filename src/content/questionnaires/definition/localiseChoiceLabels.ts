import { isPlainObject } from '../../../core/values/objects';
import type { SelectOption } from '../../../core/values/options';

const trimmed = (text: unknown) => (typeof text === 'string' ? text.trim() : '');

function labelIn(label: unknown, locale: string): string {
  if (isPlainObject(label)) return trimmed(label[locale]) || trimmed(label.default);
  return typeof label === 'string' ? label : '';
}

/** Makes the options of a select. A designer writes a label as one text, or as texts by language with a `default`. */
export const localiseChoiceLabels = (
  choices: readonly { value?: unknown; label?: unknown }[],
  locale = 'fr',
): SelectOption[] => choices.map(({ value, label }) => ({ value: String(value ?? ''), label: labelIn(label, locale) }));
