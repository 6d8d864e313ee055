import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { toList } from '../back-office/lists';
import { day } from '../back-office/sample/days';
import { useCorvia } from './support/corvia';
import { button, chooseOption, screenButton } from './support/gestures';
import { copyOf } from './support/office';
import { claimsSaying, runAction, smallPhoto } from './support/steps/claims';
import { openSheet } from './support/steps/customerSheet';
import { drawPhoto, filePhoto } from './support/steps/photos';
import { untilTableShows } from './support/steps/storeChecks';

const corvia = useCorvia();

/** Lets the server take the next POST to this address, but loses its answer. `staysDown` breaks all later requests. */
async function loseAnswer(page: Page, address: RegExp, staysDown = false) {
  let isLost = false;
  await page.route(/\/v1\.1\//, async (route) => {
    if (isLost) return staysDown ? route.abort() : route.continue();
    if (route.request().method() !== 'POST' || !address.test(route.request().url())) return route.continue();
    isLost = true;
    await route.fetch();
    await route.abort();
  });
}

const warning = (page: Page) => page.getByText(/a peut-être eu lieu/).waitFor();

test('a picture whose answer was lost is found by its bytes, not by a name that another has too', async () => {
  const page = await openSheet(corvia, 1002);
  const preview = page.getByRole('dialog', { name: 'Joindre un média' });
  const stored = () => corvia.office.records.all('media').filter((one) => one['doc-description'] === 'Rayon vide');
  const insert = async (photo: Awaited<ReturnType<typeof smallPhoto>>) => {
    await page.locator('#media-gallery:enabled').setInputFiles(photo);
    await filePhoto(page, 'Concurrence');
    await preview.getByPlaceholder('Commentaire').fill('Rayon vide');
    await button(preview, 'Insérer').click();
  };
  await loseAnswer(page, /media/);
  await insert(await smallPhoto(page));
  await preview.waitFor({ state: 'detached' });
  expect(stored()).toHaveLength(1);

  corvia.office.fail('POST /v1.1/media', { status: 200, body: '<!doctype html>Wi-Fi' });
  await insert(await drawPhoto(page, { width: 300, height: 300 }));
  await warning(page);
});

test('the second try of a claim whose answer was lost opens the first, and makes no twin', async () => {
  const page = await openSheet(corvia, 1001);
  await button(page, 'Créer une réclamation').click();
  await page.getByRole('textbox', { name: 'Description' }).fill('Palette renversée');
  await loseAnswer(page, /litigation/, true);
  await button(page, 'Créer').click();
  await warning(page);
  await page.unrouteAll();
  await button(page, 'Créer').click();
  await page.getByRole('heading', { name: 'Détails' }).waitFor();
  expect(claimsSaying(corvia, 'Palette renversée')).toHaveLength(1);
});

test.each([
  ['comes back at once', false],
  ['is back for the second try', true],
])('a claim is closed once, and shown so, when the line %s', async (_when, staysDown) => {
  const claim = copyOf(corvia, 'litigation', '1,6002', { 'lit-uid': undefined });
  const page = await corvia.openAt(`/customer/1001${claim['@href']}`);
  const enclose = async () => {
    await runAction(page, 'Clôturer');
    await button(page.getByRole('dialog'), 'Clôturer').click();
  };
  await loseAnswer(page, /litigation/, staysDown);
  await enclose();
  if (staysDown) {
    await page.getByText('Pas de réponse du serveur').waitFor();
    await page.unrouteAll();
    await enclose();
  }
  await page.getByText('Clôturé', { exact: true }).waitFor();
  expect(await page.getByText('Cette réclamation ne peut plus être modifiée.').count()).toBe(0);
});

test('a claim is closed with the text that was changed and left', async () => {
  const claim = copyOf(corvia, 'litigation', '1,6002', { 'lit-uid': undefined });
  const page = await corvia.openAt(`/customer/1001${claim['@href']}`);
  await runAction(page, 'Modifier');
  await page.getByRole('textbox', { name: 'Description' }).fill('Deux palettes renversées');
  await page.keyboard.press('Escape');
  await runAction(page, 'Clôturer');
  await button(page.getByRole('dialog'), 'Clôturer').click();
  await page.getByText('Clôturé', { exact: true }).waitFor();
  expect(claimsSaying(corvia, 'Deux palettes renversées')).toMatchObject([{ 'lit-status': 4 }]);
});

test.each([
  ['the answer', (page: Page) => loseAnswer(page, /note/, true)],
  ['the comment itself', (page: Page) => page.route(/\/v1\.1\//, (route) => route.abort())],
])(
  'a comment is on its closed claim once, beside an older one with the same words, when %s was lost',
  async (what, lose) => {
    const claim = copyOf(corvia, 'litigation', '1,6002', { 'lit-uid': undefined });
    const older = { context: `litigation:${claim['id-resource']}`, note: what, 'usr-uid': 101 };
    corvia.office.records.add('litigation-note', { ...older, timestamp: `${day(-1)} 09:00:00` });
    const page = await corvia.openAt(`/customer/1001${claim['@href']}`);
    const comments = page.getByTestId('comment').getByText(what);
    await comments.waitFor();
    await page.getByPlaceholder('Ajouter un commentaire').fill(what);
    await lose(page);
    await screenButton(page, 'Enregistrer').click();
    await warning(page);
    await page.unrouteAll({ behavior: 'wait' });
    await runAction(page, 'Clôturer');
    await button(page.getByRole('dialog'), 'Clôturer').click();
    await page.getByText('Clôturé', { exact: true }).waitFor();
    await expect.poll(() => comments.count()).toBe(2);
  },
);

test('an order whose answer was lost, and which cannot be told from another, shows in the list behind the warning', async () => {
  const page = await openSheet(corvia, 1003);
  await button(page, 'Créer une commande').click();
  await chooseOption(page, 'Modèle de commande', 'Commande directe');
  await loseAnswer(page, /order\?/);
  await button(page.getByRole('dialog'), 'Valider').click();
  await warning(page);
  await page.locator(`a[href="${corvia.office.records.all('order')[0]?.['@href']}"]`).waitFor();
});

test('the model of a new order is still chosen after the service page, and not for the order after it', async () => {
  const page = await openSheet(corvia, 1003);
  const model = page.getByRole('combobox', { name: 'Modèle de commande' });
  await button(page, 'Créer une commande').click();
  await chooseOption(page, model, 'Implantation');
  corvia.office.fail('POST /v1.1/order', { status: 503, times: 1 });
  await button(page.getByRole('dialog'), 'Valider').click();
  await page.getByText('Le service est actuellement indisponible.').waitFor();
  await button(page, 'Réessayer').click();
  await button(page, 'Créer une commande').click();
  expect(await model.innerText()).toBe('Implantation');
  await button(page.getByRole('dialog'), 'Valider').click();
  await page.getByRole('article').first().waitFor();

  await page.goBack();
  await button(page, 'Créer une commande').click();
  expect(await model.innerText()).toBe('Commande directe');
});

test('a new store check opens though its answer was lost', async () => {
  const page = await openSheet(corvia, 1003);
  await loseAnswer(page, /collection\?/);
  await button(page, 'Ajouter un relevé').click();
  await button(page.getByRole('dialog'), 'Créer').click();
  await untilTableShows(page);
});

test('a new list of customers shows though its answer was lost', async () => {
  const page = await corvia.openAt('/customer-bags');
  await button(page, 'Créer une liste').click();
  await page.getByRole('textbox', { name: 'Nom' }).fill('Stations');
  await loseAnswer(page, /customer-bag\?/);
  await button(page, 'Confirmer').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByText('Stations').waitFor();
});

test('the second try of a sign-up goes on with the agreement that the first has made', async () => {
  const page = await openSheet(corvia, 1001);
  const before = corvia.office.records.all('mko-contract').length;
  await button(page, 'Découvrir : Printemps gourmand').click();
  await loseAnswer(page, /mko-contract/);
  await button(page, "S'inscrire").click();
  await warning(page);
  await button(page, "S'inscrire").click();
  await button(page, "Valider l'inscription").waitFor();
  const made = corvia.office.records.all('mko-contract').slice(0, -before);
  expect(made.map(({ items }) => toList(items).length)).toEqual([1]);
  // Removes the agreement, because other tests need the sample's only offer to sign up for.
  corvia.office.records.remove('mko-contract', made[0]?.['id-resource']);
});

test('a store check is deleted though the token has ended, which is not taken for a missing right', async () => {
  const page = await openSheet(corvia, 1001);
  await button(page, /^Plus d'actions.*Relevé 4P/)
    .first()
    .click();
  await page.getByRole('menuitem', { name: /Supprimer/ }).click();
  await page.waitForLoadState('networkidle');
  corvia.office.endTokens();
  await button(page.getByRole('dialog'), /Supprimer|Confirmer/).click();
  await expect.poll(() => corvia.office.records.find('collection', '1,7001')).toBeUndefined();
});

interface Unnamed {
  path: string;
  save: (page: Page) => Promise<unknown>;
  address: RegExp;
  shown: (page: Page) => Locator;
}

const unnamed: Record<string, Unnamed> = {
  'a claim': {
    path: '/customer/1011/litigation/create',
    save: async (page) => {
      await page.getByRole('textbox', { name: 'Description' }).fill('Colis mouillés');
      await button(page, 'Créer').click();
    },
    address: /litigation\?/,
    shown: (page) => page.getByRole('heading', { name: 'Détails' }),
  },
  "a claim's comment": {
    path: '/customer/1001/litigation/1,6001',
    save: async (page) => {
      await page.getByPlaceholder('Ajouter un commentaire').fill('Relancé à midi');
      await screenButton(page, 'Enregistrer').click();
    },
    address: /note/,
    shown: (page) => page.getByTestId('comment').getByText('Relancé à midi'),
  },
  'a visit': {
    path: '/add-visit/customer/1011',
    save: (page) => button(page, 'Créer la visite').click(),
    address: /customer-interaction/,
    shown: (page) => page.getByText('La visite a bien été créée'),
  },
};

test.each(Object.entries(unnamed))('%s shows though the server confirms it without a record', async (_name, each) => {
  const page = await corvia.openAt(each.path);
  await page.route(/\/v1\.1\//, async (route) => {
    if (route.request().method() !== 'POST' || !each.address.test(route.request().url())) return route.continue();
    await route.fulfill({ response: await route.fetch(), body: '' });
  });
  await each.save(page);
  await each.shown(page).waitFor();
});
