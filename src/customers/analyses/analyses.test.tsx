/*
 * Tests the calculations behind the analyses and the menu of a customer's row. Most tests call
 * plain functions with small records: sorting, coverage, next visits, monthly sales and the
 * configuration of the chart. The last one renders the menu and answers its requests itself, to
 * follow a failed read and its repetition.
 */
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { describe, expect, test } from 'vitest';
import { answerRequests, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { CustomerActionsMenu } from '../directory/list/CustomerActionsMenu';
import { type TurnoverMonth, visitCoverageRate, withNextVisit } from './analysisRecords';
import { newestYear, salesOfMonth } from './sales/monthlySales';
import { type RowSort, type SortableColumn, sortAfterClick, sortedPlaces } from './table/rowSort';
import { turnoverChartConfig } from './turnoverChartConfig';

describe('clicks on the headers', () => {
  // The gaps are deliberate test cases, as are "lyon" and "Lyon", which count as equal and so keep
  // their order.
  const rows = [
    { city: 'lyon', amount: 5, rate: -3, day: '15/01/2026' },
    { amount: -2, day: '' },
    { city: 'Évian', rate: 10, day: '01/02/2025' },
    { city: 'Lyon', amount: 1, rate: 2 },
  ];
  type Row = (typeof rows)[number];
  const kinds = { city: 'text', amount: 'amount', rate: 'rate', day: 'date' } as const;

  // The expected numbers are places in `rows`. A missing city sorts first and a missing day last,
  // both reversed by a second click; a missing amount counts as 0, between -2 and 1. A click on
  // another column adds it behind the first: after amount and city, the amount still decides. A
  // third click on a column clears the whole sort, as the row with three clicks on city shows by
  // returning to 0, 1, 2, 3.
  test.each<[(keyof Row)[], number[]]>([
    [['city'], [1, 2, 0, 3]],
    [
      ['city', 'city'],
      [0, 3, 2, 1],
    ],
    [
      ['amount', 'city', 'city', 'city'],
      [0, 1, 2, 3],
    ],
    [['amount'], [1, 2, 3, 0]],
    [
      ['amount', 'amount', 'rate'],
      [0, 3, 2, 1],
    ],
    [
      ['amount', 'city'],
      [1, 2, 3, 0],
    ],
    [['day'], [2, 0, 1, 3]],
    [
      ['day', 'day'],
      [1, 3, 0, 2],
    ],
  ])('%j give the order %j', (clicks, places) => {
    // Replays the clicks one after the other, starting from no sort at all.
    const columns = clicks.map((field): SortableColumn<Row> => ({ field, kind: kinds[field] }));
    expect(sortedPlaces(rows, columns.reduce<RowSort<Row>>(sortAfterClick, []))).toEqual(places);
  });
});

test('the coverage counts the customers who have a last visit', () => {
  const visited = { 'last-call': '15/01/2026' };
  // Three of four customers have a last visit; the empty text does not count.
  expect(visitCoverageRate({ 'call-by-customer': [visited, { 'last-call': '' }, visited, visited] })).toEqual([75, 3]);
  // Without customers the rate must be 0, not the NaN of a division by zero.
  expect(visitCoverageRate({ 'call-by-customer': [] })).toEqual([0, 0]);
});

// The years 2999 and 2001 put the planned day clearly after or before today, because
// `withNextVisit` compares it with the current date.
test.each([
  ['', '2999-03-14', '14/03/2999'],
  ['01/04/2999', '2999-03-14', '14/03/2999'],
  ['20/02/2999', '2999-03-14', '20/02/2999'],
  ['', '2001-03-14', ''],
])('when the next visit is "%s", planning one on %s shows "%s"', (before, day, after) => {
  // Customer 8 has no part in the visit and must keep his next visit.
  const rows = [7, 8].map((cmrUid) => ({ 'cmr-uid': cmrUid, 'next-call': before }));
  expect(withNextVisit(rows, { 'cmr-uid': 7, 'cll-date': day }).map((row) => row['next-call'])).toEqual([
    after,
    before,
  ]);
});

test('sales are shown for the newest year with any, and equal sums have no difference', () => {
  // In floating point, 0.1 + 0.2 is not exactly 0.3, so a plain subtraction would leave a tiny
  // difference between the two years.
  const givenUp = { 2025: { 1: 0.3 } };
  const newOnes = [{ 2026: { 1: 0.1, 2: 40 } }, { 2026: { 1: 0.2 } }];
  expect(newestYear({ Biscuits: { givenUp }, Chocolats: { bars: { 2026: { 1: 5 } } } })).toBe(2026);
  expect(salesOfMonth([givenUp, ...newOnes], 2026, 1)).toEqual({ amount: 0.3, difference: 0 });
  // February has no sales in 2025, so the whole 40 is the difference.
  expect(salesOfMonth(newOnes, 2026, 2)).toEqual({ amount: 40, difference: 40 });
});

/**
 * Passes in what `TurnoverChart` reads from the page's styles, so the configuration can be checked
 * without a canvas.
 */
const look = { text: '#000000', columns: '#000000', line: '#000000', font: { family: 'serif', size: 14 } };
const chartOf = (evolutions: TurnoverMonth['evol-month'][]) =>
  turnoverChartConfig(
    evolutions.map((evolution, index) => ({ month: String(index + 1), 'evol-month': evolution })),
    look,
  );

test('the chart shows 0 and numbers sent as text, and without any evolution neither line nor right axis', () => {
  // The third dataset holds the evolutions. An empty one becomes null, a gap in the line, while a
  // real 0 must stay a point.
  const drawn = chartOf(['12.5', '', 0]);
  expect(drawn.data.labels).toEqual(['janvier', 'février', 'mars']);
  expect(drawn.data.datasets[2]?.data).toEqual([12.5, null, 0]);

  const plain = chartOf([undefined, '']);
  expect(plain.data.datasets).toHaveLength(2);
  expect(plain.options?.scales).not.toHaveProperty('evolution');
});

// The ends are whole numbers whose distance divides by five: -1.2 and 0.3 give -2 to 3 in steps of
// 1, and 12.5 and 0 give 0 to 15 in steps of 3. A single value still needs a range, so 4 gives 4
// to 9.
test.each([
  [[12.5, 0], 0, 15],
  [[-1.2, 0.3], -2, 3],
  [[4], 4, 9],
  [[-5, -5], -5, 0],
])('the evolutions %j give an axis from %d to %d, in five whole steps', (evolutions, min, max) => {
  expect(chartOf(evolutions).options?.scales?.evolution).toMatchObject({ min, max });
});

test("a row's menu waits for its customer, says when he cannot be read, and tries again", async () => {
  // Each request takes the next answer: first a refusal, then the customer.
  const answers = [refusal(404), record({ 'cmr-uid': 7, email: 'shop@maker.example' })];
  const requests = answerRequests({ 'customer/7': () => answers.shift() ?? refusal(404) });
  renderInApp(<CustomerActionsMenu customer={{ 'cmr-uid': 7, name: 'Chez Zoé' }} isSketch />);
  const waiting = () => screen.getAllByRole('menuitem').filter((entry) => entry.getAttribute('aria-disabled'));
  // Rendering the row alone must not read the customer; only opening the menu does.
  expect(requests).toEqual([]);

  await userEvent.click(screen.getByRole('button', { name: /Chez Zoé/ }));
  const retry = await screen.findByRole('menuitem', { name: 'Lecture impossible. Réessayer' });
  // After the failure, the three entries that need the customer stay disabled beside the one for
  // trying again.
  expect(waiting()).toHaveLength(3);

  await userEvent.click(retry);
  // Polls, because the second answer arrives some time after the click.
  await expect.poll(waiting).toEqual([]);
});
