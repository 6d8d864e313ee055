import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { toList } from '../../../back-office/lists';
import type { Fields } from '../../../back-office/records';
import type { Corvia } from '../corvia';
import { button } from '../gestures';

export const SHORTBREAD = 'Sablés pur beurre 150 g';

export const backButton = (page: Page) => page.getByTestId('default-back-button');

/** The number input of a case, wherever it shows. */
export const quantityOf = (within: Page | Locator, name: string) =>
  within.getByRole('group', { name: `Quantité : ${name}`, exact: true });

export const plus = (within: Page | Locator, name: string) => quantityOf(within, name).getByRole('button').last();

/** Types a quantity and leaves the field open, as it is while the user types. */
export async function typeQuantity(within: Page | Locator, name: string, quantity: number) {
  await quantityOf(within, name).getByRole('button').nth(1).click();
  await quantityOf(within, name).getByRole('textbox').fill(String(quantity));
}

/** Polls the text of an element, with plain blanks. */
export const says = (element: Locator) => expect.poll(async () => (await element.textContent())?.replace(/\s+/g, ' '));

/** Starts an order from the sheet of a customer. Ends at the products on offer, and returns the order's id. */
export async function startOrder(page: Page, model: string) {
  await button(page, 'Créer une commande').click();
  await page.getByRole('combobox', { name: 'Modèle de commande' }).click();
  await page.getByRole('option', { name: model }).click();
  await button(page.getByRole('dialog'), 'Valider').click();
  // Filtered by "PCB", because the sheet's invoices are articles too.
  await page.getByRole('article').filter({ hasText: 'PCB' }).first().waitFor();
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' });
  return decodeURIComponent(page.url().split('/').at(-1) ?? '');
}

/** The lines of each delivery as the back office holds them. */
export const storedLines = ({ office }: Corvia, idOrder: string): Fields[][] =>
  toList(office.records.find('order', idOrder)?.['sub-order']).map((subOrder) => toList(subOrder.resource));
