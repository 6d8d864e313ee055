import type { FormElement } from '../../../controls/forms/formValues';
import type { InputOption } from '../../../controls/inputs/formInputProps';
import { translator } from '../../../core/translator';
import type { ContactFilter } from './contactSearch';

const textFields = ['last-name', 'first-name', 'client'];

/** The name of a filter on the screen. */
export function contactFilterLabel(key: string, isNorvane: boolean): string {
  if (textFields.includes(key)) return translator.t(key);
  return translator.t(isNorvane ? 'position' : 'level');
}

/** The fields of the form that filters contacts. */
export function contactSearchFormElements(
  filter: ContactFilter,
  positionOptions: readonly InputOption[],
  positionKey: string,
  isNorvane: boolean,
): FormElement[] {
  const noPosition = { value: null, label: `--${translator.t('no-position')}--` };
  return [...textFields, positionKey].map((accessor) => ({
    accessor,
    inputType: accessor === positionKey ? 'select' : 'text',
    label: contactFilterLabel(accessor, isNorvane),
    value: filter[accessor] ?? null,
    ...(accessor === positionKey && { options: [noPosition, ...positionOptions] }),
  }));
}
