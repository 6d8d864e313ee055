const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The day so many days from today, "2026-03-14". */
export function day(fromToday: number): string {
  const date = new Date();
  date.setDate(date.getDate() + fromToday);
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** A time of day as records hold it: `time(8, 30)` is "08:30:00". */
export const time = (hours: number, minutes = 0): string => `${twoDigits(hours)}:${twoDigits(minutes)}:00`;

/** This moment as records hold it: "2026-03-14 09:05:03". */
export const now = (): string => `${day(0)} ${new Date().toTimeString().slice(0, 8)}`;

/** "2026-03-14" as people read it, "14/03/2026". */
export const shownDay = (date = ''): string => date.split('-').reverse().join('/');

/** The day so many days from Monday of the present week: -7 is last week's Monday, 4 this week's Friday. */
export const weekDay = (fromMonday: number): string => day(fromMonday - ((new Date().getDay() + 6) % 7));
