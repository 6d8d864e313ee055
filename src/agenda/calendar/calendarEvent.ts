import { useMemo } from 'react';
import { statusColor } from '../../customers/activities/visits/visitStatus';
import { type AgendaEvent, eventKey, eventTimeRange, isTask } from '../events/agendaEvent';
import { type EventLabels, TASK_COLOR, useEventLabels } from '../events/useEventLabels';
import { DAY_MINUTES, minutesDiff, type TimeRange } from '../time/dayTimes';

/** A visit or task as a calendar draws it. */
export interface CalendarEvent extends TimeRange, EventLabels {
  key: string;
  record: AgendaEvent;
  /** The colour of the card's background. */
  hexColor: string;
  /** The colour of the card's stripe. */
  color: string;
  note?: string;
}

const OTHER_SHELF_COLOR = 'var(--disabled-event-bg)';

function coloursOf(record: AgendaEvent, { otherShelf }: EventLabels) {
  if (isTask(record)) return { hexColor: TASK_COLOR, color: TASK_COLOR };
  if (otherShelf !== undefined) return { hexColor: OTHER_SHELF_COLOR, color: OTHER_SHELF_COLOR };
  return { hexColor: statusColor(record['cll-status'], true), color: statusColor(record['cll-status']) };
}

const toCalendarEvent = (record: AgendaEvent, labels: EventLabels): CalendarEvent => ({
  key: eventKey(record),
  record,
  ...eventTimeRange(record),
  ...labels,
  ...coloursOf(record, labels),
  note: (isTask(record) ? record.note : record['cll-note']) || undefined,
});

/** Converts records to calendar events. An unchanged record gives the same event, so its card does not re-render. */
export function useCalendarEvents(records: readonly AgendaEvent[]): CalendarEvent[] {
  const labelsOf = useEventLabels();
  const eventOf = useMemo(() => {
    const known = new WeakMap<AgendaEvent, CalendarEvent>();
    return (record: AgendaEvent) => {
      const event = known.get(record) ?? toCalendarEvent(record, labelsOf(record));
      known.set(record, event);
      return event;
    };
  }, [labelsOf]);
  return useMemo(() => records.map(eventOf), [records, eventOf]);
}

export const lengthOf = ({ start, end }: TimeRange) => minutesDiff(end, start);

/** Whether the event shows in the row below the day headers, not among the hours. */
export const isSeveralDaysLong = (event: TimeRange) => lengthOf(event) > DAY_MINUTES;

export function isOngoing({ start, end }: TimeRange): boolean {
  const now = new Date();
  return start <= now && now < end;
}
