import { MobileDatePicker } from '@mui/x-date-pickers/MobileDatePicker';
import { CalendarLanguage } from '../../controls/dates/CalendarLanguage';

interface DayPickerDialogProps {
  day: Date;
  onPick: (day: Date) => void;
  close: () => void;
}

const NoField = () => null;

/** A month calendar over the screen, for a button that is no field. Heavy: show it as a `lazyComponent`. */
export function DayPickerDialog({ day, onPick, close }: DayPickerDialogProps) {
  return (
    <CalendarLanguage>
      <MobileDatePicker
        open
        defaultValue={day}
        onAccept={(picked) => picked && onPick(picked)}
        onClose={close}
        displayWeekNumber
        orientation="portrait"
        slots={{ field: NoField }}
      />
    </CalendarLanguage>
  );
}
