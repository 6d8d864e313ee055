import type { PerfectStoreSlice } from '../../core/config/defaultAppConfig';

const colours = new Set(['green', 'orange', 'red', 'violet']);

const known = (name: string | undefined) => (name && colours.has(name) ? name : 'red');

export const scoreColourVar = (name: string | undefined) => `var(--PS-${known(name)})`;

/** The pale shade of a score's colour, for backgrounds. */
export const scoreSecondaryColourVar = (name: string | undefined) => `var(--PS-${known(name)}-secondary)`;

/** The colour of the first band that holds the percentage. Each band ends where the next one in the list begins. */
export function colourForPercent(percent: number, bands: readonly Omit<PerfectStoreSlice, 'name'>[] = []): string {
  const band = bands.find(
    (band, place) => percent >= band.percent && percent < (bands[place + 1]?.percent ?? Infinity),
  );
  return band?.color ?? 'red';
}
