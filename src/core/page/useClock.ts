import { useSyncExternalStore } from 'react';
import { formatIsoDay } from '../values/dates';

/** A hidden page waits until it is looked at again: a sleeping tablet has no line for what a new day reads. */
function subscribe(onChange: () => void) {
  const tick = () => !document.hidden && onChange();
  const timer = setInterval(tick, 60_000);
  document.addEventListener('visibilitychange', tick);
  return () => {
    clearInterval(timer);
    document.removeEventListener('visibilitychange', tick);
  };
}

/** Returns `read(now)`. Checks the clock every minute, and re-renders when that text or number has changed. */
export const useClock = <Reading extends string | number>(read: (now: Date) => Reading): Reading =>
  useSyncExternalStore(subscribe, () => read(new Date()));

/** "2026-03-14". Screens stay open over midnight: whatever they draw or read for today takes it from here. */
export const useToday = () => useClock(formatIsoDay);
