import { expect, test } from 'vitest';
import { newPlanogramName } from '../../core/records/planogramDocuments';
import { canDeletePlanogram, thumbnailPath } from './planogramRules';

test.each([
  ['his own draft', 0, 101, true],
  ["another's draft", 0, 105, false],
  ['his own validated planogram', 2, 101, false],
  ['his own draft with errors', 100, 101, false],
])('whether a user may delete %s', (_case, status, creator, expected) => {
  expect(canDeletePlanogram({ status, 'usr-creator-uid': creator }, 101)).toBe(expected);
});

test('a planogram that has only the link to a thumbnail has none', () => {
  const link = { '@href': '/planogram2/1,7/thumbnail' };
  expect([thumbnailPath({ link }), thumbnailPath({ link, 'img-dbl-dtb-id': 0 })]).toEqual([undefined, link['@href']]);
});

test('the proposed title has no leading zeros', () => {
  expect(newPlanogramName(new Date(2026, 2, 5, 9, 5, 7))).toBe('Meuble 202635-957');
});
