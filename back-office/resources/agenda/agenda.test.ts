/*
 * Checks how visits and tasks of the agenda are saved, refused and found, with requests through
 * one client that the tests share. Several cases name sample records by their id, such as
 * "1,8014", and so depend on the sample data.
 */
import { expect, test } from 'vitest';
import { weekDay } from '../../sample/days';
import { listed, startTestClient } from '../../testClient';

const client = startTestClient();

/**
 * All values are texts and the times lack their zeros, so that the answer shows the conversion:
 * "9:5" comes back as "09:05:00".
 */
const visit = {
  'cll-status': '0',
  'slf-uid': '1',
  'usr-uid': '101',
  'cll-type': '0',
  'cmr-uid': '1001',
  'cll-date': '2031-03-03',
  'cll-start-time': '9:5',
  'cll-end-time': '10:0',
};

test('a visit is kept in the server’s own forms, without what a calendar added', async () => {
  const { resource } = await client.ask('customer-interaction/', { ...visit, title: 'Halles', resource: { zip: '1' } });
  expect(resource).toMatchObject({
    'cll-status': 0,
    'cll-type': 0,
    'cll-status-text': 'Prévu',
    'cll-start-time': '09:05:00',
    'cll-end-time': '10:00:00',
    'usr-first-name': 'Camille',
    resource: { 'cmr-uid': 1001, zip: '74000' },
  });
  expect(resource).not.toHaveProperty('title');

  const path = `customer-interaction/${resource['id-resource']}`;
  const done = await client.ask(path, { ...resource, 'cll-status': 2 });
  expect(done.resource).toMatchObject({ '@can-modify': false, '@can-delete': true });
  // Status 2 has locked the visit against changes, so even its own earlier state is refused.
  expect((await client.ask(path, resource)).status).toBe(409);
});

// The first case ends exactly when it starts, so equal times are refused too. The last one sends
// only `end-date`, which is checked against the start that the task already has.
test.each([
  ['an end that is not after the start', 'customer-interaction/', { ...visit, 'cll-end-time': '9:5' }, 400],
  ['an unknown customer', 'customer-interaction/', { ...visit, 'cmr-uid': '7' }, 400],
  ['a customer who may not be visited', 'customer-interaction/', { ...visit, 'cmr-uid': '1004' }, 409],
  ['a status that goes backwards', 'customer-interaction/1,8014', { 'cll-status': 0 }, 409],
  ['the deletion of a locked visit', 'customer-interaction/1,9013/delete', {}, 409],
  ['a change of a locked task', 'task/1,504', { note: 'Non' }, 409],
  ['a task that ends the day before', 'task/1,501', { 'end-date': '2001-01-01' }, 400],
])('%s is refused', async (_case, path, sent, status) => {
  expect((await client.ask(path, sent)).status).toBe(status);
});

test('a day finds the tasks that run through it, and those without a last day', async () => {
  // Both bounds include the day itself. A task without `end-date` is tested by its `date` instead,
  // so it is found on that one day.
  const numbers = async (day: string) =>
    listed(await client.ask(`task?date%3C=${day}&end-date%3E=${day}&usr-uid=Me`)).map((task) => task['app-uid']);
  expect(await numbers(weekDay(10))).toEqual([502]);
  expect(await numbers(weekDay(1))).toEqual([505]);
});
