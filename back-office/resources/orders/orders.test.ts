import { expect, test } from 'vitest';
import { toList } from '../../lists';
import type { Fields } from '../../records';
import { startTestClient } from '../../testClient';

const client = startTestClient();

async function newOrder(modelUid: number, line: Fields, deliveryDate = '2031-03-04') {
  Object.assign(client.office.records.find('product', 'BV10000') ?? {}, { price: 2.5 });
  const made = await client.ask('order', { 'orfmd-uid': modelUid, 'cmr-uid': '1003', 'delivery-date': '2031-03-03' });
  const lines = { '@rel': 'order-line', 'orfln-id': 4, 'prdcs-code': 'BV10000C', 'total-ht-price': 1, ...line };
  const subOrder = { '@rel': 'sub-order', 'orf-id': null, 'delivery-date': deliveryDate, resource: lines };
  return { path: `order/${made.resource['id-resource']}`, order: { ...made.resource, resource: [subOrder, null] } };
}

const related = (order: Fields, rel: string) => toList(order.resource).filter((child) => child['@rel'] === rel);

test.each([
  [1, { 'ordered-qty': 60, 'discount3-percent': 4 }, { price: 150, 'total-ht-price': 129.6, 'free-qty': 5 }],
  [1, { 'ordered-qty': 23 }, { 'total-ht-price': 57.5, 'free-qty': 1, 'delivered-qty': null }],
  [2, { 'ordered-qty': 24 }, { 'total-ht-price': 55.29, 'free-qty': 2, 'free2-qty': 1 }],
  [3, { 'returned-qty': 60 }, { 'total-ht-price': 150, 'free-qty': 0 }],
])('model %i prices %j as %j, and stores nothing', async (modelUid, line, amounts) => {
  const { path, order } = await newOrder(modelUid, line);
  const { resource: priced } = await client.ask(`${path}/compute-price`, order);
  expect(related(priced, 'order-line')).toMatchObject([{ 'orfln-id': 4, ...amounts }]);
  expect(related(priced, 'sub-order')).toMatchObject([{ 'orf-id': null, price: amounts['total-ht-price'] }]);
  expect((await client.ask(path)).resource.price).toBe(0);
});

test('a save asks one prompt after the other, and not again about what is stored', async () => {
  const line = { 'ordered-qty': 6, 'discount3-percent': 30, 'free3-qty': 1 };
  const { path, order } = await newOrder(1, line, '2031-03-09');
  const promptAfter = async (answers: string) =>
    (await client.ask(`${path}?validate-server=${answers}`, order)).resource.id;
  expect([await promptAfter(''), await promptAfter('101-No'), await promptAfter('102-Ok;101-No')]).toEqual([
    101, 102, 103,
  ]);

  const { resource: saved } = await client.ask(`${path}?validate-server=103-Ok;101-No;102-Ok`, order);
  expect(saved).toMatchObject({ price: 12, 'info-n2': 15 });
  expect(related(saved, 'sub-order')).toMatchObject([{ 'orf-id': 2 }]);
  expect((await client.ask(path, saved)).status).toBe(200);
});

test('a small order is validated only after a yes, and takes no change afterwards', async () => {
  const { path, order } = await newOrder(1, { 'ordered-qty': 6 });
  await client.ask(path, order);
  expect((await client.ask(`${path}/validate`, {})).resource).toMatchObject({ id: 201, type: 'Question' });
  expect((await client.ask(`${path}/validate?validate-server=201-No`, {})).resource.status).toBe(0);
  const { resource: validated } = await client.ask(`${path}/validate?validate-server=201-Yes`, {});
  expect(validated).toMatchObject({ status: 1, '@can-modify': false, 'final-code': expect.stringMatching(/^CDE-/) });
  expect([(await client.ask(path, order)).status, (await client.ask(`${path}/delete`, {})).status]).toEqual([403, 403]);
});
