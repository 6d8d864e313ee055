import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useCorvia } from './support/corvia';
import { button, chooseOption, follow, screenButton } from './support/gestures';
import { holdNext } from './support/heldBack';
import { becomeClient, copyOf } from './support/office';
import { untilSettled } from './support/patience';
import { runAction, takePhoto } from './support/steps/claims';
import { noteOnKey } from './support/steps/customerSheet';
import { backButton, plus } from './support/steps/orders';
import { chooseTheme } from './support/steps/photos';
import { question } from './support/steps/questionnaires';
import { untilTableShows } from './support/steps/storeChecks';

const corvia = useCorvia();

const SHEET = '/customer/1011';
const dialog = (page: Page) => page.getByRole('dialog');
const description = (page: Page) => page.getByRole('textbox', { name: 'Description' });

/** Who left a form half filled finds it open. */
async function openUnlessOpen(field: Locator, opener: Locator, open: () => Promise<unknown>) {
  await field.or(opener).first().waitFor();
  // It opens once its record has come.
  await untilSettled(field.page());
  if (!(await field.isVisible())) await open();
}

/** By the device's own key, which no overlay covers; the next screen then takes taps. */
async function leave(page: Page) {
  await page.goBack();
  // A sign-up has the customer's sheet behind it.
  await follow(page, '/');
  await page.getByTestId('home-screen').click({ trial: true });
}

interface Change {
  record: object;
  /** What the field is called there. */
  member: string;
  path: string;
  /** From the screen to the field. */
  open?: (page: Page) => Promise<unknown>;
  field: (page: Page) => Locator;
  save: (page: Page) => Promise<unknown>;
  /** Where the first save is another one than that of the form. */
  saveFirst?: (page: Page) => Promise<unknown>;
  slow: string;
}

const changes = {
  "a customer's details": () => {
    const record = copyOf(corvia, 'customer', '1001', { 'cmr-uid': undefined });
    const field = (page: Page) => page.getByTestId('note');
    return {
      record,
      member: 'note',
      path: record['@href'],
      open: (page) => {
        const overview = button(page, 'Afficher tout: Client');
        return openUnlessOpen(field(page), overview, async () => {
          await overview.click();
          await openUnlessOpen(field(page), button(page, "Plus d'actions"), () => runAction(page, 'Modifier'));
        });
      },
      field,
      save: (page) => button(page, 'Enregistrer').click(),
      slow: `POST /v1.1${record['@href']}`,
    };
  },
  'a contact': () => {
    const record = copyOf(corvia, 'contact', '1,1001', { 'cmrshct-uid': undefined });
    const field = (page: Page) => page.getByLabel('Fonction');
    return {
      record,
      member: 'job',
      path: record['@href'],
      open: (page) =>
        openUnlessOpen(field(page), button(page, "Plus d'actions"), () => runAction(page, 'Modifier le contact')),
      field,
      save: (page) => button(page, 'Enregistrer').click(),
      slow: 'POST /v1.1/contact/',
    };
  },
  'a note': () => {
    const record = noteOnKey(corvia);
    const field = (page: Page) => dialog(page).getByLabel('Note', { exact: true });
    return {
      record,
      member: 'note',
      path: SHEET,
      open: async (page) => {
        await page.getByText('Clé').click();
        await openUnlessOpen(field(page), button(dialog(page), 'Modifier'), () =>
          button(dialog(page), 'Modifier').click(),
        );
      },
      field,
      save: (page) => button(dialog(page), 'Enregistrer').click(),
      slow: 'POST /v1.1/customer/1011/',
    };
  },
  'a claim': () => {
    const record = copyOf(corvia, 'litigation', '1,6002', { 'lit-uid': undefined, 'cmr-uid': 1011 });
    return {
      record,
      member: 'lit-note',
      path: `${SHEET}${record['@href']}/edit`,
      field: description,
      save: (page) => button(page, 'Modifier').click(),
      slow: 'POST /v1.1/litigation/',
    };
  },
  'a ticket': () => {
    becomeClient(corvia, 'NORVANE');
    const record = corvia.office.records.wanted('litigation', '1,6102');
    return {
      record,
      member: 'lit-note',
      path: '/edit-ticket/3201/1,6102',
      field: description,
      save: (page) => button(page, 'Enregistrer').click(),
      slow: 'POST /v1.1/litigation/',
    };
  },
  'a task': () => {
    const record = copyOf(corvia, 'task', '1,502', { 'app-uid': undefined });
    return {
      record,
      member: 'note',
      path: `/modify-task/${record['id-resource']}`,
      field: (page) => page.getByLabel('Note'),
      save: (page) => screenButton(page, 'Enregistrer').click(),
      slow: 'POST /v1.1/task/',
    };
  },
  "a private list's name": () => {
    const record = copyOf(corvia, 'customer-bag', '1,1004', { 'cmrbg-uid': undefined, name: 'Mercredi' });
    return {
      record,
      member: 'note',
      path: '/customer-bags',
      open: async (page) => {
        await button(page, "Plus d'actions : Mercredi").click();
        await page.getByRole('menuitem', { name: 'Modifier' }).click();
      },
      field: (page) => dialog(page).getByLabel('Description'),
      save: (page) => button(dialog(page), 'Confirmer').click(),
      slow: 'POST /v1.1/customer-bag/',
    };
  },
  "a visit's report": () => {
    const record = copyOf(corvia, 'customer-interaction', '1,8014', { 'cll-uid': undefined, 'cll-note': '' });
    return {
      record,
      member: 'cll-note',
      path: record['@href'],
      field: (page) => page.getByTestId('visit-report').getByRole('textbox'),
      save: (page) => button(page.getByTestId('visit-report'), 'Enregistrer').click(),
      slow: 'POST /v1.1/customer-interaction/',
    };
  },
  "a picture's comment, which its theme takes along": () => {
    const record = copyOf(corvia, 'media', '1,103', { 'doc-uid': undefined, 'doc-description': '' });
    return {
      record,
      member: 'doc-description',
      path: record['@href'],
      field: (page) => page.getByRole('textbox'),
      saveFirst: async (page) => {
        await button(page, 'Modifier : Thématique').click();
        await chooseTheme(page, 'Produit abîmé');
      },
      save: (page) => button(page, 'Enregistrer').click(),
      slow: 'POST /v1.1/media/',
    };
  },
} satisfies Record<string, () => Change>;

test.each(Object.entries<() => Change>(changes))(
  'what is typed on while %s is saved stays, and can be saved',
  async (_name, prepare) => {
    const { record, member, path, open, field, save, saveFirst = save, slow } = prepare();
    const show = async () => {
      await follow(page, path);
      await open?.(page);
    };
    const page = await corvia.signIn();
    await show();
    await field(page).fill('Sonner');
    const { sent, letGo } = await holdNext(page, slow);
    await saveFirst(page);
    await sent;
    await leave(page);
    await show();
    expect(await field(page).inputValue()).toBe('Sonner');
    await field(page).click();
    await field(page).fill('Sonner deux fois');
    await letGo();
    expect(await field(page).inputValue()).toBe('Sonner deux fois');
    corvia.office.fail(slow, { status: 500, times: 1 });
    await save(page);
    await page.getByRole('alert').waitFor();
    expect(await field(page).inputValue()).toBe('Sonner deux fois');
    await save(page);
    await expect.poll(() => record).toMatchObject({ [member]: 'Sonner deux fois' });
  },
);

test('what is typed after a second save stays, when that had to wait for the first', async () => {
  const { record, member, path, open, field, save, slow } = changes['a contact']();
  const show = async (text: string) => {
    await follow(page, path);
    await open(page);
    await field(page).fill(text);
  };
  const page = await corvia.signIn();
  const { sent, letGo } = await holdNext(page, slow);
  for (const text of ['Un', 'Deux']) {
    await show(text);
    await save(page);
    await sent;
    await leave(page);
  }
  await show('Trois');
  await letGo();
  await expect.poll(() => record).toMatchObject({ [member]: 'Deux' });
  await untilSettled(page);
  expect(await field(page).inputValue()).toBe('Trois');
  await save(page);
  await expect.poll(() => record).toMatchObject({ [member]: 'Trois' });
});

interface Creation {
  path: string;
  open?: (page: Page) => Promise<unknown>;
  fill?: (page: Page) => Promise<unknown>;
  create: string;
  slow: string;
  /** What the form leads to. */
  end: (page: Page) => Promise<unknown>;
}

const creations: Record<string, () => Creation> = {
  'a claim': () => ({
    path: `${SHEET}/litigation/create`,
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
    path: SHEET,
    open: (page) => button(page, 'Ajouter un relevé').click(),
    create: 'Créer',
    slow: 'POST /v1.1/collection',
    end: untilTableShows,
  }),
  'a planogram': () => ({
    path: SHEET,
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

test.each(Object.entries(creations))('opening %s again while it is created makes no twin', async (_name, prepare) => {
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
  await letGo();
  await untilSettled(page);
  expect(await dialog(page).getByLabel('Note', { exact: true }).isVisible()).toBe(true);
});

test('an order that was saved after its user had left opens as the server holds it, and overwrites nothing', async () => {
  const order = copyOf(corvia, 'order', '1,5002', { 'orf-uid': undefined });
  const page = await corvia.signIn();
  await follow(page, order['@href']);
  const line = page.getByRole('article').first();
  await plus(line, String(await line.getAttribute('aria-label'))).click();
  const { sent, letGo } = await holdNext(page, `POST /v1.1${order['@href']}?`);
  await backButton(page).click();
  await sent;
  await leave(page);
  await letGo();
  order['delivery-note'] = 'Par la cour';
  await follow(page, order['@href']);
  await backButton(page).click();
  await backButton(page).waitFor({ state: 'detached' });
  expect(order['delivery-note']).toBe('Par la cour');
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

test.each([
  ['a questionnaire', '/customer/1001/questionnaire/1,3', 'consignes'],
  ["a visit's survey", '/customer/1001/customer-interaction/1,8001/questionnaire/1,11', 'response,11'],
])('a user who opens %s again while it is saved finds his answers', async (_name, path, name) => {
  const page = await corvia.signIn();
  const field = question(page, name).locator('input, textarea');
  await follow(page, path);
  await field.fill('4');
  const { sent, letGo } = await holdNext(page, 'POST /v1.1/questionnaire/');
  await button(page, 'Fermer').click();
  await sent;
  await leave(page);
  await follow(page, path);
  await letGo();
  await field.waitFor();
  await untilSettled(page);
  expect(await field.inputValue()).toBe('4');
});
