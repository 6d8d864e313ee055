/*
 * Measures how long the main thread works for each step of a finger scrolling a long order list,
 * next to a bare page with equally many plain rows. The orders are put into the office's records
 * before the page opens, then the page is led through sign-in, the customer and the wider period
 * until the list holds them. Both pages share one context and go through the same scroll, so their
 * figures can be compared.
 */
import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { addOrders, BY_THUMB, chooseOnChip, showAll } from '../../tests/support/steps/compactScreens';
import { type Figure, ONE_FRAME } from '../figures';
import { measureScrollSteps } from '../meters/fingerScroll';
import { meterMainThread, percentile } from '../meters/mainThread';
import { signIn } from '../signIn';

const ORDERS = 1000;
/** Long enough for the browser to draw what a step changed. */
const REST_MS = 60;

const scroll = async (page: Page) => measureScrollSteps(page, await meterMainThread(page, REST_MS));

/** Scrolls the compact page of 1,000 orders. */
export async function measureCompactOrders(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  const context = await browser.newContext({ ...BY_THUMB, locale: 'fr-FR' });
  // A missing record falls back to a throwaway object, so this step then changes nothing instead
  // of throwing.
  Object.assign(office.records.find('variables', 'client.name') ?? {}, { value: 'NORVANE' });
  addOrders(office.records, 1020, ORDERS);
  const page = await context.newPage();
  await page.goto(url);
  await signIn(page);
  await page.goto(`${url}/customer/1020`);
  await showAll(page, 'Commandes');
  await chooseOnChip(page, 'Dernières activités', '12 derniers mois');
  const steps = await scroll(page);
  // If the first order still shows, the finger has not moved the list.
  await page.getByTestId('order-list-page').getByText('LOT-0', { exact: true }).waitFor({ state: 'detached' });

  const barePage = await context.newPage();
  // 1,000 rows of 120 px make a page 120,000 px tall, with no script of its own.
  await barePage.setContent('<div style="height:120px">Commande</div>'.repeat(ORDERS));
  const bare = await scroll(barePage);
  return [0.5, 0.95].map((part) => ({
    name: `Compact page of 1,000 orders: a scroll step, ${part === 0.5 ? 'median' : '95th percentile'}`,
    unit: 'ms',
    value: percentile(part, steps),
    bareMinimum: percentile(part, bare),
    aim: part === 0.95 ? ONE_FRAME : undefined,
  }));
}
