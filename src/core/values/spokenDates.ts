import { currentLanguage } from '../page/environment';
import { translator } from '../translator';
import { type DateInput, toDate } from './dates';

/** "le samedi 14 mars 2026 à 09:05"; `short` leaves the time out, `bare` also the "le". */
export function formatTimestamp(value: DateInput, short = false, bare = false): string {
  const date = toDate(value).toLocaleDateString(currentLanguage(), {
    weekday: 'long',
    year: 'numeric',
    month: 'long',
    day: 'numeric',
  });
  if (!short) return translator.t('timestamp', { date, time: formatTime(value) });
  return bare ? date : translator.t('timestampshort', { date });
}

/** "09:05" */
export const formatTime = (value: DateInput) =>
  toDate(value).toLocaleTimeString(currentLanguage(), { timeStyle: 'short' });
