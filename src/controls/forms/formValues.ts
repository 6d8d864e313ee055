import { toIsoDate, toTimeWithZeroSeconds } from '../../core/values/dates';
import type { FormInputProps, InputType } from '../inputs/formInputProps';

type HandedToInput = Pick<
  FormInputProps,
  | 'label'
  | 'options'
  | 'disabled'
  | 'required'
  | 'inline'
  | 'autoComplete'
  | 'disableFuture'
  | 'minDate'
  | 'customMargin'
  | 'variant'
>;

export interface FormElement extends HandedToInput {
  /** The value's name in the form and in the submitted record. */
  accessor: string;
  /** A "customer" is a value without a control; it submits its `cmr-uid`. */
  inputType: InputType | 'customer';
  /** The starting value; 0, false and "" count as none. */
  value?: unknown;
  /** "100%" unless fields share a line. */
  customWidth?: string;
}

/** A caller leaves a field out by giving false in its place. */
export type FormElements = readonly (FormElement | false)[];
export type FormValues = Record<string, unknown>;

const isElement = (element: FormElement | false) => element !== false;

function startingValue({ inputType, options, value }: FormElement): unknown {
  if (value) return value;
  switch (inputType) {
    case 'customer':
      return { name: '', 'cmr-uid': 0 };
    case 'date':
    case 'time':
    case 'time-reset':
      return null;
    case 'select':
    case 'select-native':
      return options?.[0]?.value || '';
    default:
      return '';
  }
}

export const startingValues = (elements: FormElements): FormValues =>
  Object.fromEntries(elements.filter(isElement).map((element) => [element.accessor, startingValue(element)]));

/** A field's value in the format of the server: days as 2024-05-03, times as 09:05:00. */
function submittedValue(inputType: FormElement['inputType'], value: unknown): unknown {
  switch (inputType) {
    case 'customer':
      return (value as { 'cmr-uid'?: unknown } | null)?.['cmr-uid'];
    case 'date':
      return toIsoDate(value as Date | null);
    case 'time':
    case 'time-reset':
      return value ? toTimeWithZeroSeconds(value as Date) : undefined;
    default:
      return value;
  }
}

/** The record that a form submits: without empty fields, and with `changedFrom` only the fields that differ from it. */
export function submittedRecord(elements: FormElements, values: FormValues, changedFrom?: FormValues): FormValues {
  const record: FormValues = {};
  for (const { accessor, inputType } of elements.filter(isElement)) {
    const value = submittedValue(inputType, values[accessor]);
    const isEmpty = value === '' || value === null || value === undefined;
    const isUnchanged = changedFrom && value === submittedValue(inputType, changedFrom[accessor]);
    if (!isEmpty && !isUnchanged) record[accessor] = value;
  }
  return record;
}
