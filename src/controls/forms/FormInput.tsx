import { type ComponentType, lazy, Suspense } from 'react';
import { PlatformDateInput, PlatformTimeInput } from '../dates/PlatformPickers';
import { AppTextField } from '../inputs/AppTextField';
import { FormInputBox } from '../inputs/FormInputBox';
import type { ControlProps, FormInputProps, InputType } from '../inputs/formInputProps';
import { CurrencyField } from '../inputs/numbers/CurrencyField';
import { NativeNumberField } from '../inputs/numbers/NativeNumberField';
import { NumberStepper } from '../inputs/numbers/NumberStepper';
import { PasswordInput } from '../inputs/PasswordInput';
import { ColoredSelectInput, NativeSelectInput, SelectInput } from '../inputs/SelectInputs';
import { CheckboxInput, SwitchInput } from '../inputs/SwitchInput';
import { EditableCellInput, EmailInput, SearchInput, TelInput, TextInput } from '../inputs/TextInputs';

// The pickers of days and times weigh more than the sign-in page, so the first form that shows them loads them. When
// they cannot be loaded, as in a shop without connection, the browser's own pickers take their place.
const DateInput = lazy(() =>
  import('../dates/DateInput').then(
    ({ DateInput }) => ({ default: DateInput }),
    () => ({ default: PlatformDateInput }),
  ),
);
const TimeInput = lazy(() =>
  import('../inputs/time/TimeInput').then(
    ({ TimeInput }) => ({ default: TimeInput }),
    () => ({ default: PlatformTimeInput }),
  ),
);
const ResettableTimeInput = (props: ControlProps<'time-reset'>) => (
  <TimeInput {...props} onClear={() => props.changed(null)} />
);

const controls: { [Type in InputType]: ComponentType<ControlProps<Type>> } = {
  text: TextInput,
  search: SearchInput,
  email: EmailInput,
  tel: TelInput,
  password: PasswordInput,
  editableCell: EditableCellInput,
  date: DateInput,
  time: TimeInput,
  'time-reset': ResettableTimeInput,
  number: NumberStepper,
  'number-native': NativeNumberField,
  currency: CurrencyField,
  select: SelectInput,
  'select-native': NativeSelectInput,
  'select-colored': ColoredSelectInput,
  checkbox: CheckboxInput,
  switch: SwitchInput,
};

/** The one input of every form: `inputType` picks the control, and `changed` receives its new value. */
export function FormInput<Type extends InputType>({ inputType, ...props }: FormInputProps<Type>) {
  const Control = controls[inputType] as ComponentType<Omit<FormInputProps<Type>, 'inputType'>> | undefined;
  const { inline, customMargin = '1rem 0', label, variant = 'standard' } = props;
  const place = inline ? { display: 'inline-block', width: '50%' } : { width: '100%' };
  return (
    <FormInputBox style={{ ...place, margin: customMargin }}>
      <Suspense fallback={<AppTextField label={label} variant={variant} disabled />}>
        {Control && <Control {...props} />}
      </Suspense>
    </FormInputBox>
  );
}
