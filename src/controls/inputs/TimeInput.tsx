import { useState } from 'react';
import { padTwo, toDate } from '../../core/values/dates';
import { AppTextField } from './AppTextField';
import { isMarked } from './FieldError';
import type { ControlProps, FieldValue } from './formInputProps';
import { TimeWheelDialog } from './TimeWheelDialog';

function readTime(value: FieldValue): Date | undefined {
  if (!value || typeof value === 'boolean') return undefined;
  const time = toDate(value);
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/** A time is never typed: the field opens two wheels. */
export function TimeInput(props: ControlProps<'time'> & { onClear?: () => void }) {
  const { label, changed, disabled } = props;
  /** The time at which the dialog's wheels started. */
  const [base, setBase] = useState<Date>();
  const time = readTime(props.value);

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
        value={time ? `${padTwo(time.getHours())}:${padTwo(time.getMinutes())}` : ''}
        variant={props.variant ?? 'standard'}
        required={props.required}
        disabled={disabled}
        error={isMarked(props)}
        helperText={props.error}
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
