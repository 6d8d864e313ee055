import { currentLanguage } from '../../core/page/environment';
import { translator } from '../../core/translator';
import { formatIsoDay, isToday, isTomorrow, isYesterday, parseIsoDate } from '../../core/values/dates';
import { addDays } from '../time/weeks';
import { type AgendaEvent, eventLastDate, isTask, type TaskRecord } from './agendaEvent';

const weekdayKeys = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

/** The name of a weekday, 0 for Sunday; empty for any other number. */
export const weekdayName = (weekday: number) =>
  weekdayKeys[weekday] ? translator.t(`week-${weekdayKeys[weekday]}`) : '';

/** "Aujourd'hui", "Demain", "Hier", else the name of the weekday. */
export function dayLabel(day: Date): string {
  if (isToday(day)) return translator.t('today');
  if (isTomorrow(day)) return translator.t('tomorrow');
  return isYesterday(day) ? translator.t('yesterday') : weekdayName(day.getDay());
}

/** "5 mars", or "5 mars 2024". Written by the browser, because Polish inflects the month after a day. */
export const dayText = (day: Date, withYear = false) =>
  day.toLocaleDateString(currentLanguage(), { day: 'numeric', month: 'long', year: withYear ? 'numeric' : undefined });

function taskPieces(task: TaskRecord): TaskRecord[] {
  const first = parseIsoDate(task.date);
  const last = parseIsoDate(eventLastDate(task));
  if (!first || !last || last <= first) return [task];
  const pieces: TaskRecord[] = [];
  for (let day = first; formatIsoDay(day) <= formatIsoDay(last); day = addDays(day, 1)) {
    const date = formatIsoDay(day);
    pieces.push({
      ...task,
      date,
      'end-date': date,
      'start-time': day === first ? task['start-time'] : '00:00:00',
      'end-time': date === formatIsoDay(last) ? task['end-time'] : '23:59:59',
    });
  }
  return pieces;
}

/** Replaces a task of several days with one entry for each day; the order stays. */
export const splitMultiDayTasks = (events: readonly AgendaEvent[]): AgendaEvent[] =>
  events.flatMap((event): AgendaEvent[] => (isTask(event) ? taskPieces(event) : [event]));
