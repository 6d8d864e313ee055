/*
 * Checks through a test client that forbidden steps on contracts are refused with the right
 * status, and that each filter narrows the list of trainings. The expected values depend on the
 * sample records.
 */
import { expect, test } from 'vitest';
import { listed, startTestClient } from '../../testClient';

const { ask } = startTestClient();

/**
 * Identifiers are sent as text here, so these cases also pass through the conversion to numbers.
 */
const registration = (training: number, contact: number) => ({
  status: 2,
  'mko-dtb-id': '1',
  'mko-uid': String(training),
  'cmr-uid': '1002',
  'cmrshct-uid': contact,
});

test.each([
  ['a step that is skipped', 'mko-contract/1,4002', { status: 4 }, 409],
  ['an action that the customer holds', 'mko-contract/1,4002', { items: [{ 'mkoit-uid': 1 }] }, 409],
  ['a colleague’s agreement', 'mko-contract/1,4008', { note: 'x' }, 403],
  ['the deletion of a validated one', 'mko-contract/1,4006/delete', {}, 403],
  ['an unknown operation', 'mko-contract/', registration(999, 1020), 400],
  ['a contact who is registered', 'mko-contract', registration(601, 1011), 409],
  ['a full training', 'mko-contract', registration(602, 1020), 409],
])('refuses %s', async (_, path, sent, status) => {
  expect((await ask(path, sent)).status).toBe(status);
});

test('each choice of the three filters narrows the trainings of 1002', async () => {
  const count = async (filter: string) => listed(await ask(`norvane-formation?cmr-uid=1002${filter}`)).length;
  const typologies = listed(await ask('mko-operation?planning=1&status=1&version=1&version=3&slf-uid=1'));
  // The "&" in the last place has to be encoded, or it would end the parameter.
  const filters = [
    ...typologies.map((typology) => `&mko-info-a2=${typology['mko-uid']}`),
    '&mko-info-n1=2',
    '&lieu=LYON',
    `&lieu=${encodeURIComponent('Rhône & Saône')}`,
  ];
  // The first count has no filter. The next four are the typologies, which add up to it: 6 + 6 + 6
  // + 5 = 23.
  expect(await Promise.all(['', ...filters].map(count))).toEqual([23, 6, 6, 6, 5, 8, 5, 5]);
});
