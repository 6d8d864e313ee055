import { useState } from 'react';
import { isoDateOrToday, parseIsoDate } from '../../core/values/dates';
import { AppTextField } from '../inputs/AppTextField';
import { errorOnceVisited, isMarked } from '../inputs/FieldError';
import type { ControlProps } from '../inputs/formInputProps';
import { dayLimits, useFormStop } from './dayLimits';
import { clockText, readDate } from './pickedDates';

interface PlatformFieldProps {
  type: 'date' | 'time';
  shown: string;
  onPick: (text: string) => void;
  props: Pick<ControlProps<'date'>, 'label' | 'disabled' | 'required' | 'variant' | 'error' | 'touched' | 'testId'>;
}

function PlatformField({ type, shown, onPick, props }: PlatformFieldProps) {
  return (
    <AppTextField
      type={type}
      label={props.label}
      value={shown}
      onChange={(event) => onPick(event.target.value)}
      disabled={props.disabled}
      required={props.required}
      variant={props.variant ?? 'standard'}
      error={isMarked(props)}
      helperText={errorOnceVisited(props)}
      slotProps={{ inputLabel: { shrink: true }, htmlInput: { 'data-testid': props.testId } }}
    />
  );
}

/** The browser's own calendar, for a form that opens while the connection is gone. */
export function PlatformDateInput(props: ControlProps<'date'>) {
  const day = readDate(props.value);
  const [refused, setRefused] = useState('');
  const isRefused = !day && refused !== '';
  const pick = (text: string) => {
    const picked = parseIsoDate(text);
    const { first, last } = dayLimits(props);
    const isTaken = picked !== null && picked >= first && picked <= last;
    setRefused(isTaken ? '' : text);
    props.changed(isTaken ? picked : null);
  };
  return (
    <div ref={useFormStop((field) => isRefused || Boolean(field.querySelector('input')?.validity.badInput))}>
      <PlatformField
        type="date"
        shown={day ? isoDateOrToday(day) : refused}
        onPick={pick}
        props={isRefused ? { ...props, error: true } : props}
      />
    </div>
  );
}

/** The browser's own time picker, for a form that opens while the connection is gone. */
export function PlatformTimeInput(props: ControlProps<'time'> & { onClear?: () => void }) {
  const time = readDate(props.value);
  const pick = (text: string) => {
    const [hour, minute] = text.split(':').map(Number);
    if (hour === undefined || minute === undefined) return props.onClear?.();
    const chosen = time ?? new Date();
    props.changed(new Date(chosen.getFullYear(), chosen.getMonth(), chosen.getDate(), hour, minute));
  };
  return <PlatformField type="time" shown={time ? clockText(time) : ''} onPick={pick} props={props} />;
}
