import { useIsTablet } from '../../controls/breakpoints';
import { formatDayMonthYear } from '../../core/values/dates';
import { EventMarks } from '../events/EventMarks';
import { eventTimeText } from '../events/useEventLabels';
import { DAY_MINUTES, formatClockTime } from '../time/dayTimes';
import { type CalendarEvent, lengthOf } from './calendarEvent';
import { EventCardBody } from './EventCardFrame';

/** "14/03 09:00" */
const dayAndTime = (date: Date) => `${formatDayMonthYear(date).slice(0, 5)} ${formatClockTime(date)}`;

/** The content of an event's card in a day calendar. A longer event has room for more of it. */
export function CalendarEventCell({ event }: { event: CalendarEvent }) {
  const isTablet = useIsTablet();
  const { record, title, typeLabel, note } = event;
  const length = lengthOf(event);
  const isLong = length > 45;

  if (length >= DAY_MINUTES) {
    return (
      <EventCardBody event={event}>
        <div className="line">
          <span className="title">{title}</span> {note}
        </div>
        <div className="line">{`${dayAndTime(event.start)} - ${dayAndTime(event.end)}`}</div>
      </EventCardBody>
    );
  }
  return (
    <EventCardBody event={event} hasStripe>
      <div className="row">
        <span className="title">{title}</span>
        <EventMarks event={record} />
      </div>
      {(isLong || isTablet) && (
        <div className={isLong && isTablet ? undefined : 'row'}>
          <div style={{ flex: 'none', minWidth: isTablet ? '6rem' : undefined }}>{eventTimeText(record)}</div>
          <div>{typeLabel}</div>
        </div>
      )}
      {isLong && note && <p className="note">{note}</p>}
    </EventCardBody>
  );
}
