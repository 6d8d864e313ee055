import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { day } from '../back-office/sample/days';
import { accessibilityFaults } from './support/accessibility';
import { useCorvia } from './support/corvia';
import { follow } from './support/gestures';
import { copyOfVisit, showVisit } from './support/steps/visits';

const corvia = useCorvia();

const UPRIGHT_TABLET = { width: 800, height: 1280 };

async function openCustomers(): Promise<Page> {
  const page = await corvia.signIn(undefined, { viewport: UPRIGHT_TABLET });
  await page.getByRole('link', { name: 'Clients', exact: true }).press('Enter');
  await page
    .getByRole('button', { name: /^Plus d'actions/ })
    .first()
    .waitFor();
  return page;
}

const holdsFocus = (place: Locator) => place.evaluate((element) => element.contains(document.activeElement));
const style = (element: Locator, name: string) =>
  element.evaluate((shown, property) => getComputedStyle(shown).getPropertyValue(property), name);

test('the keyboard focus starts in the new screen, one step from the menu, is visible, and stays in a sheet', async () => {
  const page = await openCustomers();
  expect(await holdsFocus(page.getByRole('main', { name: 'Clients' }))).toBe(true);
  await page.keyboard.press('Shift+Tab');
  expect(await holdsFocus(page.getByRole('navigation').first())).toBe(true);

  const chip = page.getByRole('button', { name: 'Nom (A à Z)' });
  await chip.focus();
  expect(await style(chip, 'outline-style')).toBe('solid');
  await chip.press('Enter');
  const sheet = page.getByRole('dialog', { name: 'Trier par' });
  await expect.poll(() => holdsFocus(sheet.getByRole('menu'))).toBe(true);
  await page.keyboard.press('Tab');
  await expect.poll(() => holdsFocus(sheet.getByRole('button', { name: 'Fermer' }))).toBe(true);
});

test('after the sign-in and between the steps of an order the keyboard goes on where the user is', async () => {
  const page = await corvia.signIn();
  const main = page.getByRole('main');
  await expect.poll(() => holdsFocus(main)).toBe(true);
  await follow(page, '/order/1,5002');
  await page.getByRole('button', { name: 'Ajouter produits' }).press('Enter');
  await page.getByRole('button', { name: /^Panier/ }).waitFor();
  await expect.poll(() => holdsFocus(main)).toBe(true);
});

/** Gives a function that returns what a screen reader has said last, other than on a move of the focus. */
async function listen(page: Page): Promise<() => Promise<string | null>> {
  const said = await page.evaluateHandle(() => {
    const last: { text: string | null } = { text: '' };
    const observer = new MutationObserver((changes) => {
      for (const { target } of changes) {
        const element = target instanceof Element ? target : target.parentElement;
        if (element?.closest('[aria-live=polite]')) last.text = target.textContent;
      }
    });
    observer.observe(document.body, { childList: true, characterData: true, subtree: true });
    return last;
  });
  return () => said.evaluate(({ text }) => text);
}

test("a screen reader says an order's new quantities, rounded ones too, and that a visit has started", async () => {
  const page = await corvia.openAt('/order/1,5002');
  const quantity = page.getByRole('group', { name: /^Quantité/ }).first();
  await quantity.waitFor();
  const newQuantity = await listen(page);
  await quantity.getByRole('button', { name: 'Augmenter' }).click();
  await expect.poll(newQuantity).toBe('40');
  await quantity.getByRole('button', { name: '40' }).click();
  await page.keyboard.type('17');
  await page.keyboard.press('Tab');
  await expect.poll(newQuantity).toBe('16');

  await showVisit(page, copyOfVisit(corvia, '1,8015', { 'usr-uid': 101, 'cmr-uid': 1001, 'cll-date': day(40) }));
  const newStatus = await listen(page);
  await page.getByRole('button', { name: 'Visiter le client' }).click();
  await expect.poll(newStatus).toBe('En cours');
});

test('menus, sheets and the table of scores are sound for a screen reader', async () => {
  const page = await openCustomers();
  for (const name of ['Nom (A à Z)', 'Mes Listes', "Plus d'actions"]) {
    await page.getByRole('button', { name }).first().click();
    await page.getByRole('menu').waitFor();
    expect(await accessibilityFaults(page), name).toEqual([]);
    await page.keyboard.press('Escape');
    await page.getByRole('menu').waitFor({ state: 'hidden' });
  }
  await page.getByRole('tab', { name: /perfect/i }).click();
  await page.getByRole('row').getByRole('link').first().waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await page.getByRole('row').getByRole('link').first().press('Enter');
  await page.getByTestId('drawer-item-16').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await follow(page, '/agenda');
  await page.getByRole('button', { name: 'Camille Delorme' }).first().click();
  await page.getByRole('menuitemradio').first().waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
});

test('a finger that just misses a chip opens it, and a chosen chip stays readable under the pointer', async () => {
  const page = await openCustomers();
  const box = await page.getByRole('button', { name: 'Mes Listes' }).boundingBox();
  await page.mouse.click((box?.x ?? 0) + 30, (box?.y ?? 0) - 6);
  await page.getByRole('menuitemradio', { name: 'Ouvertures 2027' }).click();
  const chosen = page.getByRole('button', { name: 'Ouvertures 2027' });
  await chosen.hover();
  await chosen.evaluate((chip) => Promise.allSettled(chip.getAnimations().map(({ finished }) => finished)));
  expect(await style(chosen, 'background-color')).toBe('rgb(52, 69, 99)');
});
