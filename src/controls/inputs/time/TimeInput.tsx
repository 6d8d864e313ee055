import { useState } from 'react';
import { clockText, readDate } from '../../dates/pickedDates';
import { AppTextField } from '../AppTextField';
import { errorText, isMarked } from '../FieldError';
import type { ControlProps } from '../formInputProps';
import { TimeWheelDialog } from './TimeWheelDialog';

/** A time is never typed: the field opens two wheels. */
export function TimeInput(props: ControlProps<'time'> & { onClear?: () => void }) {
  const { label, changed, disabled } = props;
  /** The time at which the dialog's wheels started; undefined while the dialog is closed. */
  const [base, setBase] = useState<Date>();
  const time = readDate(props.value);

  const open = () => {
    if (!disabled) setBase(time ?? new Date());
  };
  const close = () => {
    setBase(undefined);
    props.blurred?.({ target: { name: props.testId ?? label ?? 'time-input' } });
  };
  const thenClose =
    <Values extends unknown[]>(report: (...values: Values) => void) =>
    (...values: Values) => {
      report(...values);
      close();
    };

  return (
    <>
      <AppTextField
        label={label}
        value={time ? clockText(time) : ''}
        variant={props.variant ?? 'standard'}
        required={props.required}
        disabled={disabled}
        error={isMarked(props)}
        helperText={errorText(props)}
        style={props.style}
        $activeColor={props.activeColor}
        onClick={open}
        onKeyDown={(event) => {
          if (event.key !== 'Enter' && event.key !== ' ') return;
          event.preventDefault();
          open();
        }}
        sx={{ '& input': { cursor: disabled ? 'not-allowed' : 'pointer' } }}
        slotProps={{ htmlInput: { readOnly: true, 'aria-haspopup': 'dialog', 'data-testid': props.testId } }}
      />
      {base && (
        <TimeWheelDialog
          base={base}
          label={label}
          onAccept={thenClose(changed)}
          onCancel={close}
          onClear={props.onClear && thenClose(props.onClear)}
        />
      )}
    </>
  );
}
