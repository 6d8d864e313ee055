import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { addMinutes, minutesBetween, type TimeRange } from './dayTimes';
import { normalizeVisitEnd, visitOnDay, visitTimeError } from './timeRules';

export type VisitTimes = ReturnType<typeof useVisitTimes>;

/**
 * Day, start, end and length of a visit while the user chooses them. Wrong times are told and the former ones stay,
 * unless `takesWrongTimes`.
 */
export function useVisitTimes(initial: () => TimeRange, { takesWrongTimes = false } = {}) {
  const { t } = useTranslation();
  const [state, setState] = useState(() => {
    const range = initial();
    return { range, errorKey: visitTimeError(range), isChosen: false };
  });
  const { start, end } = state.range;
  const duration = minutesBetween(start, end);

  const setRange = (wanted: TimeRange) => {
    const errorKey = visitTimeError(wanted);
    setState((old) => ({ range: errorKey && !takesWrongTimes ? old.range : wanted, errorKey, isChosen: true }));
  };

  return {
    start,
    end,
    /** Minutes. */
    duration,
    error: state.errorKey && t(state.errorKey),
    setRange,
    setDay: (day: Date) => setRange(visitOnDay(state.range, day)),
    /** The end follows. */
    setStart: (time: Date) => setRange({ start: time, end: addMinutes(time, duration) }),
    setEnd: (time: Date) => setRange({ start, end: normalizeVisitEnd(start, time) }),
    setDuration: (minutes: number) => setRange({ start, end: addMinutes(start, minutes) }),
    /** Counts only as long as the user has chosen nothing himself. */
    propose: (range: TimeRange) =>
      setState((old) => (old.isChosen ? old : { ...old, range, errorKey: visitTimeError(range) })),
  };
}
