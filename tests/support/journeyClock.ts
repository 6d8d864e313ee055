/** How long before midnight a run may start: more than the longest file of journeys takes on a busy machine. */
const LEAD_MS = 15 * 60_000;

/** Sets the clock of a process or a page ahead by so many milliseconds. Its timers stay the real ones. */
export function shiftClock(shift: number): void {
  const realNow = Date.now;
  const now = () => realNow() + shift;
  globalThis.Date = new Proxy(Date, {
    construct: (real, values, kind) => Reflect.construct(real, values.length > 0 ? values : [now()], kind),
    get: (real, member) => (member === 'now' ? now : Reflect.get(real, member)),
  });
}

/**
 * How far this run's clocks are shifted. The sample's days count from the moment its back office starts, so no day may
 * end under a journey: just before midnight all clocks are set back a little. `JOURNEYS_AT=2026-03-29T23:40` tries the
 * journeys at another moment.
 */
function shiftOfThisRun(): number {
  const now = Date.now();
  const wanted = new Date(process.env.JOURNEYS_AT ?? now);
  return Math.min(+wanted, new Date(wanted).setHours(24, 0, 0, 0) - LEAD_MS) - now;
}

export const clockShift = shiftOfThisRun();

// Shifted here, before a journey loads the sample: this file is the first that runs.
if (clockShift !== 0) shiftClock(clockShift);
