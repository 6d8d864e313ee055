import { formatIsoDay, parseIsoDate } from '../../core/values/dates';
import { type AgendaEvent, eventDate } from '../events/agendaEvent';
import { splitMultiDayTasks } from '../events/eventDays';

export interface DayGroup {
  /** "2026-03-14"; empty for events without a readable day. */
  key: string;
  /** The events of the day; of a longer task, only its part of that day. */
  events: AgendaEvent[];
}

/** Groups events by day: exactly these `days`, even empty ones, or else the days in the order in which they occur. */
export function groupByDay(events: readonly AgendaEvent[], days?: readonly Date[]): DayGroup[] {
  const groups = new Map<string, AgendaEvent[]>(days?.map((day) => [formatIsoDay(day), []]));
  for (const event of splitMultiDayTasks(events)) {
    const key = formatIsoDay(parseIsoDate(eventDate(event)));
    if (!days && !groups.has(key)) groups.set(key, []);
    groups.get(key)?.push(event);
  }
  return [...groups].map(([key, ofDay]) => ({ key, events: ofDay }));
}
