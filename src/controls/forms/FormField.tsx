import { type Control, useController } from 'react-hook-form';
import type { FieldValue, InputType } from '../inputs/formInputProps';
import { FormInput } from './FormInput';
import type { FormElement, FormValues } from './formValues';

interface FormFieldProps {
  element: FormElement & { inputType: InputType };
  control: Control<FormValues>;
  /** Makes the field show its error even if the user has not touched it, as after a refused submit. */
  wasSubmitted: boolean;
}

/** One field of a `GenericForm`, made from its description and bound to its value in the form. */
export function FormField({ element, control, wasSubmitted }: FormFieldProps) {
  const { accessor, customWidth, value: _, ...inputProps } = element;
  const { field, fieldState } = useController({ name: accessor, control });
  return (
    <FormInput
      variant="standard"
      // Half of the usual margin: side by side, the margins of two lines add up.
      customMargin="0.5rem 0"
      {...inputProps}
      name={accessor}
      value={field.value as FieldValue}
      changed={field.onChange}
      blurred={field.onBlur}
      shrink={Boolean(field.value) || undefined}
      touched={fieldState.isTouched || wasSubmitted}
      error={fieldState.error?.message}
    />
  );
}
