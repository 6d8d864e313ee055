import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { CustomerRecord } from '../../../core/records/customer';
import '../../../core/translator';
import { OpeningHoursView } from './OpeningHoursView';
import { openingHoursOf, timeOfDay, timeText, weekFrom } from './openingHours';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const customer = (times: Partial<CustomerRecord>): CustomerRecord => ({ 'cmr-uid': 7, ...times });

test.each([
  [0, 'week-sunday', 'week-saturday'],
  [3, 'week-wednesday', 'week-tuesday'],
  [6, 'week-saturday', 'week-friday'],
])('the week starts with today, day %d', (today, first, last) => {
  const names = weekFrom(today, customer({ 'mon-open-am-time': '08:30:00' })).map(({ name }) => name);
  expect([names.length, names[0], names[6]]).toEqual([7, first, last]);
});

test('today comes first, and a click unfolds the other days', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 11), toFake: ['Date'] }); // a Wednesday
  const times = { 'wed-open-am-time': '08:30:00', 'thu-open-pm-time': '14:00:00', 'thu-close-pm-time': '19:00:00' };
  render(<OpeningHoursView customerObj={customer(times)} />);
  const today = screen.getByRole('button');
  expect(today.textContent).toBe('mercredi08:30-');
  expect(today.getAttribute('aria-expanded')).toBe('false');
  fireEvent.click(today);
  expect(today.getAttribute('aria-expanded')).toBe('true');
  expect(screen.getByText('14:00').parentElement?.textContent).toBe('14:00-19:00');
});

test('a customer without any opening hours shows a message', () => {
  render(<OpeningHoursView customerObj={customer({ 'mon-open-am-time': '' })} forceExpanded />);
  expect(screen.getByText("Horaires d'ouverture non renseignés")).toBeTruthy();
});

test('a time is saved as it came, and a missing one as an empty text', () => {
  expect(timeText(timeOfDay('02:30:00'))).toBe('02:30:00');
  expect(timeText(timeOfDay(''))).toBe('');
  expect(openingHoursOf(customer({ 'sun-open-am-time': null }))['sun-open-am-time']).toBe('');
});
