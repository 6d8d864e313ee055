import { getWeek } from 'date-fns';
import { expect, test } from 'vitest';
import { datePickerLocale } from './datePickerTexts';

test.each(['de', 'en', 'es', 'fr', 'it', 'pl'])(
  'the calendar in "%s" numbers the weeks as the agenda does',
  (language) => {
    expect(getWeek(new Date(2027, 2, 8), { locale: datePickerLocale(language) })).toBe(10);
  },
);
