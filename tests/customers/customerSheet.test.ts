import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE, useCorvia } from '../support/corvia';
import { button, follow, screenButton, untilScrollingRests } from '../support/gestures';
import { askedFromNow } from '../support/office';

const corvia = useCorvia();

const shows = (page: Page, name: string) =>
  page.getByTestId('customer-title').filter({ hasText: name }).first().waitFor();

const annecy = "L'Épicerie Noël & Fils";
const lyon = 'Halles Bellerive Lyon Part-Dieu';

async function openSheet(cmrUid: number, name: string, options = {}): Promise<Page> {
  const page = await corvia.signIn('demo', options);
  await follow(page, `/customer/${cmrUid}`);
  await shows(page, name);
  return page;
}

const openList = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Fiche client' }).getByRole('button', { name, exact: true }).click();

test('going back over two shops and a contact restores each screen as it was left', async () => {
  const page = await openSheet(1001, annecy);
  await openList(page, 'Notes');
  await page.getByRole('button', { name: 'Notes des visites' }).click();

  await follow(page, '/contact/1,1001');
  await page.getByText(lyon).click();
  await shows(page, lyon);
  await openList(page, 'Contacts');
  await page.getByText('Liste des contacts').waitFor();
  const askedSince = await askedFromNow(corvia, page);

  await page.goBack();
  await page.getByText(annecy).waitFor();
  await page.getByText(lyon).waitFor();
  await page.goBack();
  await shows(page, 'Liste des notes');
  await page.getByText(annecy).first().waitFor();
  await page.getByRole('button', { name: 'Notes des visites', pressed: true }).waitFor();
  const lists = (await askedSince()).filter(({ path }) => /note|customer-interaction/.test(path));
  expect(lists).toEqual([]);
});

test('the overview is restored where it was scrolled to, although its lists render one after the other', async () => {
  const page = await openSheet(1001, annecy, { viewport: PHONE });
  const main = page.locator('main');
  const scrolledTo = () => main.evaluate((element) => element.scrollTop);
  await main.hover();
  await page.mouse.wheel(0, 5000);
  await expect.poll(scrolledTo).toBeGreaterThan(2000);
  await untilScrollingRests(page);
  const left = await scrolledTo();

  await follow(page, '/contact/1,1001');
  await page.getByText(lyon).waitFor();
  await page.goBack();
  await expect.poll(scrolledTo).toBe(left);
});

test('a note is written, corrected and deleted, and the overview follows', async () => {
  const page = await openSheet(1001, annecy);
  await page.getByRole('button', { name: 'Ajouter une note' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel('Sujet').fill('Clé du rayon');
  await dialog.getByLabel('Note', { exact: true }).fill('Chez le boulanger\nd’en face');
  await dialog.getByRole('button', { name: 'Créer' }).click();
  await dialog.waitFor({ state: 'detached' });

  await page.getByText('Clé du rayon').click();
  await dialog.getByRole('button', { name: 'Modifier' }).click();
  await dialog.getByLabel('Sujet').fill('Clé de la réserve');
  await dialog.getByRole('button', { name: 'Enregistrer' }).click();
  await dialog.waitFor({ state: 'detached' });
  await openList(page, 'Notes');
  await page.getByText('Clé de la réserve').click();
  await dialog.getByRole('button', { name: 'Supprimer' }).click();
  await page
    .getByRole('dialog', { name: /Supprimer cette note/ })
    .getByRole('button', { name: 'Supprimer' })
    .click();
  await page.getByText('Note supprimée').waitFor();
  await page.getByRole('button', { name: 'Retour' }).click();
  await page.getByRole('button', { name: 'Ajouter une note' }).waitFor();
  expect(await page.getByText('Clé de la réserve').count()).toBe(0);
  expect(corvia.office.records.all('note').some((note) => note.subject === 'Clé de la réserve')).toBe(false);
});

test('when the visits cannot be read, the notes still show, and another try brings the visits', async () => {
  corvia.office.fail(/GET \/v1.1\/customer-interaction.*cmr-uid=1002/, { status: 500, times: 1 });
  const page = await openSheet(1002, lyon, { viewport: PHONE });
  await page
    .getByText(/^Note du/)
    .first()
    .waitFor();
  expect(await page.getByText(/^Visite du/).count()).toBe(0);
  // Visits and their reports fail with the same request, but each section has a retry button of its own.
  await page.getByRole('button', { name: 'Réessayer' }).first().click();
  await page.getByTestId('next-visit').waitFor();
  await page.getByRole('button', { name: 'Réessayer' }).click();
  await page
    .getByText(/^Visite du/)
    .first()
    .waitFor();
  expect(await page.getByRole('button', { name: 'Réessayer' }).count()).toBe(0);
});

test('a customer who cannot be read does not hold up the lists that are out of sight', async () => {
  corvia.office.fail(/GET \/v1.1\/customer\/1001\?/, { status: 404 });
  const page = await corvia.signIn();
  await follow(page, '/customer/1001');
  await page.getByText("Impossible d'ouvrir la fiche client").first().waitFor();
  await page.locator('a[href^="/invoice"]').first().waitFor();

  // Pages that need the customer lead back to the overview, where he can be read again, and leave no placeholder.
  for (const name of ['Relevés', 'Médias', 'Questionnaires']) {
    await button(page, name).click();
    await screenButton(page, 'Réessayer').waitFor();
    expect(await page.locator('.MuiSkeleton-root').count()).toBe(0);
  }
});

test('without any rights, nothing can be added or changed', async () => {
  const page = await openSheet(1004, 'Comptoir des Écrins');
  for (const name of ['Ajouter une note', 'Ajouter un contact', 'Créer un planogramme']) {
    expect(await page.getByRole('button', { name }).isDisabled()).toBe(true);
  }
  await page.getByRole('button', { name: 'Afficher tout: Client' }).click();
  await page.getByText('Identification').waitFor();
  await page.getByRole('button', { name: "Plus d'actions" }).click();
  await page.getByRole('menuitem', { name: 'Ajouter à une liste' }).waitFor();
  expect(await page.getByRole('menuitem', { name: 'Modifier' }).count()).toBe(0);
});
