/*
 * Asks the three analyses for their figures and checks them against each other instead of against
 * fixed amounts, so the sample may change as long as it agrees with itself. The visit test also
 * writes to the records behind the client.
 */
import { expect, test } from 'vitest';
import { toList } from '../../lists';
import { day } from '../../sample/days';
import { startTestClient } from '../../testClient';

const client = startTestClient();

const analysis = async (name: string) => (await client.ask(`Proto.Corvia.${name}`)).json;
const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + Number(amount), 0);

test("a customer's sales, his turnover and the sector's months agree", async () => {
  const turnover = await analysis('AnalyseCommande');
  const rows = toList(turnover['ca-by-customer']);
  const months = toList(toList(turnover['ca-total-by-month'])[0]?.['data-by-month']);
  // Peels off the categories, then the subcategories, which leaves objects of years holding
  // months.
  const subCategories = toList(Object.values(await analysis('CommandeClient?cmr-uid=1001'))).flatMap(Object.values);
  const sold = subCategories.flatMap((years) => Object.values(years[new Date().getFullYear()] ?? {}));

  // `ca-year-n` stops at the current month while the other sums take the whole year, so they agree
  // only if the sample has no later sales. Sums of fractions need the approximate comparison.
  expect(rows.find((row) => row['cmr-uid'] === 1001)?.['ca-year-n']).toBeCloseTo(sum(sold));
  expect(sum(rows.map((row) => row['ca-year-n']))).toBeCloseTo(sum(months.map((one) => one['ca-month-current-year'])));
  expect(await analysis('CommandeClient?cmr-uid=1003')).toEqual({});
});

test('a late customer is no longer to be visited once a visit is planned', async () => {
  const before = await analysis('CouvertureVisite');
  const cmrUid = toList(before['call-by-customer']).find((row) => row['is-late'] && !row['next-call'])?.['cmr-uid'];
  // Status 0 and a day still to come make this a planned visit, which takes one late customer off
  // the count.
  client.office.records.add('customer-interaction', { 'cmr-uid': cmrUid, 'cll-status': 0, 'cll-date': day(3) });

  const after = await analysis('CouvertureVisite');
  expect(after['nb-customer-to-be-visited']).toBe(Number(before['nb-customer-to-be-visited']) - 1);
});

test('a user without a shelf has no sector', async () => {
  await client.signIn('sansrayon');
  expect(await analysis('CouvertureVisite')).toEqual({ 'call-by-customer': [], 'nb-customer-to-be-visited': 0 });
});
