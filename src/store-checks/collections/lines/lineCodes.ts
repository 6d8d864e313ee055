import { useMemo } from 'react';
import { useEnum } from '../../../core/enums/enumHooks';
import type { SelectOption } from '../../../core/values/options';
import type { Measure } from '../collectionRecords';

/** A code that a measure can hold. It is `disabled` when old lines still show it, but nobody can choose it any more. */
type CodeOption = SelectOption<string | number> & { disabled?: boolean };
export type CodeOptions = readonly CodeOption[];

/** All codes of an enumeration, one without a name by its number; undefined until they have arrived. */
export function useCodes(name: string): CodeOptions | undefined {
  const list = useEnum(name);
  return useMemo(
    () =>
      list?.entries.map(({ value, text, forDisplayOnly }) => ({
        value,
        label: text || value,
        disabled: forDisplayOnly,
      })),
    [list],
  );
}

export const labelOfCode = (options: CodeOptions | undefined, code: Measure) =>
  options?.find((option) => Number(option.value) === code)?.label;

/**
 * The codes for a select. The stored one is always among them, as a number when it has no label: it must not pass for
 * none.
 */
export function offeredCodes(options: CodeOptions = [], stored: Measure): CodeOptions {
  const offered = options.filter(({ value, disabled }) => !disabled || Number(value) === stored);
  const isUnknown = typeof stored === 'number' && labelOfCode(options, stored) === undefined;
  return isUnknown ? [{ value: stored, label: String(stored), disabled: true }, ...offered] : offered;
}
