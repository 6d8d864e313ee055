import { MobileDatePicker } from '@mui/x-date-pickers/MobileDatePicker';
import { CalendarLanguage } from '../../controls/dates/CalendarLanguage';

interface DayPickerDialogProps {
  day: Date;
  onPick: (day: Date) => void;
  close: () => void;
}

const NoField = () => null;

/** A dialog with a month calendar, for a button instead of a date field. Large: load it as a `lazyComponent`. */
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
