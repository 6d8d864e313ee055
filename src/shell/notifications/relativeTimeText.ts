const UNITS = [
  ['year', 31_536_000],
  ['month', 2_592_000],
  ['week', 604_800],
  ['day', 86_400],
  ['hour', 3600],
  ['minute', 60],
] as const;

/** Says how long ago something was, in the largest unit that fits: "il y a 3 h", "hier". */
export function relativeTimeText(date: Date | string, language: string): string {
  const distance = Math.round((new Date(date).getTime() - Date.now()) / 1000);
  const [unit, size] = UNITS.find(([, seconds]) => seconds <= Math.abs(distance)) ?? [];
  const wording = new Intl.RelativeTimeFormat(language, { style: 'short', numeric: 'auto' });
  return unit && size ? wording.format(Math.round(distance / size), unit) : wording.format(0, 'second');
}
