import MenuItem from '@mui/material/MenuItem';
import { Suspense } from 'react';
import type { ValueRange } from '../launch/editorConfig';
import { BriselPasswordControl } from './BriselPasswordControl';
import { BriselFormInputBox, BriselSelectField, BriselTextField, errorHelperText } from './briselFields';
import { lazyPart } from './lazyPart';
import { NumberStepper } from './NumberStepper';

// Loaded lazily: the calendar is large, and few screens ask for a date.
const BriselDateInput = lazyPart(async () => (await import('./dates/BriselDateInput')).BriselDateInput);

interface CommonProps {
  label?: string;
  blurred?: () => void;
  name?: string;
  placeholder?: string;
  disabled?: boolean;
  /** Marks the label, but checks nothing. */
  required?: boolean;
  variant?: 'standard' | 'outlined';
  error?: string;
  touched?: boolean;
  activeColor?: string;
  /** Keeps the label raised. */
  shrink?: boolean;
  autoComplete?: string;
  rows?: number;
  multiline?: boolean;
  maxlength?: number;
  inputMode?: React.HTMLAttributes<HTMLElement>['inputMode'];
  isBig?: boolean;
  customMargin?: string;
}

interface TextInput {
  inputType: 'text' | 'password';
  value?: string | null;
  changed: (value: string) => void;
}

interface NumberInput {
  inputType: 'number';
  value?: number | null;
  changed: (value: number) => void;
  config?: ValueRange;
}

interface DateInput {
  inputType: 'date';
  value?: Date | null;
  changed: (value: Date | undefined) => void;
}

type OptionValue = string | number;

interface SelectInput {
  inputType: 'select';
  value?: OptionValue | null;
  changed: (value: OptionValue) => void;
  options?: readonly { label: string; value?: OptionValue | null }[];
}

type BriselFormInputProps = CommonProps & (TextInput | NumberInput | DateInput | SelectInput);

/** A form field; `inputType` chooses its kind. */
export function BriselFormInput(props: BriselFormInputProps) {
  return (
    <BriselFormInputBox $customMargin={props.customMargin}>
      <Field {...props} />
    </BriselFormInputBox>
  );
}

function Field(props: BriselFormInputProps) {
  const { label, name, disabled, placeholder, autoComplete, error, touched, blurred, variant = 'standard' } = props;
  const field = {
    label,
    name,
    disabled,
    placeholder,
    autoComplete,
    variant,
    required: props.required,
    onBlur: blurred,
  };
  const look = { $activeColor: props.activeColor, $error: Boolean(touched && error) };
  const inputLabel = props.shrink ? { shrink: true } : {};

  switch (props.inputType) {
    case 'text':
      return (
        <BriselTextField
          {...field}
          {...look}
          value={props.value ?? ''}
          onChange={(event) => props.changed(event.target.value)}
          error={look.$error}
          helperText={errorHelperText(error)}
          multiline={props.multiline}
          rows={props.multiline ? (props.rows ?? 2) : undefined}
          slotProps={{
            inputLabel,
            htmlInput: {
              maxLength: props.maxlength,
              inputMode: props.inputMode,
              spellCheck: Boolean(props.multiline),
            },
          }}
        />
      );
    case 'password':
      return (
        <BriselPasswordControl
          {...field}
          {...look}
          value={props.value ?? ''}
          onChange={(event) => props.changed(event.target.value)}
          error={touched}
          helperText={error}
          slotProps={{ inputLabel, htmlInput: { spellCheck: false } }}
        />
      );
    case 'number':
      return <NumberStepper {...props} />;
    case 'date':
      return (
        <Suspense fallback={null}>
          <BriselDateInput {...props} variant={variant} $activeColor={props.activeColor} />
        </Suspense>
      );
    case 'select':
      return (
        props.options && (
          <BriselSelectField
            {...field}
            {...look}
            $bgcolor="white"
            value={props.value ?? ''}
            onChange={(event) => props.changed(event.target.value)}
            error={look.$error}
            helperText={touched && errorHelperText(error)}
          >
            {props.options.map((option) => (
              <MenuItem key={option.value} value={option.value ?? undefined}>
                {option.label}
              </MenuItem>
            ))}
          </BriselSelectField>
        )
      );
    default:
      return null;
  }
}
