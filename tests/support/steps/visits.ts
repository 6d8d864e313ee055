import type { BrowserContextOptions, Page } from 'playwright-core';
import type { ServerRecord } from '../../../back-office/records';
import type { Corvia } from '../corvia';
import { follow } from '../gestures';

export const heldVisit = (corvia: Corvia, id: string) => corvia.office.records.find('customer-interaction', id);

/** Copies a visit for a test that changes it, because records outlast a test. Returns the copy's id. */
export function copyOfVisit(corvia: Corvia, id: string, changes: object = {}): string {
  const { '@href': _href, 'id-resource': _id, 'cll-uid': _uid, ...visit } = heldVisit(corvia, id) as ServerRecord;
  return String(corvia.office.records.add('customer-interaction', { ...visit, ...changes })['id-resource']);
}

/** Opens a visit, and ends once its customer is known, and with him every right. */
export async function showVisit(page: Page, id: string): Promise<void> {
  await follow(page, `/customer-interaction/${id}`);
  await customerLink(page).waitFor();
}

export async function openVisit(corvia: Corvia, id: string, options?: BrowserContextOptions): Promise<Page> {
  const page = await corvia.signIn('demo', options);
  await showVisit(page, id);
  return page;
}

export const customerLink = (page: Page) => page.getByTestId('visit-info').locator('a[href^="/customer/"]');

export async function chooseInVisitMenu(page: Page, entry: string): Promise<void> {
  await page.getByTestId('visit-menu').click();
  await page.getByRole('menuitem', { name: entry }).click();
}
