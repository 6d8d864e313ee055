import { useState } from 'react';
import { useToday } from '../../core/page/useClock';
import { toDate } from '../../core/values/dates';
import { type DayRecord, dateOf, dayRecordOf, isoWeekStart } from './weeks';

/** The day whose week a screen shows, as the screen saves it. */
export interface ShownDay extends DayRecord {
  /** The day on which the user last looked at it, such as "2026-03-14". */
  seenOn?: string;
}

/**
 * The day whose week a screen shows. The current week moves on to each new day, also while the user is on another
 * screen. Any other week stays.
 */
export function useShownDay(): [day: ShownDay, show: (day: ShownDay) => void] {
  const today = useToday();
  const [shown, setShown] = useState({ ...dayRecordOf(toDate(today)), seenOn: today });
  if (shown.seenOn !== today) {
    const wasCurrent = +isoWeekStart(dateOf(shown)) === +isoWeekStart(toDate(shown.seenOn));
    setShown({ ...(wasCurrent ? dayRecordOf(toDate(today)) : shown), seenOn: today });
  }
  return [shown, (day) => setShown({ seenOn: today, ...day })];
}
