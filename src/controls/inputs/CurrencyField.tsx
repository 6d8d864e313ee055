import { styled } from '@mui/material/styles';
import { type ChangeEvent, type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import { formatCurrency } from '../../core/values/amounts';
import { AppTextField } from './AppTextField';
import {
  amountOfDigits,
  currencyCaretPosition,
  digitsOfAmount,
  formatCurrencyInput,
  normaliseCentDigits,
  withCurrencySymbol,
  withoutLastDigit,
} from './centDigits';
import { isMarked, renderFieldError } from './FieldError';
import type { ControlProps } from './formInputProps';
import { commonTextProps } from './TextInputs';

/** An outlined pill. */
const CurrencyTextField = styled(AppTextField)({
  minWidth: '6rem',
  '&:hover': { backgroundColor: 'transparent' },
  '& .MuiOutlinedInput-root': { height: 33, borderRadius: 17, cursor: 'text' },
  '& .MuiOutlinedInput-input': { height: 44, padding: '0 1.125rem' },
  '& input': {
    textAlign: 'right',
    '&&::placeholder': { color: '#5E6C94', opacity: 1 },
    '&&:disabled::placeholder': { color: '#808899' },
  },
  '& .MuiInputLabel-outlined:not(.MuiInputLabel-shrink)': { transform: 'translate(18px, 8px)' },
});

/** "€": what is left of an amount without its digits; a wide ¥ counts as the plain one. */
const currencySymbol = () =>
  formatCurrency(1234)
    .normalize('NFKC')
    .replace(/[\d\s.,]/g, '') || '€';

function colors({ disabled, readOnly }: ControlProps<'currency'>, isEmpty: boolean) {
  const text = disabled ? '#808899' : readOnly || !isEmpty ? 'var(--text-primary)' : '#5E6C94';
  const border = disabled || readOnly ? 'transparent' : '#DFE1E6';
  return {
    '& input, & input.Mui-disabled': { color: text, WebkitTextFillColor: text },
    '& .MuiOutlinedInput-root:not(.Mui-focused, .Mui-error) fieldset': { border: `1px solid ${border}` },
    '& .Mui-focused fieldset': { borderWidth: 1 },
  };
}

/**
 * An amount typed from the right, like on a cash register: 1, 2, 3 gives 1,23 €. It reads the digits that an edit
 * leaves in the field, and not the keys, which the keyboards of phones do not tell.
 */
export function CurrencyField(props: ControlProps<'currency'>) {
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

  return (
    <CurrencyTextField
      {...commonTextProps({ ...props, changed: () => {} })}
      variant={props.variant ?? 'outlined'}
      value={shown}
      defaultValue={undefined}
      placeholder={props.placeholder ?? withCurrencySymbol('—', symbol)}
      autoComplete="off"
      inputRef={input}
      onChange={edit}
      onKeyDown={press}
      onSelect={keepCaret}
      error={isMarked(props)}
      helperText={renderFieldError(props.error)}
      sx={colors(props, digits === '')}
      slotProps={{
        htmlInput: { inputMode: 'numeric', readOnly: props.readOnly, 'data-testid': props.testId },
        inputLabel: { shrink: props.shrink },
      }}
    />
  );
}
