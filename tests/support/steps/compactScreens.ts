import type { Page } from 'playwright-core';
import type { Records } from '../../../back-office/records';
import { day } from '../../../back-office/sample/days';
import { button, tap } from '../gestures';

export const BY_THUMB = { viewport: { width: 390, height: 844 }, hasTouch: true };

/** Adds copies of a delivered order, from today back over some ten months. */
export function addOrders(records: Records, cmrUid: number, count: number): void {
  const model = records.find('order', '1,5011');
  for (let age = count - 1; age >= 0; age--) {
    const date = day(-Math.floor((300 * age) / count));
    records.add('order', { ...model, 'orf-uid': 20_000 - age, 'cmr-uid': cmrUid, 'final-code': `LOT-${age}`, date });
  }
}

export const section = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

export const dial = (page: Page) => page.getByTestId('creation-speed-dial');

export const dialEntries = (page: Page) => page.getByRole('group', { name: 'Créer' }).getByRole('button');

export async function create(page: Page, entry: string): Promise<void> {
  await dial(page).tap();
  await dialEntries(page).filter({ hasText: entry }).tap();
}

export const showAll = (page: Page, name: string) => tap(page, `Afficher tout: ${name}`);

export async function chooseOnChip(page: Page, chip: string, choice: string): Promise<void> {
  await tap(page, chip);
  const entry = page.getByRole('menuitemradio', { name: choice });
  await entry.waitFor();
  // Waits for the sheet's animation: it may seem to stand still before it grows, and the tap would hit another entry.
  await page
    .getByRole('dialog')
    .filter({ has: entry })
    .evaluate((sheet) => Promise.allSettled(sheet.getAnimations().map(({ finished }) => finished)));
  await entry.tap();
  await entry.waitFor({ state: 'hidden' });
  await button(page, new RegExp(choice)).waitFor();
}

export async function scrollDown(page: Page, pixels: number): Promise<void> {
  // A sheet that is still closing would take the wheel.
  await page.locator('main').hover();
  await page.mouse.wheel(0, pixels);
}
