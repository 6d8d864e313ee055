import Button from '@mui/material/Button';
import DialogActions from '@mui/material/DialogActions';
import { usePickerContext, usePickerTranslations } from '@mui/x-date-pickers/hooks';
import type { PickersActionBarProps } from '@mui/x-date-pickers/PickersActionBar';
import { useState } from 'react';

/**
 * The buttons under a calendar. "Cancel" brings back the day with which the calendar was opened; the kit's own button
 * brings back the one with which the field was first drawn, and empties a field whose record was loaded later.
 */
export function CalendarActions({ actions = [], className }: PickersActionBarProps) {
  const { value, setValue, clearValue, acceptValueChanges } = usePickerContext();
  const texts = usePickerTranslations();
  const [valueBefore] = useState(value);

  const buttons: Partial<Record<(typeof actions)[number], [label: string, act: () => void]>> = {
    clear: [texts.clearButtonLabel, clearValue],
    cancel: [texts.cancelButtonLabel, () => setValue(valueBefore, { source: 'view' })],
    accept: [texts.okButtonLabel, acceptValueChanges],
  };
  return (
    <DialogActions className={className}>
      {actions.map((action) => {
        const [label, act] = buttons[action] ?? [];
        return (
          <Button key={action} onClick={act}>
            {label}
          </Button>
        );
      })}
    </DialogActions>
  );
}
