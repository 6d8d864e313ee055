/*
 * Posts claims and comments to a test client and checks how rights, status and form data decide
 * the answer. The table compares only the status of each refusal or success, while the last test
 * follows one new claim through creation, reading, commenting and deletion.
 */
import { expect, test } from 'vitest';
import type { Fields } from '../../records';
import { listed, startTestClient } from '../../testClient';

const client = startTestClient();

const atShop = { 'cmr-uid': '1001' };

// The note of 2001 characters is one over the limit. A claim that is over answers 409 even to its
// own creator, so rights and status are judged apart.
test.each<[string, Fields, number]>([
  ['litigation', { 'cmr-uid': 9 }, 400],
  ['litigation', { ...atShop, 'lit-note': 'x'.repeat(2001) }, 400],
  ['litigation/1,6007', atShop, 403],
  ['litigation/1,6008', atShop, 200],
  ['litigation/1,6005', atShop, 409],
  ['litigation/1,6104', { 'cmr-uid': 3201 }, 409],
  ['litigation/1,6008/delete', {}, 403],
  ['litigation/1,6003/delete', {}, 409],
  ['litigation/1,6001/delete', {}, 409],
  ['note/', { context: 'litigation:1,1' }, 404],
  ['note/', { context: 'litigation:1,6005' }, 409],
  ['note/9002/', { note: '' }, 403],
  ['note/9002/delete?context=litigation:1,6001', {}, 403],
])('posting to %s (%#) is judged by rights and status', async (path, record, status) => {
  expect((await client.ask(path, record)).status).toBe(status);
});

test('a user without the right files no claim', async () => {
  await client.signIn('rayons');
  expect((await client.ask('litigation', atShop)).status).toBe(403);
});

test('a claim keeps the texts of its selects as numbers, has its code only when asked, and takes its comments along', async () => {
  const { resource } = await client.ask('litigation', {
    ...atShop,
    'lit-type': '5',
    'lit-org-type': '',
    'lit-info-n1': '1',
  });
  const id = resource['id-resource'];
  // `lit-type` turns from '5' into 5 and the empty `lit-org-type` into null, while `lit-info-n1`
  // is kept as text and stays '1'.
  expect(resource).toMatchObject({ 'cmr-uid': 1001, 'lit-type': 5, 'lit-org-type': null, 'lit-info-n1': '1' });
  expect(resource).not.toHaveProperty('lit-code');
  expect((await client.ask(`litigation/${id}?fields=+lit-code`)).resource).toHaveProperty('lit-code');

  // A function, so that the list is asked for again after the deletion.
  const comments = async () => listed(await client.ask(`note?context=litigation&lit-uid=${id}`));
  await client.ask('note/', { context: `litigation:${id}`, note: 'Vu' });
  expect(await comments()).toMatchObject([{ '@rel': 'note', note: 'Vu', '@can-modify': true }]);
  await client.ask(`litigation/${id}/delete`, {});
  expect(await comments()).toEqual([]);
});
