import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import { shouldOfferStart } from './reminderRules';
import { visitRights } from './visitRights';

const planned = {
  '@href': '/customer-interaction/1,7',
  '@can-modify': true,
  '@can-delete': true,
  'usr-uid': 101,
  'cll-status': 0,
  'cll-date': '2026-03-12',
  'cll-start-time': '14:00:00',
} as VisitRecord;

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => void vi.useRealTimers());

function isOfferedAt(time: string, more: Partial<VisitRecord> = {}) {
  vi.setSystemTime(`2026-03-12T${time}:00`);
  return shouldOfferStart({ ...planned, ...more }, { RemindStartVisitBefore: 60, RemindStartVisitAfter: 240 });
}

test.each([
  ['12:59', {}, false],
  ['13:00', {}, true],
  ['18:00', {}, true],
  ['18:01', {}, false],
  ['14:00', { 'cll-status': 1 }, false],
  ['14:00', { 'cll-date': '2026-03-13' }, false],
  ['14:00', { '@can-modify': false }, false],
  ['00:00', { 'cll-start-time': '' }, false],
])('at %s the start of a visit at 14:00 with %j is offered: %s', (time, more, isOffered) => {
  expect(isOfferedAt(time, more)).toBe(isOffered);
  expect(localStorage.getItem(planned['@href'])).toBe(isOffered ? String(Date.now()) : null);
});

test('the offer to start a visit comes back only after five minutes', () => {
  expect(['14:00', '14:03', '14:05', '14:06'].map((time) => isOfferedAt(time))).toEqual([true, false, false, true]);
});

test.each([
  [{}, 'true', 'canRun canModify canDelete'],
  [{ 'usr-uid': 105 }, 'true', 'canDelete'],
  [{ 'cll-status': 2 }, 'true', 'canRun canDelete'],
  [{ 'cll-status': 3 }, 'true', 'canRun'],
  [{ '@can-modify': false, '@can-delete': false }, 'true', 'canRun'],
  [{}, 'false', ''],
  [{}, undefined, 'canDelete'],
])('a visit with %j at a customer whose right to be visited is %s allows: %s', (more, canCall, allowed) => {
  const customer = canCall ? ({ '@can-call': canCall } as CustomerRecord) : undefined;
  const rights = Object.entries(visitRights({ ...planned, ...more }, customer, '101'));
  expect(rights.flatMap(([name, holds]) => (holds ? [name] : [])).join(' ')).toBe(allowed);
});
