/*
 * Checks which questionnaires a filtered query finds and how a visit's answers are merged and
 * converted, through one client that both tests share.
 */
import { expect, test } from 'vitest';
import { day } from '../../sample/days';
import { listed, startTestClient } from '../../testClient';

const client = startTestClient();

// The last two rows lie one day apart: 12 is found only on the later day, which pins the edge of
// its validity.
test.each([
  ['cmr-uid=1001&status=1&type=3&slf-uid=1', [1, 2, 3, 4, 5]],
  ['cmr-uid=1002&status=1&type=3&slf-uid=2', [1, 3, 4, 6]],
  ['cmr-uid=1002&status=0&type=3', [7]],
  [`cmr-uid=1001&type=2&date=${day(-30)}`, [11, 12]],
  [`cmr-uid=1001&type=2&date=${day(-31)}`, [11]],
])('the questionnaires for %s are %j, without their forms', async (query, uids) => {
  const found = listed(await client.ask(`questionnaire?${query}&sort=priority`));
  expect(found.map(({ uid }) => uid)).toEqual(uids);
  expect(found.some((one) => 'formulairejson' in one)).toBe(false);
});

test('only a visit in progress takes answers, and each replaces the one to its question', async () => {
  const post = (visit: number, resource: object) =>
    client.ask(`questionnaire/1,11/response-callreport/1,${visit}`, { resource });
  expect((await post(8002, { 'cllob-uid': 11, value: '1' })).status).toBe(409);
  await post(8001, [
    { 'cllob-uid': 11, value: '1' },
    { 'cllob-uid': 19, value: '0' },
  ]);
  // Question 11 is missing from the second post, yet its answer stays and keeps its text; 19
  // becomes the number 1 because its value type is stored numerically.
  expect(listed(await post(8001, { 'cllob-uid': 19, value: '1' }))).toEqual([
    { id: 'response,11', 'id-resource': '1,11', 'cllob-uid': 11, value: '1' },
    { id: 'response,19', 'id-resource': '1,19', 'cllob-uid': 19, value: 1 },
  ]);
});
