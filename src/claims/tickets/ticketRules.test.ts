import { expect, test } from 'vitest';
import { isDeletable, type LitigationRecord } from '../litigations/litigationRecord';
import { canChangeTicket, canDeleteTicket, ticketTypes } from './ticketRules';

const mine = { '@can-modify': true, '@can-delete': true };

test.each([
  // status, rights, may change a ticket, may delete a ticket, may delete a claim
  [0, mine, true, true, true],
  [1, mine, true, false, true],
  [2, mine, true, false, false],
  [3, mine, false, false, false],
  [5, mine, false, false, false],
  [0, { '@can-modify': true }, true, false, true],
  [0, { '@can-delete': true }, false, false, true],
  [0, { ...mine, '@can-delete': false }, true, false, false],
])('in status %i with %o tickets have stricter rights than claims', (status, rights, ...allowed) => {
  const litigation = { 'lit-status': status, ...rights } as LitigationRecord;
  expect([canChangeTicket, canDeleteTicket, isDeletable].map((rule) => rule(litigation))).toEqual(allowed);
});

test('only a ticket with a real product key has the types of an inventory element', () => {
  const types = ['BV1', '', 'undefined', undefined].map((key) => ticketTypes({ 'cmr-uid': 7, 'lit-info-a1': key }));
  expect(types).toEqual(['InventoryLitType', 'LocationLitType', 'LocationLitType', 'LocationLitType']);
});
