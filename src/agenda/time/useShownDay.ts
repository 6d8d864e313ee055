import { useMemo, useState } from 'react';
import { useToday } from '../../core/page/useClock';
import { toDate } from '../../core/values/dates';
import { type DayRecord, dateOf, dayRecordOf, isSameDay } from './weeks';

/** The day whose week a screen shows. A screen that shows today moves on to the new day at midnight. */
export function useShownDay(): [day: DayRecord, show: (day: DayRecord) => void] {
  const today = useToday();
  /** Missing while the user looks at today. */
  const [chosen, setChosen] = useState<DayRecord>();
  const shown = useMemo(() => chosen ?? dayRecordOf(toDate(today)), [chosen, today]);
  return [shown, (day) => setChosen(isSameDay(dateOf(day), toDate(today)) ? undefined : day)];
}
