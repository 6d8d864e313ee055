import CalendarIcon from '@mui/icons-material/CalendarMonthOutlined';
import Button from '@mui/material/Button';
import { Suspense, useState } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { formatTimestamp } from '../../core/values/spokenDates';
import { addDays } from '../time/weeks';
import { StepControls } from './StepControls';

const DayPickerDialog = lazyComponent(async () => (await import('./DayPickerDialog')).DayPickerDialog);

/** Chooses the day of a day calendar. */
export function DayNavigatorToolbar({ date, onChange }: { date: Date; onChange: (day: Date) => void }) {
  const [isPicking, setIsPicking] = useState(false);
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' }}>
      <StepControls unit="day" onToday={() => onChange(new Date())} onStep={(days) => onChange(addDays(date, days))} />
      <Button
        aria-haspopup="dialog"
        endIcon={<CalendarIcon />}
        onClick={() => setIsPicking(true)}
        sx={{ minHeight: 44, color: 'var(--text-link)', '&&': { fontSize: '0.875rem' } }}
      >
        {formatTimestamp(date, true, true)}
      </Button>
      <Suspense>
        {isPicking && <DayPickerDialog day={date} onPick={onChange} close={() => setIsPicking(false)} />}
      </Suspense>
    </div>
  );
}
