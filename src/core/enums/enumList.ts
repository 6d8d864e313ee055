import { translator } from '../translator';
import type { SelectOption } from '../values/options';

interface EnumEntry {
  value: string;
  text: string;
  /** Set for a value that old records still show, but that nobody can choose any more. */
  forDisplayOnly?: boolean;
  /** Set for the value with which a form starts. */
  default?: boolean;
}

export interface EnumOption extends SelectOption {
  default?: boolean;
}

/** Codes come as numbers or as text; both find the same entry. */
export function castEnumValue(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  return Number.isInteger(value) ? String(value) : undefined;
}

/** The values of one enumeration with their labels. */
export class EnumList {
  constructor(readonly entries: readonly EnumEntry[]) {}

  lookup(value: unknown): EnumEntry | undefined {
    const code = castEnumValue(value);
    return this.entries.find((entry) => entry.value === code);
  }

  lookupText(value: unknown): string | undefined {
    return this.lookup(value)?.text;
  }

  /** The options for a select, in the order of the entries unless sorted by label. */
  selectOptions(sort?: 'Asc' | 'Desc', withDisplayOnly = false): EnumOption[] {
    const options = this.entries
      .filter((entry) => withDisplayOnly || !entry.forDisplayOnly)
      .map((entry) => ({ value: entry.value, label: entry.text, default: entry.default }));
    if (!sort) return options;
    const { compare } = new Intl.Collator(translator.language);
    return options.sort((a, b) => (sort === 'Asc' ? compare(a.label, b.label) : compare(b.label, a.label)));
  }
}
