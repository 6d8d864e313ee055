import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useOnChange } from '../../core/page/useOnChange';
import type { VisitRecord } from '../../core/records/visit';
import { eventTimeRange } from '../events/agendaEvent';
import { addMinutes, minutesBetween, type TimeRange } from './dayTimes';
import { normalizeVisitEnd, visitOnDay, visitTimeError } from './timeRules';

export type VisitTimes = ReturnType<typeof useVisitTimes>;

/**
 * Day, start, end and length of a visit while the user chooses them. Wrong times are reported and the old ones stay,
 * unless `takesWrongTimes` is set.
 */
export function useVisitTimes(initial: () => TimeRange, { takesWrongTimes = false, isChosen = false } = {}) {
  const { t } = useTranslation();
  const [state, setState] = useState(() => {
    const range = initial();
    return { range, errorKey: visitTimeError(range), isChosen };
  });
  const { start, end } = state.range;
  const duration = minutesBetween(start, end);

  const setRange = (wanted: TimeRange) => {
    const errorKey = visitTimeError(wanted);
    const isRefused = errorKey !== undefined && !takesWrongTimes;
    setState((old) => (isRefused ? { ...old, errorKey } : { range: wanted, errorKey, isChosen: true }));
  };

  return {
    start,
    end,
    /** The times that the user has chosen; undefined until he has. */
    chosen: state.isChosen ? state.range : undefined,
    /** The length in minutes. */
    duration,
    error: state.errorKey && t(state.errorKey),
    setRange,
    setDay: (day: Date) => setRange(visitOnDay(state.range, day)),
    /** Sets the start, and moves the end with it. */
    setStart: (time: Date) => setRange({ start: time, end: addMinutes(time, duration) }),
    setEnd: (time: Date) => setRange({ start, end: normalizeVisitEnd(start, time) }),
    setDuration: (minutes: number) => setRange({ start, end: addMinutes(start, minutes) }),
    /** Sets the times, unless the user has already chosen some. */
    propose: (range: TimeRange) =>
      setState((old) => (old.isChosen ? old : { ...old, range, errorKey: visitTimeError(range) })),
  };
}

/** The times of a saved visit, which follow it until the user chooses others. `chosen` restores an earlier choice. */
export function useTimesOf(visit: VisitRecord, chosen?: TimeRange): VisitTimes {
  const times = useVisitTimes(() => chosen ?? eventTimeRange(visit), { isChosen: chosen !== undefined });
  useOnChange([visit], () => times.propose(eventTimeRange(visit)));
  return times;
}
