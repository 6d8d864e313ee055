import { beforeEach, expect, test } from 'vitest';
import { answerRequests } from '../../../tests/support/unit/answerRequests';
import { planningSelection } from './planningSelection';
import { fetchVisitedCustomers, rememberVisited, visitedCodes } from './visitedCustomers';

beforeEach(() => localStorage.clear());

test('the eight customers opened last are remembered, newest first and each once', () => {
  for (const code of ['1', '2', '3', '4', '5', '6', '7', '8', '9', '4']) rememberVisited(code);
  rememberVisited(undefined);
  expect(visitedCodes()).toEqual(['4', '9', '8', '7', '6', '5', '3', '2']);
});

test('a user who has not opened any customer yet sees none', async () => {
  const requests = answerRequests({});
  expect((await fetchVisitedCustomers()).resource).toEqual([]);
  expect(requests).toEqual([]);
});

test.each([undefined, 'no list', '{}', 'null'])('a stored selection of %s counts as empty', (stored) => {
  if (stored) localStorage.setItem('customersToSchedule', stored);
  expect(planningSelection()).toEqual([]);
});
