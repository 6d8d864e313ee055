import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import type { PropsWithChildren } from 'react';
import { useToday } from '../../core/page/useClock';
import { formatDayMonthYear, formatIsoDay } from '../../core/values/dates';
import { dayLabel, dayText } from '../events/eventDays';

interface EventDayGroupProps {
  day: Date | null;
  displayYear?: boolean;
  /** The day above is of another year: with `displayYear`, the year shows as a heading. */
  startsYear: boolean;
  /** Makes the day as high as the scrolling area, so that even the last day can be scrolled to the top. */
  isStretched?: boolean;
}

export const dayGroupId = (day: Date) => `id_${formatDayMonthYear(day)}`;

/** One day of the event list: its name above its cards. */
export function EventDayGroup({
  day,
  displayYear,
  startsYear,
  isStretched,
  children,
}: PropsWithChildren<EventDayGroupProps>) {
  const today = useToday();
  return (
    <div
      id={day ? dayGroupId(day) : undefined}
      style={{ display: 'flow-root', minHeight: isStretched ? '100cqh' : undefined }}
    >
      {displayYear && startsYear && (
        <Divider sx={{ marginTop: '0.75rem', fontWeight: 700 }}>{day?.getFullYear()}</Divider>
      )}
      {day && (
        <Typography
          sx={{ paddingTop: '0.75rem' }}
          style={{ color: formatIsoDay(day) === today ? 'var(--info)' : undefined }}
        >
          <strong style={{ marginRight: '0.25rem' }}>{dayText(day, displayYear)}</strong> {dayLabel(day)}
        </Typography>
      )}
      {children}
    </div>
  );
}
