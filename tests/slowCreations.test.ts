import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useCorvia } from './support/corvia';
import { button, chooseOption, dialog, follow, leave, openUnlessOpen } from './support/gestures';
import { holdNext } from './support/heldBack';
import { becomeClient } from './support/office';
import { untilSettled } from './support/patience';
import { claimsSaying, description, runAction, takePhoto } from './support/steps/claims';
import { untilTableShows } from './support/steps/storeChecks';
import { submitSignIn } from './support/submitSignIn';

const corvia = useCorvia();

interface Creation {
  path: string;
  open?: (page: Page) => Promise<unknown>;
  fill?: (page: Page) => Promise<unknown>;
  /** The name of the button that sends the form. */
  create: string;
  /** The request whose answer is held back. */
  slow: string;
  /** Waits for what the user sees once the record is created. */
  end: (page: Page) => Promise<unknown>;
}

const creations: Record<string, () => Creation> = {
  'a claim': () => ({
    path: '/customer/1011/litigation/create',
    fill: (page) => description(page).fill('Colis ouverts'),
    create: 'Créer',
    slow: 'POST /v1.1/litigation',
    end: (page) => page.getByRole('heading', { name: 'Détails' }).waitFor(),
  }),
  'a ticket': () => {
    becomeClient(corvia, 'NORVANE');
    return {
      path: '/add-ticket/3201',
      fill: async (page) => {
        await chooseOption(page, 'Type', 'Eclairage');
        await description(page).fill('Néon cassé');
        await takePhoto(page, 'Le néon');
      },
      create: 'Enregistrer',
      slow: 'POST /v1.1/litigation',
      end: (page) => page.getByText('Description du ticket').waitFor(),
    };
  },
  'a contact': () => ({
    path: '/add-contact/1011',
    fill: async (page) => {
      await page.getByLabel(/^Nom/).fill('Aabé');
      await page.getByLabel('Prénom').fill('Zoé');
    },
    create: 'Créer le contact',
    slow: 'POST /v1.1/contact',
    end: (page) => page.getByTestId('home-screen').waitFor(),
  }),
  'a task': () => ({
    path: '/agenda',
    open: (page) =>
      openUnlessOpen(dialog(page).getByLabel('Note'), button(page, 'Ajouter'), async () => {
        await button(page, 'Ajouter').click();
        await button(page, 'Tâche').click();
      }),
    fill: (page) => page.getByLabel('Note').fill('Inventaire'),
    create: 'Créer la tâche',
    slow: 'POST /v1.1/task/',
    end: (page) => dialog(page).waitFor({ state: 'detached' }),
  }),
  'a visit': () => ({
    path: '/add-visit/customer/1011',
    create: 'Créer la visite',
    slow: 'POST /v1.1/customer-interaction/',
    end: (page) => page.getByText('La visite a bien été créée').waitFor(),
  }),
  'a list of customers': () => ({
    path: '/customer-bags',
    open: (page) => button(page, 'Créer une liste').click(),
    fill: (page) => page.getByRole('textbox', { name: 'Nom' }).fill('Drives'),
    create: 'Confirmer',
    slow: 'POST /v1.1/customer-bag',
    end: (page) => page.getByText('Drives').waitFor(),
  }),
  'a store check': () => ({
    path: '/customer/1011',
    open: (page) => button(page, 'Ajouter un relevé').click(),
    create: 'Créer',
    slow: 'POST /v1.1/collection',
    end: untilTableShows,
  }),
  'a planogram': () => ({
    path: '/customer/1011',
    create: 'Créer un planogramme',
    slow: 'POST /v1.1/planogram2/full-content',
    end: (page) => page.locator('iframe').waitFor(),
  }),
  'an agreement': () => ({
    path: '/customer/1001',
    open: (page) => button(page, 'Découvrir : Printemps gourmand').click(),
    create: "S'inscrire",
    slow: 'POST /v1.1/mko-contract/',
    end: (page) => button(page, "Valider l'inscription").waitFor(),
  }),
};

test.each(Object.entries(creations))(
  '%s is made once, though its user left, came back and asked again before the answer',
  async (_name, prepare) => {
    const { path, open, fill, create, slow, end } = prepare();
    const page = await corvia.signIn();
    const start = corvia.office.requests.length;
    await follow(page, path);
    await open?.(page);
    await fill?.(page);
    const { sent, letGo } = await holdNext(page, slow);
    await button(page, create).click();
    await sent;
    await leave(page);
    await follow(page, path);
    await open?.(page);
    await button(page, create).dispatchEvent('click');
    await letGo();
    await end(page);
    const posts = corvia.office.requests.slice(start).filter((one) => `${one.method} ${one.path}` === slow);
    expect(posts).toHaveLength(1);
  },
);

test('a claim that was under way at a sign-out is not made again', async () => {
  const page = await corvia.signIn();
  const create = async () => {
    await follow(page, '/customer/1011/litigation/create');
    await description(page).fill('Colis mouillés');
    await button(page, 'Créer').click();
  };
  const { sent, letGo } = await holdNext(page, 'POST /v1.1/litigation', { isServed: true });
  await create();
  await sent;
  await follow(page, '/logout');
  await submitSignIn(page);
  await page.getByTestId('home-screen').waitFor();
  await create();
  await letGo();
  await page.getByRole('heading', { name: 'Détails' }).waitFor();
  expect(claimsSaying(corvia, 'Colis mouillés')).toHaveLength(1);
});

test('the late answer to a new store check leaves the user where he is, also back at the same customer', async () => {
  const page = await corvia.signIn();
  await follow(page, '/customer/1012');
  await button(page, 'Ajouter un relevé').click();
  const { sent, letGo } = await holdNext(page, 'POST /v1.1/collection');
  await button(dialog(page), 'Créer').click();
  await sent;
  await leave(page);
  await follow(page, '/customer/1012');
  await button(page, 'Ajouter une note').click();
  const note = dialog(page).getByLabel('Note', { exact: true });
  await note.waitFor();
  await letGo();
  await untilSettled(page);
  expect(await note.isVisible()).toBe(true);
});

test('a new list takes both customers for whom it was made, though the first one is slow', async () => {
  const page = await corvia.signIn();
  const confirm = async (customer: number) => {
    await follow(page, `/customer/${customer}`);
    await runAction(page, 'Ajouter à une liste');
    await button(dialog(page), 'Créer une liste').click();
    await dialog(page).getByRole('textbox', { name: 'Nom' }).fill('Cafés');
    await button(dialog(page), 'Confirmer').click();
  };
  const { sent, letGo } = await holdNext(page, 'POST /v1.1/customer-bag');
  await confirm(1011);
  await sent;
  await leave(page);
  await confirm(1012);
  await letGo();
  const lists = () => corvia.office.records.all('customer-bag').filter(({ name }) => name === 'Cafés');
  await expect.poll(() => lists().map(({ customer }) => customer)).toEqual([[1011, 1012]]);
});
