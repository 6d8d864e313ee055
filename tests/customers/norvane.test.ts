import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { day } from '../../back-office/sample/days';
import { accessibilityFaults } from '../support/accessibility';
import { useCorvia } from '../support/corvia';
import { chooseOption, follow, screenButton, tap, untilScrollingRests } from '../support/gestures';
import { becomeClient } from '../support/office';
import { untilSettled } from '../support/patience';
import { smallPhoto } from '../support/steps/claims';
import {
  addOrders,
  BY_THUMB,
  chooseOnChip,
  create,
  dial,
  dialEntries,
  scrollDown,
  section,
  showAll,
} from '../support/steps/compactScreens';
import { backButton, plus, SHORTBREAD, storedLines } from '../support/steps/orders';
import { copyOfVisit, heldVisit, showVisit } from '../support/steps/visits';

const corvia = useCorvia();
beforeEach(() => becomeClient(corvia, 'NORVANE'));

const asked = (path: string) => corvia.office.requests.filter((request) => request.path.startsWith(`/v1.1/${path}`));

async function openSheet(cmrUid: number): Promise<Page> {
  const page = await corvia.signIn('demo', BY_THUMB);
  await follow(page, `/customer/${cmrUid}`);
  await page.getByRole('tab', { name: 'Vue 360°' }).waitFor();
  return page;
}

test('a new note and a new claim come first in their sections, and the orders keep their filter', async () => {
  const page = await corvia.signIn('demo', BY_THUMB);
  await page.getByTestId('customers-menu-button').tap();
  const search = page.getByPlaceholder('Rechercher par nom');
  await search.fill('Noël & Fils');
  await page.locator('a[href="/customer/1001"]').tap();
  await section(page, 'Factures').getByText('FA-0101').waitFor();
  expect(await page.getByRole('tab').allInnerTexts()).toEqual(['Vue 360°', 'Contacts']);
  expect(await accessibilityFaults(page)).toEqual([]);
  expect(asked('order').findLast(({ query }) => query.includes('cmr-uid=1001'))?.query).toContain('count=1000');
  await untilSettled(page);
  expect([...asked('planogram'), ...asked('media')]).toEqual([]);

  await dial(page).tap();
  expect(await dialEntries(page).allInnerTexts()).toEqual(['Visite', 'Note', 'Relevé', 'Commande', 'Réclamation']);
  await tap(page, 'Note');
  await page.getByLabel('Sujet').fill('Clé de la réserve');
  await page.getByLabel('Note', { exact: true }).fill('Chez le boulanger');
  await tap(page.getByRole('dialog'), 'Créer');
  await section(page, 'Notes').getByTestId('note-summary').first().getByText('Clé de la réserve').waitFor();

  await create(page, 'Réclamation');
  await chooseOption(page, 'Type', 'Logistique / Transport');
  await page.getByRole('textbox', { name: 'Description' }).fill('Trois colis percés');
  await tap(page, 'Créer');
  await page.waitForURL(/litigation\/1,\d+$/);
  const claimPath = new URL(page.url()).pathname;
  await page.goBack();
  expect(await section(page, 'Réclamations').getByRole('link').first().getAttribute('href')).toBe(claimPath);

  await showAll(page, 'Commandes');
  const orders = page.getByTestId('order-list-page').locator('a[href^="/order/"]');
  await orders.and(page.locator('[href="/order/1,5001"]')).waitFor();
  await chooseOnChip(page, 'Statut', 'Terminées');
  await chooseOnChip(page, 'Dernières activités', '12 derniers mois');
  expect(await orders.and(page.locator('[href="/order/1,5001"]')).count()).toBe(0);
  expect(await accessibilityFaults(page)).toEqual([]);
  const first = await orders.first().getAttribute('href');
  await orders.first().tap();
  await page.getByTestId('order-total').first().waitFor();
  await page.goBack();
  await screenButton(page, 'Terminées').waitFor();
  await screenButton(page, '12 derniers mois').waitFor();
  expect(await orders.first().getAttribute('href')).toBe(first);

  await page.goBack();
  expect(await search.inputValue()).toBe('Noël & Fils');
});

test('without a catalogue, an order offers the product groups of its template', async () => {
  const page = await openSheet(1001);
  await create(page, 'Commande');
  await chooseOption(page, 'Modèle de commande', 'Commande directe');
  await tap(page.getByRole('dialog'), 'Valider');
  await plus(page, SHORTBREAD).tap();
  const id = decodeURIComponent(page.url().split('/').at(-1) ?? '');
  await backButton(page).tap();
  await section(page, 'Commandes').waitFor();
  expect(storedLines(corvia, id)).toMatchObject([[{ 'prdcs-code': 'BV10000C', 'ordered-qty': 6 }]]);
});

test('trainings keep their filter by city, while the 360 view shows all of them and leads to a location', async () => {
  const page = await openSheet(1002);
  const newest = section(page, 'Formations').getByRole('link');
  await newest.first().waitFor();
  const unfiltered = await newest.allInnerTexts();

  await showAll(page, 'Formations');
  await tap(page, 'Filtrer');
  await chooseOption(page, 'Ville', 'Rhône & Saône');
  const answered = page.waitForResponse(/norvane-formation.*lieu=Rh/);
  await page.getByRole('dialog').locator('button[type=submit]').tap();
  await answered;
  const found = page.locator('a[href^="/formation/"]:not([inert] *)');
  await found.first().waitFor();
  const names = await found.allInnerTexts();
  expect(names.slice(0, 2)).not.toEqual(unfiltered);
  await found.first().tap();
  await page.waitForURL(/formation/);
  await page.goBack();
  await screenButton(page, 'Filtrer 1').waitFor();
  await expect.poll(() => found.allInnerTexts()).toEqual(names);

  await tap(page, 'Retour');
  await expect.poll(() => newest.allInnerTexts()).toEqual(unfiltered);
  await section(page, 'Emplacements').getByRole('link', { name: 'Allée centrale' }).tap();
  await page.waitForURL(/subcustomer\/3202/);
});

test('a visit is started, gets a picture and the previous report, and is validated', async () => {
  const id = copyOfVisit(corvia, '1,8014', { 'cll-status': 0, 'cll-note': '', '@can-modify': true });
  const visit = heldVisit(corvia, id);
  copyOfVisit(corvia, '1,8012', {
    'cmr-uid': visit?.['cmr-uid'],
    'cll-date': day(-1),
    'cll-note': 'Revoir la gondole',
  });
  const page = await openSheet(Number(visit?.['cmr-uid']));
  // Keeps the app from asking to start the visit, as it does between four and ten in the morning.
  await page.evaluate((href) => localStorage.setItem(href, String(Date.now())), String(visit?.['@href']));
  await section(page, 'Notes').getByText('Revoir la gondole').waitFor();
  await showVisit(page, id);
  await tap(page, 'Visiter le client');
  await page.getByTestId('visit-info').getByText('Visité par').waitFor();

  const band = page.locator('[data-testid=visit-band]:not([inert], [inert] *)');
  expect(await band.count()).toBe(0);
  await scrollDown(page, 400);
  await band.getByText('En cours').waitFor();

  const chooser = page.waitForEvent('filechooser');
  await create(page, 'Appareil photo');
  await (await chooser).setFiles(await smallPhoto(page));
  const preview = page.getByRole('dialog', { name: 'Joindre un média' });
  await preview.getByPlaceholder('Commentaire').fill('Tête de gondole');
  expect(await preview.getByRole('button', { name: 'Thématique' }).count()).toBe(0);
  corvia.office.fail('POST /v1.1/media', { status: 500, times: 1 });
  const refused = page.waitForResponse((answer) => answer.status() === 500);
  await tap(preview, 'Insérer');
  await refused;
  await tap(preview, 'Insérer');
  await section(page, 'Médias').getByTestId('media-tile').waitFor();

  await showAll(page, 'Médias');
  await page.getByTestId('media-list-page').getByTestId('media-tile').waitFor();
  await band.waitFor();
  await page.getByTestId('agenda-menu-button').tap({ trial: true });
  expect(await accessibilityFaults(page)).toEqual([]);
  await tap(page, 'Retour');

  await tap(page, "Plus d'actions : Visite précédente");
  await page.getByRole('menuitem').tap();
  await page.getByTestId('visit-report').getByText('Revoir la gondole').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await tap(page, 'Valider la visite');
  await tap(page.getByRole('dialog'), 'Confirmer');
  await screenButton(page, 'Visite validée').waitFor();
  expect(heldVisit(corvia, id)).toMatchObject({ 'cll-status': 2, 'cll-note': 'Revoir la gondole' });
  expect(await dial(page).isDisabled()).toBe(true);

  await page.goBack();
  await expect.poll(() => section(page, 'Notes').getByText('Revoir la gondole').count()).toBe(2);
});

test('without rights nothing can be added, and a list that fails shows an error while the others load', async () => {
  const user = corvia.office.records.find('user', 101) ?? {};
  Object.assign(user, { '@can-litigation': false });
  corvia.office.fail('GET /v1.1/invoice', { status: 409, times: 1 });
  const page = await openSheet(1004).finally(() => Object.assign(user, { '@can-litigation': true }));
  await section(page, 'Factures').getByRole('alert').waitFor();
  await section(page, 'Visites').getByTestId('next-visit').waitFor();
  await section(page, 'Relevés').getByText('Aucun relevé trouvé').waitFor();
  expect(await dial(page).isDisabled()).toBe(true);
  await tap(section(page, 'Factures'), 'Réessayer');
  await section(page, 'Factures').getByText(/^FA-/).first().waitFor();

  await showAll(page, 'Visites');
  expect(await page.getByTestId('add-visit-fab').isDisabled()).toBe(true);
  await tap(page, 'Retour');
  await page.getByRole('tab', { name: 'Contacts' }).tap();
  expect(await page.getByTestId('add-contact-fab').isDisabled()).toBe(true);
});

test('a contact and a visit made on their own pages show on the sheet, which keeps its chosen period', async () => {
  const page = await openSheet(1001);
  await page.getByRole('tab', { name: 'Contacts' }).tap();
  await page.getByTestId('add-contact-fab').tap();
  await page.getByRole('textbox', { name: /^Nom/ }).fill('Aabadie');
  await chooseOption(page, 'Fonction', '-- Pas de selection --');
  await tap(page, 'Créer le contact');
  await page
    .getByTestId('contact-list-page')
    .getByRole('link', { name: /Aabadie/i })
    .waitFor();
  expect(corvia.office.records.all('contact').find((made) => made['last-name'] === 'Aabadie')?.job).toBe('');

  await page.getByRole('tab', { name: 'Vue 360°' }).tap();
  await showAll(page, 'Visites');
  await chooseOnChip(page, 'Dernières activités', 'À venir');
  await page.getByTestId('add-visit-fab').tap();
  await tap(page, 'Créer la visite');
  await page
    .getByRole('alert')
    .getByText(/visite/i)
    .waitFor();
  await page.goBack();
  const id = corvia.office.records.all('customer-interaction')[0]?.['id-resource'];
  await page.getByTestId('visit-list-page').getByTestId(`customer-event-list-${id}`).waitFor();
  await screenButton(page, 'À venir').waitFor();
});

test('of 1,000 orders only those near the visible part are rendered, and a return shows the same ones', async () => {
  addOrders(corvia.office.records, 1020, 1000);
  const page = await openSheet(1020);
  await showAll(page, 'Commandes');
  await chooseOnChip(page, 'Dernières activités', '12 derniers mois');
  const orders = page.getByTestId('order-list-page').locator('a[href^="/order/"]');
  await scrollDown(page, 30_000);
  await orders
    .filter({ hasText: /LOT-\d{3}/ })
    .first()
    .waitFor();
  expect(await orders.count()).toBeLessThan(30);

  const opened = page.getByRole('link', { name: await orders.nth(4).innerText(), exact: true });
  await opened.scrollIntoViewIfNeeded();
  await untilScrollingRests(page);
  const place = (await opened.boundingBox())?.y ?? 0;
  await opened.tap();
  await page.getByTestId('order-total').first().waitFor();
  await page.goBack();
  await expect.poll(async () => (await opened.boundingBox())?.y).toBeCloseTo(place, -1);
});

test('a customer who cannot be read shows an error without placeholders, and loads at another try', async () => {
  corvia.office.fail('GET /v1.1/customer/1002', { status: 409 });
  const page = await openSheet(1002);
  await page.getByText("Impossible d'ouvrir la fiche client").waitFor();
  expect(await section(page, 'Emplacements').count()).toBe(0);
  corvia.office.restore();
  await screenButton(page, 'Réessayer').tap();
  await section(page, 'Emplacements').getByRole('link', { name: 'Caisses' }).waitFor();
});

test('the compact screens are downloaded ahead, and the wide ones never', async () => {
  const page = await corvia.signIn('demo', BY_THUMB);
  const fetched = () =>
    page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .map(({ name }) => name)
        .join(' '),
    );
  await expect.poll(fetched).toMatch(/\/CompactVisit-/);
  await page.waitForLoadState('networkidle');
  expect(await fetched()).toMatch(/\/CompactCustomerSheet-/);
  expect(await fetched()).not.toMatch(/\/(CustomerSheet|Visit|MentrelCustomersScreen)-/);
});
