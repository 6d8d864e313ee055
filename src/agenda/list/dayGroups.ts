import { formatIsoDay, parseIsoDate } from '../../core/values/dates';
import { type AgendaEvent, eventDate } from '../events/agendaEvent';
import { splitMultiDayTasks } from '../events/eventDays';

export interface DayGroup {
  /** "2026-03-14"; empty for events without a readable day. */
  key: string;
  /** Tasks as their piece of that day. */
  events: AgendaEvent[];
}

/** With `days` exactly those, also the empty ones. Else the days as they first occur: nothing is sorted. */
export function groupByDay(events: readonly AgendaEvent[], days?: readonly Date[]): DayGroup[] {
  const groups = new Map<string, AgendaEvent[]>(days?.map((day) => [formatIsoDay(day), []]));
  for (const event of splitMultiDayTasks(events)) {
    const key = formatIsoDay(parseIsoDate(eventDate(event)));
    if (!days && !groups.has(key)) groups.set(key, []);
    groups.get(key)?.push(event);
  }
  return [...groups].map(([key, ofDay]) => ({ key, events: ofDay }));
}
