import type { Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { day, weekDay } from '../back-office/sample/days';
import { type Corvia, useCorvia } from './support/corvia';
import { button, follow, screenButton } from './support/gestures';
import { holdAnswer, holdRequest } from './support/heldBack';
import { mouse } from './support/pointers';
import { pickUp, pointAt, visitCard, weekOf } from './support/steps/agenda';
import { runAction } from './support/steps/claims';
import { chooseTheme } from './support/steps/photos';
import { chooseInVisitMenu, copyOfVisit, customerLink, heldVisit, showVisit } from './support/steps/visits';

const corvia = useCorvia();

interface Case {
  /** What the server holds of the record. */
  held(): unknown;
  /** The way to the first change. */
  open(page: Page): Promise<unknown>;
  /** The first change, up to the tap that sends it. */
  save(page: Page): Promise<unknown>;
  /** The request that takes its time then. */
  slow: string;
  /** Leaves for another place that has the record, and changes something else there. `answer` ends the wait. */
  goOn(page: Page, answer: () => Promise<unknown>): Promise<unknown>;
  /** What the server holds at the end. */
  both: unknown;
}

const MONDAY = weekDay(14);

/** In the week after next, which has no other. */
function visitToCome() {
  const id = copyOfVisit(corvia, '1,8014', {
    'cll-status': 0,
    'cll-date': MONDAY,
    'cll-start-time': '10:00:00',
    'cll-end-time': '11:00:00',
  });
  onTestFinished(() => void corvia.office.records.remove('customer-interaction', id));
  return id;
}

async function showWeekAfterNext(page: Page) {
  await page.getByTestId('agenda-menu-button').click();
  for (const monday of [7, 14]) {
    await button(page, 'Semaine suivante').click();
    await weekOf(page, weekDay(monday));
  }
}

async function openFromAgenda(page: Page, id: string) {
  await visitCard(page, id).click();
  await page.getByRole('link', { name: 'Fiche visite' }).click();
  await customerLink(page).waitFor();
}

const REPORT = { 'cll-note': 'Rayon plein' };

async function writeReport(page: Page) {
  await page.getByTestId('visit-report').getByRole('textbox').fill(REPORT['cll-note']);
  await screenButton(page, 'Enregistrer').click();
}

const cases: Record<string, () => Case> = {
  'a report, and a drag during which its answer comes': () => {
    const id = visitToCome();
    return {
      held: () => heldVisit(corvia, id),
      open: async (page) => {
        await showWeekAfterNext(page);
        await openFromAgenda(page, id);
      },
      save: writeReport,
      slow: 'POST /v1.1/customer-interaction/',
      goOn: async (page, answer) => {
        await page.goBack();
        await weekOf(page, MONDAY);
        const pointer = await mouse(page);
        await pickUp(pointer, visitCard(page, id));
        await pointer.move(await pointAt(page, MONDAY, 14.5));
        await answer();
        await pointer.up();
      },
      both: { ...REPORT, 'cll-start-time': '14:00:00' },
    };
  },
  'a report, and the start of the visit, which was read before': () => {
    const id = visitToCome();
    return {
      held: () => heldVisit(corvia, id),
      open: (page) => showVisit(page, id),
      save: writeReport,
      slow: 'POST /v1.1/customer-interaction/',
      goOn: async (page, answer) => {
        await page.goBack();
        const path = `/customer-interaction/${id}`;
        const read = await holdAnswer(page, `GET /v1.1${path}`, () => follow(page, path));
        await answer();
        await read();
        await screenButton(page, 'Visiter le client').click();
      },
      both: { ...REPORT, 'cll-status': 1 },
    };
  },
  "a report, and a new length in the pop-up of the customer's sheet": () => {
    const id = visitToCome();
    return {
      held: () => heldVisit(corvia, id),
      open: (page) => showVisit(page, id),
      save: writeReport,
      slow: 'POST /v1.1/customer-interaction/',
      goOn: async (page, answer) => {
        await customerLink(page).click();
        await button(page.getByRole('navigation', { name: 'Fiche client' }), 'Contacts').click();
        await answer();
        await screenButton(page, 'Retour').click();
        await page.getByTestId(`customer-event-list-${id}`).click();
        const popover = page.getByRole('dialog', { name: 'Visite' });
        await button(popover, 'Modifier').click();
        await popover.getByLabel('Durée').click();
        await page.getByRole('menuitemradio', { name: '2 heures' }).click();
        await button(popover, 'Enregistrer').click();
      },
      both: { ...REPORT, 'cll-end-time': '12:00:00' },
    };
  },
  'a drag, and the mark of an important visit': () => {
    const id = visitToCome();
    return {
      held: () => heldVisit(corvia, id),
      open: showWeekAfterNext,
      save: async (page) => {
        const pointer = await mouse(page);
        await pickUp(pointer, visitCard(page, id));
        await pointer.move(await pointAt(page, MONDAY, 14.5));
        await pointer.up();
        await visitCard(page, id).getByText('14:00 - 15:00').waitFor();
      },
      slow: 'POST /v1.1/customer-interaction/',
      goOn: async (page, answer) => {
        await openFromAgenda(page, id);
        await chooseInVisitMenu(page, 'Modifier la visite');
        await page.getByRole('switch', { name: 'Visite importante' }).waitFor();
        await answer();
        await page.getByRole('switch', { name: 'Visite importante' }).check();
        await screenButton(page, 'Enregistrer').click();
      },
      both: { 'cll-start-time': '14:00:00', 'cll-important': 1 },
    };
  },
};

test.each(Object.entries(cases))('%s', async (_name, prepare) => {
  const { held, open, save, slow, goOn, both } = prepare();
  const page = await corvia.signIn('demo', { hasTouch: true });
  await open(page);
  const answer = holdRequest(corvia, page, slow);
  await save(page);
  await goOn(page, answer);
  await expect.poll(held).toMatchObject(both as object);
});
