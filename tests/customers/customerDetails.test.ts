import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE, useCorvia } from '../support/corvia';

const corvia = useCorvia();

const SHOP = 1001;

async function editDetails(): Promise<Page> {
  const page = await corvia.signIn('demo', { viewport: PHONE });
  await page.goto(`${corvia.url}/customer/${SHOP}`);
  await showDetails(page);
  await page.getByRole('button', { name: "Plus d'actions" }).last().click();
  await page.getByText('Modifier', { exact: true }).click();
  return page;
}

const showDetails = (page: Page) => page.getByTestId('Client-display-all').click();
const save = (page: Page) => page.getByRole('button', { name: 'Enregistrer' }).click();
const day = (page: Page, name: string) => page.getByText(name, { exact: true }).locator('..');

test('new opening hours and a new e-mail address show at once, on the overview too, and after a reload', async () => {
  const page = await editDetails();
  await page.getByTestId('mon-open-am-time').click();
  await page.getByRole('spinbutton').first().press('ArrowUp');
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByTestId('tue-close-pm-time').click();
  await page.getByRole('button', { name: 'Effacer' }).click();
  await page.getByTestId('email').fill('noel@epicerie.example');
  await save(page);

  await expect.poll(() => day(page, 'lundi').textContent()).toBe('lundi09:30-12:3014:00-19:00');
  expect(await day(page, 'mardi').textContent()).toBe('mardi08:30-12:3014:00-');
  await page.getByRole('button', { name: 'Retour' }).last().click();
  await page.getByRole('link', { name: 'noel@epicerie.example' }).waitFor();
  await page.reload();
  await showDetails(page);
  await expect.poll(() => day(page, 'lundi').textContent()).toContain('09:30');
});

test('a refused change shows the reason and keeps what was typed, even after a look at the notes', async () => {
  const page = await editDetails();
  const note = page.getByTestId('note');
  await note.fill('Sonner deux fois.');
  corvia.office.fail(`POST /v1.1/customer/${SHOP}`, { status: 409, times: 1 });
  await save(page);
  await page.getByText('Erreur 409').waitFor();
  await page.getByTestId('drawer-item-16').click();
  await page.getByText('Liste des notes').waitFor();
  await page.getByRole('button', { name: 'Retour' }).last().click();
  await showDetails(page);
  expect(await note.inputValue()).toBe('Sonner deux fois.');

  await save(page);
  await note.waitFor({ state: 'detached' });
  await page.getByText('Sonner deux fois.').waitFor();
  expect(corvia.office.records.find('customer', SHOP)?.note).toBe('Sonner deux fois.');
});
