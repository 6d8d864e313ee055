import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import react from '@vitejs/plugin-react';
import type { Page } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PHONE, useCorvia } from './support/corvia';
import { untilScrollingRests } from './support/gestures';
import { askedFromNow } from './support/office';

const folder = mkdtempSync(join(tmpdir(), 'corvia-screens-'));
const corvia = useCorvia({ folder });

beforeAll(async () => {
  const root = join(import.meta.dirname, 'support/screens');
  await build({
    root,
    configFile: false,
    plugins: [react()],
    logLevel: 'warn',
    build: { outDir: folder, emptyOutDir: true },
  });
});
afterAll(() => rmSync(folder, { recursive: true }));

const title = (page: Page) => page.getByTestId('customer-title');
const back = (page: Page) => page.getByTestId('default-back-button').click();
const trail = (page: Page) =>
  page.getByRole('navigation', { name: 'breadcrumb' }).getByRole('button').allTextContents();

const shows = (page: Page, words: string) => expect.poll(() => title(page).textContent()).toBe(words);

/** Opens the sheet of store 1003 from the list, and there the tab with the links to further screens. */
async function openStore(): Promise<Page> {
  const page = await corvia.open();
  await page.getByRole('searchbox').fill('100 % Bio');
  await page.locator('a[href="/store/1003"]').click();
  await page.getByRole('tab', { name: 'Suite' }).click();
  return page;
}

const openNextStore = (page: Page) => page.getByRole('link', { name: 'Magasin suivant' }).click();

test('three screens deep and back, each shows as it was left, without a request', async () => {
  const page = await corvia.open('/', { viewport: PHONE });
  await page.getByRole('searchbox').fill('ma');
  await page.getByRole('button', { name: 'Page 3' }).click();
  await page.locator('ul[aria-busy=false]').waitFor();
  const store = page.locator('main li a').nth(16);
  await store.scrollIntoViewIfNeeded();
  const scrolledTo = () => page.locator('main').evaluate((main) => main.scrollTop);
  const left = { scroll: await scrolledTo(), name: (await store.textContent()) ?? '' };
  expect(left.scroll).toBeGreaterThan(100);
  await untilScrollingRests(page);

  await store.click();
  await shows(page, left.name);
  await page.getByRole('tab', { name: 'Suite' }).click();
  await page.getByRole('link', { name: 'Rendez-vous' }).click();
  await shows(page, 'Rendez-vous');
  const askedSince = await askedFromNow(corvia, page);

  await back(page);
  await page.getByRole('tab', { name: 'Suite', selected: true }).waitFor();
  await shows(page, left.name);
  await back(page);
  await shows(page, 'Magasins');
  expect(await page.getByRole('searchbox').inputValue()).toBe('ma');
  expect(await page.locator('button[aria-current]').textContent()).toBe('3');
  expect(await store.textContent()).toBe(left.name);
  expect(await scrolledTo()).toBe(left.scroll);
  expect(await askedSince()).toEqual([]);
});

test('two stores share a title, and each shows its own data, before and after going back', async () => {
  const page = await openStore();
  await openNextStore(page);
  await shows(page, 'Comptoir des Écrins');
  expect(await page.locator('address').textContent()).toBe('Albertville');
  const askedSince = await askedFromNow(corvia, page);

  await back(page);
  await shows(page, '100 % Bio Grenoble');
  await page.getByRole('tab', { name: 'Suite', selected: true }).waitFor();
  expect(await askedSince()).toEqual([]);
});

test("the device's own back button leads back as well, and the trail follows it", async () => {
  const page = await openStore();
  await openNextStore(page);
  await shows(page, 'Comptoir des Écrins');
  expect(await trail(page)).toEqual(['Accueil', 'Magasins', 'Magasin', 'Magasin']);
  await page.getByRole('tab', { name: 'Suite' }).click();
  await page.getByRole('link', { name: 'Rendez-vous' }).click();
  await shows(page, 'Rendez-vous');
  const askedSince = await askedFromNow(corvia, page);

  await page.evaluate(() => window.history.go(-2));
  await shows(page, '100 % Bio Grenoble');
  expect(await trail(page)).toEqual(['Accueil', 'Magasins', 'Magasin']);
  await page.getByRole('button', { name: 'Magasins', exact: true }).click();
  await page.locator('a[href="/store/1003"]').waitFor();
  expect(await askedSince()).toEqual([]);
});

test('a store that could not be loaded is loaded on the way back', async () => {
  const page = await openStore();
  corvia.office.fail('GET /v1.1/customer/1004', { status: 500, times: 1 });
  await openNextStore(page);
  await page.getByText('Erreur 500').waitFor();
  await page.getByRole('tab', { name: 'Suite' }).click();
  await page.getByRole('link', { name: 'Rendez-vous' }).click();
  await shows(page, 'Rendez-vous');
  await back(page);
  await shows(page, 'Comptoir des Écrins');
  expect(await trail(page)).toEqual(['Accueil', 'Magasins', 'Magasin', 'Magasin']);
});

test('a store that takes long to load can be left at once', async () => {
  const page = await openStore();
  corvia.office.delay('GET /v1.1/customer/1004', 30_000);
  await openNextStore(page);
  await page.getByRole('progressbar').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Adresse' }).click();
  await page.getByText('Grenoble', { exact: true }).waitFor();
});

test('a store opened while the service is away shows after "Réessayer", however many requests had failed', async () => {
  const page = await openStore();
  corvia.office.fail(/1004/, { status: 503 });
  await openNextStore(page);
  const retry = page.getByRole('button', { name: 'Réessayer' });
  await retry.waitFor();
  corvia.office.restore();
  await retry.click();
  await shows(page, 'Comptoir des Écrins');
  await back(page);
  await shows(page, '100 % Bio Grenoble');
});

test('a screen opened by its address leads back to the start', async () => {
  const page = await corvia.open('/store/1003');
  await back(page);
  await shows(page, 'Magasins');
});

const submitted = (page: Page) =>
  expect.poll(async () => JSON.parse((await page.locator('output').textContent()) || 'null'));
const appointment = { subject: 'Tête de gondole', kind: 2, day: '2026-03-14', hour: '09:05:00' };

test('a form is filled by finger alone', async () => {
  const page = await corvia.open('/store/1003/appointment', { viewport: PHONE, hasTouch: true, isMobile: true });
  await page.clock.setFixedTime('2026-03-02T08:00:00');
  const save = page.getByRole('button', { name: 'Enregistrer' });
  await save.tap();
  await page.getByText('Sujet obligatoire').waitFor();
  await page.getByLabel('Sujet').tap();
  await page.keyboard.insertText('Tête de gondole');
  await page.getByLabel('Type').tap();
  await page.getByRole('option', { name: 'Relance' }).tap();
  await page.getByRole('button', { name: 'Choisir la date' }).tap();
  await page.getByRole('gridcell', { name: '14', exact: true }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await page.getByLabel('Heure').tap();
  await page.getByRole('spinbutton', { name: 'Minutes' }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await save.tap();
  await submitted(page).toEqual(appointment);
});

test('a form is filled by keyboard alone, and does not go out with a day that its field refuses', async () => {
  const page = await corvia.open('/store/1003/appointment');
  const { keyboard } = page;
  await page.getByLabel('Sujet').focus();
  await keyboard.type('Tête de gondole');
  for (const key of ['Tab', 'ArrowDown', 'ArrowDown', 'Enter', 'Tab']) await keyboard.press(key);
  await keyboard.type('14032025');
  await keyboard.press('Enter');
  await page.getByText('Veuillez saisir une date valide').waitFor();
  await page.getByRole('spinbutton').last().click();
  await keyboard.press('Delete');
  await keyboard.press('Enter');
  await submitted(page).toBeNull();
  await keyboard.type('2026');
  await keyboard.press('Enter');
  await submitted(page).toEqual(appointment);
});

test('a page over a screen stands beside the menu, with its way back', async () => {
  const page = await corvia.open('/', { viewport: PHONE });
  await page.getByRole('button', { name: 'Aide' }).click();
  const text = page.getByText('Cherchez par le nom.');
  expect((await text.boundingBox())?.x).toBe((await page.getByRole('main').boundingBox())?.x);
  await page.getByRole('button', { name: 'Retour' }).click();
  await text.waitFor({ state: 'detached' });
});
