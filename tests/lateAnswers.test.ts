import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { weekDay } from '../back-office/sample/days';
import { useCorvia } from './support/corvia';
import { button, chooseOption, follow, screenButton } from './support/gestures';
import { holdNext, untilDrawn } from './support/heldBack';
import { becomeClient, copyOf } from './support/office';
import { untilSettled } from './support/patience';
import { runAction, smallPhoto, takePhoto } from './support/steps/claims';
import { backButton, SHORTBREAD, typeQuantity } from './support/steps/orders';
import { filePhoto } from './support/steps/photos';
import { chooseInVisitMenu, copyOfVisit, showVisit } from './support/steps/visits';

const corvia = useCorvia();

interface Case {
  /** The address of the screen with the list; `sign` finds something that only this screen shows. */
  list: string;
  sign: (page: Page) => Locator;
  /** Acts on a later screen, up to the tap that sends the request. */
  act(page: Page): Promise<unknown>;
  slow: string;
  /** Makes the change visible, where the list shows it only after a tap. */
  look?(page: Page): Promise<unknown>;
  /** Finds what the list must show in the end, `times` times (once by default). */
  shown: (page: Page) => Locator;
  times?: number;
}

const nextVisit = (page: Page) => page.getByTestId('next-visit');
const euros = new Intl.NumberFormat('fr-FR', { style: 'currency', currency: 'EUR', minimumFractionDigits: 0 });
const NEVER_VISITED = '/customer/1011';

const unfoldBreakfast = async (page: Page) => {
  const heading = page.getByRole('group', { name: 'Petit-déjeuner en fête' }).locator('[aria-expanded]').first();
  if ((await heading.getAttribute('aria-expanded')) === 'false') await heading.click();
};

const cases: Record<string, () => Case> = {
  'a customer is signed up for a promotion': () => ({
    list: '/customer/1001',
    sign: nextVisit,
    act: async (page) => {
      await page.getByRole('button', { name: 'Découvrir : Printemps gourmand' }).click();
      await button(page, "S'inscrire").click();
    },
    slow: 'POST /v1.1/mko-contract/',
    shown: (page) => page.getByRole('button', { name: 'Découvrir : Printemps gourmand' }),
    times: 0,
  }),
  'a photo is new': () => ({
    list: NEVER_VISITED,
    sign: nextVisit,
    act: async (page) => {
      await showVisit(page, '1,8014');
      await page.locator('#media-gallery:enabled').setInputFiles(await smallPhoto(page));
      await filePhoto(page, 'Concurrence');
      await page.getByPlaceholder('Commentaire', { exact: true }).fill('Prix cassé');
      await button(page, 'Insérer').click();
    },
    slow: 'POST /v1.1/media',
    shown: (page) => page.getByTestId('media-tile').filter({ hasText: 'Prix cassé' }),
  }),
  "a store check's photo is new": () => ({
    list: '/collection-4p/1,7010',
    sign: (page) => page.getByTestId('collection-table'),
    act: async (page) => {
      await page.locator('#media-gallery:enabled').setInputFiles(await smallPhoto(page));
      await filePhoto(page, 'Concurrence');
      await button(page, 'Insérer').click();
      await follow(page, '/media/1,103');
      await page.getByTestId('collection-table').waitFor({ state: 'detached' });
    },
    slow: 'POST /v1.1/media',
    shown: (page) => button(page, 'Médias du relevé, 1'),
  }),
  'a contact is new': () => ({
    list: NEVER_VISITED,
    sign: nextVisit,
    act: async (page) => {
      await follow(page, '/add-contact/1011');
      await page.getByLabel(/^Nom/).fill('Aabé');
      await page.getByLabel('Prénom').fill('Zoé');
      await chooseOption(page, 'Niveau', 'Direction');
      await button(page, 'Créer le contact').click();
    },
    slow: 'POST /v1.1/contact',
    shown: (page) => page.getByText('Aabé'),
  }),
  'a visit is new': () => ({
    list: '/customer/1002',
    sign: nextVisit,
    act: async (page) => {
      await follow(page, '/add-visit/customer/1002');
      await button(page, 'Créer la visite').click();
    },
    slow: 'POST /v1.1/customer-interaction',
    shown: (page) => nextVisit(page).getByTestId(/^customer-event-list-/),
  }),
  'a task is new': () => ({
    list: '/agenda',
    sign: (page) => page.getByTestId('week-view'),
    act: async (page) => {
      await follow(page, `/add-task/date/${weekDay(0)}`);
      await page.getByLabel('Note').fill('Inventaire');
      await button(page, 'Créer la tâche').click();
    },
    slow: 'POST /v1.1/task',
    // Finds the task by its record: late in the evening it passes midnight, and its card is too low for the note.
    shown: (page) => {
      const task = corvia.office.records.all('task').find(({ note }) => note === 'Inventaire');
      return page.locator(`[data-day="${weekDay(0)}"] [data-event="${task?.['@href'].slice(1)}"]`);
    },
  }),
  'a claim is new': () => ({
    list: NEVER_VISITED,
    sign: nextVisit,
    act: async (page) => {
      await follow(page, `${NEVER_VISITED}/litigation/create`);
      await page.getByRole('textbox', { name: 'Description' }).fill('Trois colis percés');
      await button(page, 'Créer').click();
    },
    slow: 'POST /v1.1/litigation',
    shown: (page) => page.getByText('Trois colis percés'),
  }),
  'a ticket is new': () => {
    becomeClient(corvia, 'NORVANE');
    return {
      list: '/subcustomer/3201',
      sign: (page) => page.getByRole('tab', { name: 'Vue 360°' }),
      act: async (page) => {
        await follow(page, '/add-ticket/3201');
        await chooseOption(page, 'Type', 'Eclairage');
        await page.getByRole('textbox', { name: 'Description' }).fill('Plus de présentoir');
        await takePhoto(page, 'La place vide');
        await button(page, 'Enregistrer').click();
      },
      slow: 'POST /v1.1/litigation',
      shown: (page) => page.getByText('Plus de présentoir'),
    };
  },
  'a visit is deleted': () => {
    const id = copyOfVisit(corvia, '1,8016', { 'cmr-uid': 1011 });
    return {
      list: NEVER_VISITED,
      sign: nextVisit,
      act: async (page) => {
        await showVisit(page, id);
        await chooseInVisitMenu(page, 'Supprimer');
        await button(page.getByRole('dialog'), 'Supprimer').click();
      },
      slow: 'POST /v1.1/customer-interaction/',
      shown: (page) => page.getByTestId(`customer-event-list-${id}`),
      times: 0,
    };
  },
  'a claim is closed': () => {
    const claim = copyOf(corvia, 'litigation', '1,6002', { 'lit-uid': undefined, 'cmr-uid': 1011 });
    const path = `${NEVER_VISITED}${claim['@href']}`;
    return {
      list: NEVER_VISITED,
      sign: nextVisit,
      act: async (page) => {
        await page.locator(`a[href="${path}"]`).click();
        await page.getByRole('heading', { name: 'Détails' }).waitFor();
        await runAction(page, 'Clôturer');
        await button(page.getByRole('dialog'), 'Clôturer').click();
      },
      slow: 'POST /v1.1/litigation/',
      shown: (page) => page.getByText('Clôturé', { exact: true }),
    };
  },
  'a store check is validated': () => {
    const check = copyOf(corvia, 'collection', '1,7001', { uid: undefined, 'cmr-uid': 1011 });
    return {
      list: NEVER_VISITED,
      sign: nextVisit,
      act: async (page) => {
        await page.locator(`a[href$="/${check['id-resource']}"]`).click();
        await button(page, 'Valider').click();
        await button(page.getByRole('dialog', { name: 'Terminer le relevé' }), 'Valider').click();
      },
      slow: '/validate',
      shown: (page) => page.getByText('Transmis', { exact: true }),
    };
  },
  'an agreement is validated': () => ({
    list: '/customer/1001',
    sign: nextVisit,
    act: async (page) => {
      await unfoldBreakfast(page);
      await page.getByRole('link', { name: "prise d'accord 4002" }).click();
      await button(page, "Valider l'inscription").click();
    },
    slow: 'POST /v1.1/mko-contract/1,4002',
    look: unfoldBreakfast,
    shown: (page) => page.getByText('Signé, à transmettre'),
    // The list also shows another agreement with this status.
    times: 2,
  }),
  'an order has a new amount': () => {
    const order = copyOf(corvia, 'order', '1,5001', { 'orf-uid': undefined, 'cmr-uid': 1011 });
    return {
      list: NEVER_VISITED,
      sign: nextVisit,
      act: async (page) => {
        await page.locator(`a[href="${order['@href']}"]`).click();
        await typeQuantity(page, SHORTBREAD, 640);
        await page.keyboard.press('Enter');
        await backButton(page).click();
      },
      slow: `POST /v1.1${order['@href']}?`,
      shown: (page) => page.getByText(euros.format(Number(order.price))),
    };
  },
  "a claim's comment is new": () => ({
    list: '/customer/1001/litigation/1,6001',
    sign: (page) => page.getByTestId('new-comment'),
    act: async (page) => {
      await page.getByPlaceholder('Ajouter un commentaire').fill('Relancé ce matin');
      await screenButton(page, 'Enregistrer').click();
      await follow(page, '/media/1,103');
      await page.getByTestId('new-comment').waitFor({ state: 'detached' });
    },
    slow: 'POST /v1.1/note',
    shown: (page) => page.getByText('Relancé ce matin'),
  }),
  'a claim has a new photo': () => ({
    list: '/customer/1001/litigation/1,6001',
    sign: (page) => page.getByTestId('new-comment'),
    act: async (page) => {
      await page.locator('#media-gallery:enabled').setInputFiles(await smallPhoto(page));
      await filePhoto(page, 'Mise en avant', 'Présentoir');
      await page.getByPlaceholder('Commentaire', { exact: true }).fill('La preuve');
      await button(page, 'Insérer').click();
      await follow(page, '/media/1,103');
      await page.getByTestId('new-comment').waitFor({ state: 'detached' });
    },
    slow: 'POST /v1.1/media',
    shown: (page) => page.getByTestId('media-tile').filter({ hasText: 'La preuve' }),
  }),
  'a contact is archived': () => {
    const contact = copyOf(corvia, 'contact', '1,1001', { 'cmrshct-uid': undefined, 'last-name': 'Aaron' });
    return {
      list: '/contacts',
      sign: (page) => page.getByRole('region', { name: 'Contact' }),
      act: async (page) => {
        await follow(page, contact['@href']);
        await page.getByRole('region', { name: 'Contact' }).waitFor({ state: 'detached' });
        await runAction(page, 'Archiver');
        await button(page, 'Confirmer').click();
      },
      slow: 'POST /v1.1/contact/',
      shown: (page) => page.getByText('Aaron'),
      times: 0,
    };
  },
  'a contact is registered for a training': () => ({
    list: '/formation/1002/1,601',
    // Looks for the title only, because the registrations load only after the request that is being sent.
    sign: (page) => page.getByText('Atelier dégustation').first(),
    act: async (page) => {
      await page.getByRole('button', { name: /^Non-inscrits/ }).click();
      await page.locator('button[aria-label^="Inscrire"]').first().click();
      await follow(page, '/media/1,103');
      await page.getByRole('button', { name: /^Inscrits/ }).waitFor({ state: 'detached' });
    },
    slow: 'POST /v1.1/mko-contract',
    shown: (page) => button(page, 'Inscrits (3)'),
  }),
};

test.each(Object.entries(cases))('the list on display tells that %s', async (_name, prepare) => {
  const { list, sign, act, slow, look, shown, times = 1 } = prepare();
  const page = await corvia.signIn();
  await follow(page, list);
  await sign(page).waitFor();
  await untilSettled(page);
  const { sent, letGo } = await holdNext(page, slow);
  await act(page);
  await sent;
  await page.goBack();
  await sign(page).waitFor();
  await letGo();
  await look?.(page);
  await expect.poll(() => shown(page).count()).toBe(times);
  await untilDrawn(page);
  expect(await shown(page).count()).toBe(times);
});
