import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useCorvia } from './support/corvia';
import { button, dialog, follow, leave, openUnlessOpen, screenButton } from './support/gestures';
import { holdNext } from './support/heldBack';
import { becomeClient, copyOf } from './support/office';
import { untilSettled } from './support/patience';
import { description, runAction } from './support/steps/claims';
import { noteOnKey } from './support/steps/customerSheet';
import { backButton, plus } from './support/steps/orders';
import { chooseTheme } from './support/steps/photos';
import { question } from './support/steps/questionnaires';

const corvia = useCorvia();

const SHEET = '/customer/1011';

interface Change {
  record: object;
  /** The member of the record that holds the field's value. */
  member: string;
  path: string;
  /** Opens the field, when it does not show on the screen at once. */
  open?: (page: Page) => Promise<unknown>;
  field: (page: Page) => Locator;
  save: (page: Page) => Promise<unknown>;
  /** Starts the first save, when `save` does not: it may save another part of the record. */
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
