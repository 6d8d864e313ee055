/*
 * Checks, through one client shared by both tests, that product lists show their products only
 * when read singly and that an invoice's totals agree with its lines.
 */
import { expect, test } from 'vitest';
import { toList } from '../../lists';
import { listed, startTestClient } from '../../testClient';

const client = startTestClient();

test('a user sees only his own product lists, and one posted without products is empty', async () => {
  const lists = listed(await client.ask('product-bag?private=true'));
  expect(lists).toHaveLength(12);
  expect(lists.filter((list) => list.resource)).toEqual([]);

  const path = `product-bag/${lists[0]?.['id-resource']}`;
  // Read before the post below, which leaves the same list without products.
  expect((await client.ask(path)).resource.resource).toHaveLength(9);
  expect((await client.ask(path, lists[0])).resource.resource).toBeUndefined();
  expect((await client.ask('product-bag', { note: 'Sans nom' })).status).toBe(400);
});

test('the amounts of an invoice are the sums of its lines', async () => {
  const { resource: invoice } = await client.ask('invoice/FA-0101');
  const lines = toList(invoice.resource).filter((related) => related['@rel'] === 'inv-line');
  for (const amount of ['price', 'ttc-price']) {
    // Summing decimals leaves tiny rounding errors, so the comparison accepts a difference below
    // 0.005.
    expect(invoice[amount]).toBeCloseTo(lines.reduce((sum, line) => sum + Number(line[amount]), 0));
  }
});
