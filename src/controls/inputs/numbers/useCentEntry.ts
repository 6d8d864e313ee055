import { type ChangeEvent, type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import { formatCurrency } from '../../../core/values/amounts';
import type { ControlProps } from '../formInputProps';
import {
  amountOfDigits,
  currencyCaretPosition,
  digitsOfAmount,
  formatCurrencyInput,
  normaliseCentDigits,
  withCurrencySymbol,
  withoutLastDigit,
} from './centDigits';

/** The currency's symbol, such as "€": what an amount leaves without its digits. A wide ¥ counts as the plain one. */
const currencySymbol = () =>
  formatCurrency(1)
    .normalize('NFKC')
    .replace(/[\d\s.,]/g, '') || '€';

/**
 * Lets the user type an amount from the right, like on a cash register: 1, 2, 3 gives 1,23 €. Reads the digits that an
 * edit leaves in the field, and not the keys, which the keyboards of phones do not report.
 */
export function useCentEntry(props: Pick<ControlProps<'currency'>, 'value' | 'changed' | 'maxlength' | 'readOnly'>) {
  const { changed, maxlength } = props;
  const input = useRef<HTMLInputElement>(null);
  const symbol = currencySymbol();
  const digits = digitsOfAmount(props.value);
  const shown = formatCurrencyInput(digits, symbol);

  const keepCaret = () => {
    const field = input.current;
    const caret = currencyCaretPosition(digits, symbol);
    if (!field || document.activeElement !== field) return;
    if (field.selectionStart !== caret || field.selectionEnd !== caret) field.setSelectionRange(caret, caret);
  };
  useLayoutEffect(keepCaret);

  const report = (edited: string) => changed(amountOfDigits(normaliseCentDigits(edited, maxlength)));

  const edit = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const isDeletion = target.value.length < shown.length;
    const edited = isDeletion ? withoutLastDigit(digits) : target.value.replace(/\D/g, '');
    if (edited !== digits) report(edited);
  };

  const press = (event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || props.readOnly) return;
    if (event.key === 'Delete' && digits) report('');
    if (event.key === 'Delete' || /^\D$/.test(event.key)) event.preventDefault();
  };

  return {
    ref: input,
    value: shown,
    placeholder: withCurrencySymbol('—', symbol),
    autoComplete: 'off',
    onChange: edit,
    onKeyDown: press,
    onSelect: keepCaret,
  };
}
