import { styled } from '@mui/material/styles';
import { AppTextField } from '../AppTextField';
import { isMarked, renderFieldError } from '../FieldError';
import type { ControlProps } from '../formInputProps';
import { commonTextProps } from '../TextInputs';
import { useCentEntry } from './useCentEntry';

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

function colors({ disabled, readOnly }: ControlProps<'currency'>, isEmpty: boolean) {
  const text = disabled ? '#808899' : readOnly || !isEmpty ? 'var(--text-primary)' : '#5E6C94';
  const border = disabled || readOnly ? 'transparent' : '#DFE1E6';
  return {
    '& input, & input.Mui-disabled': { color: text, WebkitTextFillColor: text },
    '& .MuiOutlinedInput-root:not(.Mui-focused, .Mui-error) fieldset': { border: `1px solid ${border}` },
    '& .Mui-focused fieldset': { borderWidth: 1 },
  };
}

export function CurrencyField(props: ControlProps<'currency'>) {
  const { ref, ...entry } = useCentEntry(props);
  return (
    <CurrencyTextField
      {...commonTextProps({ ...props, changed: () => {} })}
      variant={props.variant ?? 'outlined'}
      {...entry}
      defaultValue={undefined}
      placeholder={props.placeholder ?? entry.placeholder}
      inputRef={ref}
      error={isMarked(props)}
      helperText={renderFieldError(props.error)}
      sx={colors(props, entry.value === '')}
      slotProps={{
        htmlInput: { inputMode: 'numeric', readOnly: props.readOnly, 'data-testid': props.testId },
        inputLabel: { shrink: props.shrink },
      }}
    />
  );
}
