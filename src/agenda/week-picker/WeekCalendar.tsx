import { styled } from '@mui/material/styles';
import { DateCalendar } from '@mui/x-date-pickers/DateCalendar';
import { PickerDay, type PickerDayProps, pickerDayClasses } from '@mui/x-date-pickers/PickerDay';
import { isSameDay } from 'date-fns';
import { createContext, useContext, useMemo } from 'react';
import { CalendarLanguage } from '../../controls/dates/CalendarLanguage';

interface CalendarDay {
  year: number;
  /** 0 to 11. */
  month: number;
  day: number;
}

export interface WeekCalendarProps {
  /** The seven days of the marked week, in their order. */
  weekArray: CalendarDay[];
  selectedDate: Date;
  onDateChange: (day: CalendarDay) => void;
}

const WeekCalendarFrame = styled('div')({
  position: 'absolute',
  padding: '0.25rem',
  borderRadius: 5,
  background: '#fff',
  boxShadow: '0 5px 15px 9px rgba(0, 0, 0, 0.1)',
  // Beside the menu a phone has no room for the gaps between the days.
  '@media (max-width: 599px)': {
    padding: 0,
    '& .MuiDateCalendar-root, & .MuiYearCalendar-root, & .MuiMonthCalendar-root': { width: 270, columnGap: 0 },
    [`& .${pickerDayClasses.root}, & .MuiDayCalendar-weekDayLabel`]: { marginInline: 0 },
  },
});

const weekColor = 'rgb(234, 236, 249)';

const Day = styled(PickerDay)({
  fontWeight: 400,
  '&[data-in-week="true"]': { background: weekColor, borderRadius: 0 },
  '&:hover': { background: weekColor },
  [`&.${pickerDayClasses.today}`]: { border: '1px solid var(--info)', borderRadius: '50%', fontWeight: 600 },
  [`&&.${pickerDayClasses.selected}`]: {
    background: 'var(--info)',
    borderRadius: '50%',
    color: '#fff',
    fontWeight: 600,
  },
});

const ShownWeek = createContext({ first: new Date(0), last: new Date(0), selected: new Date(0) });

function WeekDay(props: PickerDayProps) {
  const { first, last, selected } = useContext(ShownWeek);
  const isInWeek = props.day >= first && props.day <= last;
  return <Day {...props} data-in-week={isInWeek} selected={isSameDay(props.day, selected)} />;
}

const midnight = (day?: CalendarDay) => (day ? new Date(day.year, day.month, day.day) : new Date());

/** A month calendar with one week marked. */
export function WeekCalendar({ weekArray, selectedDate, onDateChange }: WeekCalendarProps) {
  const week = useMemo(
    () => ({ first: midnight(weekArray[0]), last: midnight(weekArray.at(-1)), selected: selectedDate }),
    [weekArray, selectedDate],
  );
  return (
    <WeekCalendarFrame>
      <CalendarLanguage>
        <ShownWeek value={week}>
          <DateCalendar
            // For a week in two months, opens the month that has most of it, whichever day is selected.
            value={null}
            referenceDate={midnight(weekArray[3])}
            views={['year', 'month', 'day']}
            openTo="day"
            autoFocus
            showDaysOutsideCurrentMonth
            slots={{ day: WeekDay }}
            onChange={(date: Date | null, state) => {
              if (!date || state !== 'finish') return;
              onDateChange({ year: date.getFullYear(), month: date.getMonth(), day: date.getDate() });
            }}
          />
        </ShownWeek>
      </CalendarLanguage>
    </WeekCalendarFrame>
  );
}
