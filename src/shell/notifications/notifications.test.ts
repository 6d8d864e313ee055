/*
 * Checks the pure functions of the notification centre with tables of input and expected answer:
 * the wording of times, the choice of language and the target of a notice.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { redirectTarget } from './notice';
import { notificationTextsOf } from './notificationTexts';
import { relativeTimeText } from './relativeTimeText';

afterEach(() => vi.useRealTimers());

// Ninety seconds give -90 / 60 = -1.5, which `Math.round` takes up to -1, hence "1 min. ago".
test.each([
  [30, 'now'],
  [90, '1 min. ago'],
  [86_400, 'yesterday'],
  [2 * 86_400, '2 days ago'],
  [400 * 86_400, 'last yr.'],
])('%i seconds ago is "%s"', (seconds, text) => {
  // Stops the clock, as the test and the function each read it and the distance must be exact.
  vi.useFakeTimers({ now: new Date(2026, 2, 14) });
  expect(relativeTimeText(new Date(Date.now() - seconds * 1000), 'en')).toBe(text);
});

test.each([
  ['pl', 'fr', 'Toutes'],
  ['en-GB', 'en', 'All'],
])('for a user whose language is "%s" the notification centre speaks "%s"', (code, language, all) => {
  expect(notificationTextsOf(code)).toMatchObject({ language, texts: { all } });
});

// The URL parser reads a backslash as a slash, so the fourth address names another host just like
// the third.
test.each([
  ['/customer/7?tab=2#top', { path: '/customer/7?tab=2#top' }],
  ['https://maker.example/news', { page: 'https://maker.example/news' }],
  ['//maker.example/news', undefined],
  ['/\\maker.example', undefined],
  ['/.//maker.example', undefined],
  ['javascript:alert(1)', undefined],
  [' JavaScript://https://%0aalert(1)', undefined],
  ['http://', undefined],
  [undefined, undefined],
])('a notice that names %s leads to %o', (url, target) => {
  expect(redirectTarget(url, 'https://corvia.example')).toEqual(target);
});
