import type { Locator, Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { toList } from '../../back-office/lists';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { follow } from '../support/gestures';
import { untilDrawn } from '../support/heldBack';
import { askedFromNow } from '../support/office';
import { drawPhoto } from '../support/steps/photos';
import { showVisit } from '../support/steps/visits';

const corvia = useCorvia();

async function open(path: string, options?: Parameters<typeof corvia.signIn>[1]) {
  const page = await corvia.signIn('demo', options);
  await follow(page, path);
  return page;
}

const button = (page: Page | Locator, name: string | RegExp) => page.getByRole('button', { name });
const promotion = (page: Page, name: string) => page.getByRole('group', { name, exact: true }).last();
const unfold = (page: Page, name: string) => promotion(page, name).locator('[aria-expanded=false]').first().click();
const card = (page: Page, number: number | string) => page.getByRole('link', { name: `prise d'accord ${number}` });
const volume = (page: Page, label: string, line: number) => page.getByRole('group', { name: label }).nth(line);
const goBack = (page: Page) => page.getByTestId('default-back-button').click();

const stored = (id: string) => corvia.office.records.find('mko-contract', id);
const storedVolumes = (id: string, field: string) =>
  toList(toList(stored(id)?.items)[0]?.products).map((product) => product[field]);

async function postsFromNow(page: Page) {
  const askedSince = await askedFromNow(corvia, page);
  return async () =>
    (await askedSince()).filter(({ method, path }) => method === 'POST' && path.includes('mko-contract'));
}

/** Types a number and leaves the focus in its field. */
async function typeVolume(stepper: Locator, value: number) {
  await stepper.getByRole('button').nth(1).click();
  await stepper.getByRole('textbox').fill(String(value));
}

async function typeDay(page: Page, label: string, digits: string) {
  await page.getByRole('group', { name: label, exact: true }).getByRole('spinbutton').first().click();
  await page.keyboard.type(digits);
}

test('a customer is signed up for a promotion, and what was agreed and then observed is stored', async () => {
  const page = await open('/customer/1001');
  const postsSince = await postsFromNow(page);
  await button(page, 'Découvrir : Printemps gourmand').click();
  await page.getByRole('combobox', { name: 'Action' }).click();
  await page.getByRole('option', { name: 'Îlot central' }).click();
  await button(page, /Produits de l'opération \(4\)/).waitFor();
  await page.getByRole('listbox').waitFor({ state: 'hidden' });
  expect(await accessibilityFaults(page)).toEqual([]);
  await button(page, "S'inscrire").dblclick();
  await button(page, "Valider l'inscription").waitFor();
  const id = page.url().split('/').at(-1) ?? '';
  onTestFinished(() => void corvia.office.records.remove('mko-contract', id));
  // Without a state in the history, a reload shows the agreement and not the operation.
  expect(await page.evaluate(() => window.history.state.usr)).toBeNull();
  // Another customer's agreement has the operation's identifier: its picture must not show here.
  await page.getByText('Aucun média').waitFor();
  expect((await postsSince()).map(({ path }) => path)).toEqual(['/v1.1/mko-contract/', `/v1.1/mko-contract/${id}`]);
  expect(toList(stored(id)?.items)).toMatchObject([{ 'mka-name': 'Îlot central' }]);

  await page.getByRole('textbox', { name: 'Commentaire' }).fill('Palette le lundi');
  await typeVolume(volume(page, 'Quantité négociée', 0), 24);
  await typeDay(page, 'du', '20052040');
  await expect.poll(() => stored(id)?.['action-start-date']).toBe('2040-05-20');
  await typeDay(page, 'au', '10052040');
  await page.getByText(/La date de début ne peut être supérieure/).waitFor();
  await typeDay(page, 'au', '30');
  await page.getByText(/La date de début ne peut être supérieure/).waitFor({ state: 'hidden' });
  expect(await accessibilityFaults(page)).toEqual([]);
  await typeVolume(volume(page, 'Quantité négociée', 1), 6);
  await button(page, "Valider l'inscription").click();

  await page.getByText('Inscription validée').waitFor();
  expect(stored(id)).toMatchObject({ status: 1, note: 'Palette le lundi', 'action-end-date': '2040-05-30' });
  expect(storedVolumes(id, 'qty')).toEqual([24, 6, undefined, undefined]);
  await unfold(page, 'Printemps gourmand');
  await promotion(page, 'Printemps gourmand').getByText('Signé, à transmettre').waitFor();
  expect(await button(page, 'Découvrir : Printemps gourmand').count()).toBe(0);

  await card(page, id.slice(2)).click();
  await button(page, 'Constater').click();
  await typeVolume(volume(page, 'Quantité constatée', 0), 20);
  await button(page, 'Ajouter un média').click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Appareil photo' }).click();
  const camera = await chooser;
  // The device is turned for the photo, and the screen changes its layout meanwhile.
  await page.setViewportSize(PHONE);
  await untilDrawn(page);
  await camera.setFiles(await drawPhoto(page, { width: 800, height: 600 }));
  await button(page, 'Insérer').click();
  await button(page, 'Médias (1)').waitFor();
  await button(page, 'Terminer').click();
  await expect.poll(() => stored(id)?.status).toBe(5);
  expect(storedVolumes(id, 'n1')[0]).toBe(20);
  expect(storedVolumes(id, 'qty')[0]).toBe(24);
});

test('while every post fails nothing is told as saved, and nothing that was typed is lost', async () => {
  const page = await open('/customer/1001', { viewport: PHONE, hasTouch: true });
  const openAgreement = async () => {
    await unfold(page, 'Petit-déjeuner en fête');
    await card(page, 4002).tap();
  };
  await openAgreement();
  await page.route('**/mko-contract/**', (route) =>
    route.request().method() === 'POST' ? route.abort() : route.continue(),
  );
  await button(volume(page, 'Quantité négociée', 0), 'Augmenter').tap();
  await button(volume(page, 'Quantité négociée', 0), 'Augmenter').tap();
  const notice = page
    .getByRole('alert')
    .filter({ hasText: 'Quantités non enregistrées', has: button(page, 'Réessayer') });
  await notice.waitFor();
  await page.getByRole('textbox', { name: 'Commentaire' }).fill('Près des caisses');
  const lastStep = await button(page, 'Terminer').boundingBox();
  expect((lastStep?.x ?? 0) + (lastStep?.width ?? 0)).toBeLessThanOrEqual(PHONE.width);
  await button(page, "Valider l'inscription").tap();
  await page.getByText(/réponse/).waitFor();
  expect(await page.getByText('Inscription validée').count()).toBe(0);

  await typeVolume(volume(page, 'Quantité négociée', 1), 9);
  await page.goBack();
  await page.getByText('Quantités non enregistrées').waitFor();
  await openAgreement();
  await notice.waitFor();
  expect(await page.getByRole('textbox', { name: 'Commentaire' }).inputValue()).toBe('Près des caisses');
  await expect
    .poll(() => page.getByRole('group', { name: 'Quantité négociée' }).allInnerTexts())
    .toEqual(['2', '9', '0']);

  await page.unrouteAll();
  await button(notice, 'Réessayer').tap();
  await notice.waitFor({ state: 'hidden' });
  expect(storedVolumes('1,4002', 'qty')).toEqual([2, 9, undefined]);
  await button(page, "Valider l'inscription").tap();
  await page.getByText('Inscription validée').waitFor();
  expect(stored('1,4002')).toMatchObject({ status: 1, note: 'Près des caisses' });
});

test('documents and a product open over an agreement; once it is deleted, visit and sheet offer the promotion again', async () => {
  const { records } = corvia.office;
  const action = toList(records.find('mko-operation', '1,301')?.items)[0];
  records.add('mko-contract', { ...stored('1,4001'), 'mkoct-uid': 4300, 'mko-uid': 301, items: [action] });
  const page = await open('/customer/1001');
  await promotion(page, 'Printemps gourmand').waitFor();
  await showVisit(page, '1,8001');
  await unfold(page, 'Petit-déjeuner en fête');
  await card(page, 4002).waitFor();
  expect(await card(page, 4001).count()).toBe(0);
  await unfold(page, 'Printemps gourmand');
  await card(page, 4300).click();

  await button(page, 'conditions.v2').click();
  await button(page, 'Page suivante').click();
  const width = () =>
    page
      .getByRole('img', { name: 'Page 2' })
      .locator('canvas')
      .evaluate((canvas) => canvas.clientWidth);
  await expect.poll(width).toBeGreaterThan(300);
  const before = await width();
  await button(page, 'Agrandir').click();
  await expect.poll(width).toBeGreaterThan(before);
  await button(page, 'Fermer').click();
  await button(page, 'Affiche').click();
  await page.getByRole('dialog', { name: 'Affiche.png' }).getByRole('button', { name: 'Fermer' }).click();
  await button(page, /^Fiche produit/)
    .first()
    .click();
  await page.getByRole('heading', { name: 'Fiche produit' }).waitFor();
  await page.getByRole('button', { name: "prise d'accord", exact: true }).click();

  const remove = async () => {
    await button(page, /Plus d'actions : prise d'accord/).click();
    await page.getByRole('menuitem', { name: 'Supprimer' }).click();
    await button(page, 'Confirmer').click();
  };
  corvia.office.fail('/delete', { status: 409, times: 1 });
  await remove();
  await page.getByText("Impossible de supprimer la prise d'accord").waitFor();
  // Visit and sheet read their lists again, but must show the deletion before the answers come.
  corvia.office.delay('GET /v1.1/mko-operation?cmr-uid=1001&status=1', new Promise(() => {}));
  const start = corvia.office.requests.length;
  await remove();
  await page.waitForURL(/customer-interaction/);
  await button(page, 'Découvrir : Printemps gourmand').waitFor();
  await goBack(page);
  await page.waitForURL('**/customer/1001');
  await button(page, 'Découvrir : Printemps gourmand').waitFor();
  const readings = () =>
    corvia.office.requests.slice(start).filter(({ query }) => query.includes('status=1&count=150'));
  await expect.poll(readings).toHaveLength(2);
});

test('no promotion is offered while its agreement cannot be read, and a card deletes only in preparation', async () => {
  const doomed = corvia.office.records.add('mko-contract', {
    ...stored('1,4002'),
    'mkoct-uid': 4100,
    'mko-uid': 311,
    status: 0,
  });
  corvia.office.fail('mko-contract/1,4007/items', { status: 400 });
  const page = await open('/customer/1001');
  await button(page, /Afficher tout.*Promotions/).click();
  await button(promotion(page, 'Goûter de la rentrée'), 'Découvrir').waitFor();
  expect(await button(promotion(page, 'Prix ronds'), 'Découvrir').count()).toBe(0);
  expect(await page.getByText('Chandeleur').count()).toBe(0);
  corvia.office.restore();
  await button(page, 'Réessayer').last().click();
  await promotion(page, 'Prix ronds').getByText('Bac soldeur').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  // 4008 is in preparation too, but a colleague's.
  expect(await button(page, /Plus d'actions : prise d'accord 400[3-8]/).count()).toBe(0);
  await button(page, "Plus d'actions : prise d'accord 4100").click();
  await page.getByRole('menuitem', { name: "Supprimer la prise d'accord" }).click();
  await button(page, 'Confirmer').click();
  // Asks the server first: behind the closing dialog the card has no role, and would count as gone too early.
  await expect.poll(() => stored(doomed['id-resource'])).toBeUndefined();
  await page.locator('a[href$="/1,4100"]').waitFor({ state: 'detached' });
});

test('going back shows an agreement as it was left and saves nothing; another customer’s agreement never shows', async () => {
  const page = await open('/customer/1001/marketing-operation/1,301');
  await page.getByText("Pas de prise d'accord").waitFor();

  const postsSince = await postsFromNow(page);
  corvia.office.fail('GET /v1.1/media?', { status: 400, times: 2 });
  await follow(page, '/customer/1001/marketing-operation/1,4003');
  await button(page, 'Réessayer').nth(1).waitFor();
  await button(page, 'Réessayer').first().click();
  await button(page, 'Documents (2)').waitFor();
  await button(page, 'Réessayer').click();
  await page.locator('a[href^="/media/"]').first().click();
  await page.waitForURL(/\/media\//);
  await page.getByText("Prise d'accord n° 4003").waitFor();
  corvia.office.fail(/mko-contract|media\?/, { status: 400 });
  await goBack(page);
  await button(page, 'Médias (5)').waitFor();
  await page.getByText('Allée libérée le lundi.').waitFor();
  expect(await postsSince()).toEqual([]);
});

test('a service date that is refused or half typed goes back to the stored one, and an emptied one is cleared', async () => {
  const agreement = corvia.office.records.add('mko-contract', {
    ...stored('1,4001'),
    'mkoct-uid': 4200,
    'mko-uid': 313,
    status: 0,
    note: '',
    items: [],
    'action-start-date': '2040-05-20',
  });
  const page = await open(`/customer/1001/marketing-operation/${agreement['id-resource']}`, { hasTouch: true });
  const field = page.getByRole('group', { name: 'du', exact: true });
  const shown = async () => (await field.getByRole('spinbutton').allInnerTexts()).join('/');
  corvia.office.fail('POST /v1.1/mko-contract', { status: 409, body: { resource: { prompt: 'Période close.' } } });
  await typeDay(page, 'du', '5');
  await page.getByText('Période close.').waitFor();
  await expect.poll(shown).toBe('20/05/2040');

  const postsSince = await postsFromNow(page);
  await field.getByRole('spinbutton').last().click();
  await page.keyboard.type('20');
  await page.getByRole('textbox', { name: 'Commentaire' }).click();
  await expect.poll(shown).toBe('20/05/2040');
  expect(await postsSince()).toEqual([]);

  corvia.office.restore();
  const storedDay = () => stored(agreement['id-resource'])?.['action-start-date'];
  const empty = async (sections: number) => {
    for (let place = 0; place < sections; place++) {
      await field.getByRole('spinbutton').nth(place).click();
      await page.keyboard.press('Delete');
    }
    await page.getByRole('textbox', { name: 'Commentaire' }).click();
  };
  await empty(2);
  await expect.poll(shown).toBe('20/05/2040');
  expect(await postsSince()).toEqual([]);
  await empty(3);
  await expect.poll(storedDay).toBe('');

  await typeDay(page, 'du', '21052040');
  await expect.poll(storedDay).toBe('2040-05-21');
  await field.getByRole('button').click();
  await button(page, 'Effacer').click();
  await expect.poll(storedDay).toBe('');

  // A day is posted at the tap, so "cancel" has to take it back.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await field.getByRole('button').click();
  await page.getByRole('gridcell', { name: '14', exact: true }).click();
  await expect.poll(storedDay).toMatch(/-14$/);
  await button(page, 'Annuler').click();
  await expect.poll(storedDay).toBe('');
});
