/*
 * Checks over HTTP how many messages each filter finds, that lists leave out texts and
 * attachments, and that a user cannot change or delete what belongs to others.
 */
import { expect, test } from 'vitest';
import { listed, startTestClient } from '../../testClient';

const client = startTestClient();

test.each([
  ['info-n1<>1&usr-rcvd-uid=101', '17'],
  ['info-n1<>1&usr-rcvd-uid=101&receiver-status=0', '3'],
  ['info-n1<>1&usr-sent-uid=101', '9'],
  ['info-n1=1&usr-rcvd-uid=101', '4'],
  ['info-n1=1&usr-rcvd-uid=102', '12'],
  ['info-n1=1', '26'],
  ['usr-rcvd-uid=118', '0'],
])('messages with %s are %s, without their texts', async (query, total) => {
  const answer = await client.ask(`message?status<=1&${query}`);
  expect(answer.total).toBe(total);
  expect(listed(answer).filter((message) => message.text || message['attachment-data'])).toEqual([]);
});

test("a receiver changes only his own entry, and other people's mails stay closed", async () => {
  const receivers = (status: number) => ['101', '102'].map((uid) => ({ 'usr-uid': uid, status }));
  // Sends a new subject and status 3 for both receivers. Only the entry of the signed-in user 101
  // takes it; the subject and the entry of 102 stay.
  const stored = await client.ask('message/1,9003', { subject: 'Autre', 'receiver-data': receivers(3) });
  expect(stored.resource).toMatchObject({ subject: 'Nouveau tarif', 'receiver-data': [{ status: 3 }, { status: 0 }] });
  expect((await client.ask('message/1,9003/delete', {})).status).toBe(403);
  expect((await client.ask('message', { subject: 'À personne' })).status).toBe(400);
  expect((await fetch(`${client.url}/v1.1/message/1,9003/attachment/1/content?access-token=none`)).status).toBe(401);
  // Comes last because the client goes on as this other user, to whom a closed mail looks like one
  // that does not exist.
  await client.signIn('rayons');
  expect((await client.ask('message/1,9004')).status).toBe(404);
});
