import type { BrowserContextOptions } from 'playwright-core';
import { describe, expect, test } from 'vitest';
import { weekDay } from '../../back-office/sample/days';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { button, dialog, follow, screenButton } from '../support/gestures';
import { heldBack } from '../support/heldBack';
import { shiftClock } from '../support/journeyClock';
import { untilSettled } from '../support/patience';
import { finger, mouse } from '../support/pointers';
import { middleOf, pickUp, pointAt, showHoursFrom, slide, visitCard, weekOf } from '../support/steps/agenda';

const corvia = useCorvia();

const posts = () =>
  corvia.office.requests.filter(({ method, path }) => method === 'POST' && /customer-interaction|task/.test(path));
const lastPost = () => JSON.parse(posts().at(-1)?.body ?? '{}').resource;

function heldTimes(id: string) {
  const visit = corvia.office.records.find('customer-interaction', id);
  return `${visit?.['cll-date']} ${visit?.['cll-start-time']} ${visit?.['cll-end-time']}`;
}

/** Opens next week, whose visits are all still to come, whichever day it is. */
async function openNextWeek(options: BrowserContextOptions = {}) {
  const page = await corvia.signIn('demo', { hasTouch: true, ...options });
  await page.getByTestId('agenda-menu-button').click();
  await page.getByRole('button', { name: 'Semaine suivante' }).click();
  await weekOf(page, weekDay(7));
  return page;
}

describe.each([
  ['a finger', finger, '1,9021', 3],
  ['the mouse', mouse, '1,9023', 1],
])('with %s', (_name, pointerOf, id, weekday) => {
  test('a visit goes through the side zone into the next week, and is made longer there', async () => {
    const page = await openNextWeek();
    const pointer = await pointerOf(page);
    const day = weekDay(14 + weekday);
    const slowWeek = heldBack();
    corvia.office.delay(`end-date%3E=${weekDay(14)}`, slowWeek.until);

    await pickUp(pointer, visitCard(page, id));
    const friday = await pointAt(page, weekDay(11), 12);
    await pointer.move(friday);
    await page
      .locator(`[data-day="${weekDay(11)}"]`)
      .locator(visitCard(page, id))
      .waitFor();
    await pointer.move({ x: 1270, y: friday.y });
    await page.locator(`[data-day="${day}"]`).waitFor({ state: 'attached' });
    // The visit is held by its middle, and dropped while its new week still loads.
    await pointer.move(await pointAt(page, day, 13.5));
    await pointer.up();
    await expect.poll(() => heldTimes(id)).toBe(`${day} 13:00:00 14:00:00`);
    slowWeek.letGo();

    const handle = await middleOf(visitCard(page, id).locator('[data-anchor-role=bottom]'));
    await slide(pointer, handle, await pointAt(page, day, 15.5));
    await pointer.up();
    await expect.poll(() => heldTimes(id)).toBe(`${day} 13:00:00 15:30:00`);
    await page.locator(`[data-day="${day}"]`).getByText('13:00 - 15:30').waitFor();
    expect(lastPost()).toMatchObject({ 'id-resource': id, 'cll-status': 0, 'cll-end-time': '15:30:00' });
  });
});

test('on a phone a finger scrolls the hours, swipes the week and taps empty time; none triggers another', async () => {
  const page = await openNextWeek({ viewport: PHONE });
  const pointer = await finger(page);
  const area = page.getByTestId('time-area');
  const scrolled = () => area.evaluate((hours) => Math.round(hours.scrollTop));
  const form = page.getByRole('dialog', { name: 'Création de Visite' });
  const postsBefore = posts().length;

  const atEight = await scrolled();
  const empty = await pointAt(page, weekDay(10), 13);
  await slide(pointer, empty, { x: empty.x - 15, y: empty.y - 120 });
  await pointer.up();
  await expect.poll(scrolled).toBe(atEight + 120);
  expect(await page.locator(`[data-day="${weekDay(10)}"]`).isVisible()).toBe(true);

  await slide(pointer, { x: 330, y: empty.y }, { x: 130, y: empty.y + 10 });
  await pointer.up();
  await weekOf(page, weekDay(14));
  await page.getByTestId('week-skeleton').waitFor({ state: 'detached' });
  expect(await form.count()).toBe(0);

  const tapped = await pointAt(page, weekDay(16), 9.2);
  await page.touchscreen.tap(tapped.x, tapped.y);
  await form.getByText('Choisissez un client').click();
  await page.getByPlaceholder('Rechercher').last().fill('Noël & Fils');
  await page.getByText("L'Épicerie Noël & Fils").first().click();
  await form.getByRole('switch', { name: 'Visite importante' }).check();
  await form.getByRole('button', { name: 'Créer la visite' }).click();
  await page
    .locator(`[data-day="${weekDay(16)}"]`)
    .getByRole('button', { name: 'Noël & Fils' })
    .waitFor();

  await untilSettled(page);
  expect(posts()).toHaveLength(postsBefore + 1);
  expect(lastPost()).toEqual({
    '@rel': 'customer-interaction',
    'cll-status': '0',
    'slf-uid': '1',
    'usr-uid': '101',
    'cll-type': '0',
    'cmr-uid': '1001',
    'cll-date': weekDay(16),
    'cll-start-time': '9:0',
    'cll-end-time': '10:0',
    'cll-important': 1,
  });
});

test('a refused move goes back and says why', async () => {
  const page = await openNextWeek();
  const pointer = await mouse(page);
  const answer = heldBack();
  corvia.office.delay('POST /v1.1/customer-interaction', answer.until);
  corvia.office.fail('POST /v1.1/customer-interaction', {
    status: 409,
    body: { resource: { prompt: 'Le magasin est fermé ce jour-là.' } },
  });
  const on = (day: number) => page.locator(`[data-day="${weekDay(day)}"]`).locator(visitCard(page, '1,9022'));

  await pickUp(pointer, visitCard(page, '1,9022'));
  await pointer.move(await pointAt(page, weekDay(10), 12.5));
  await pointer.up();
  await page.getByTestId('drag-overlay').waitFor({ state: 'detached' });
  await on(10).getByText('12:00 - 13:00').waitFor();
  answer.letGo();
  await page.getByText('Le magasin est fermé ce jour-là.').waitFor();
  await on(7).getByText('11:00 - 12:00').waitFor();
  expect(await on(10).count()).toBe(0);
});

test('a second finger ends a drag, and nothing is saved', async () => {
  const page = await openNextWeek();
  const pointer = await finger(page);
  const postsBefore = posts().length;
  const on = (day: number) => page.locator(`[data-day="${weekDay(day)}"]`).locator(visitCard(page, '1,9022'));

  await pickUp(pointer, visitCard(page, '1,9022'));
  await pointer.move(await pointAt(page, weekDay(10), 12.5));
  await on(10).waitFor();
  await page.getByTestId('week-view').dispatchEvent('pointerdown', { pointerId: 99, isPrimary: false });
  await on(7).waitFor();
  await pointer.up();
  expect(await page.getByTestId('drag-overlay').count()).toBe(0);
  await untilSettled(page);
  expect(posts()).toHaveLength(postsBefore);
});

test('a task opened late in the evening ends the next day, and keeps its note when the server refuses it', async () => {
  const page = await openNextWeek();
  await page.clock.setFixedTime(`${weekDay(7)}T23:05:00`);
  corvia.office.fail('POST /v1.1/task', { status: 400, times: 1 });
  await page.getByRole('button', { name: 'Ajouter', exact: true }).click();
  await page.getByRole('button', { name: 'Tâche', exact: true }).click();
  const form = page.getByRole('dialog', { name: 'Création de tâche' });
  await form.getByText('Accompagnement Terrain').waitFor();
  await form.getByLabel('Note').fill('Inventaire');
  await form.getByRole('button', { name: 'Créer la tâche' }).click();
  await page.getByText('Erreur 400').waitFor();
  await form.getByRole('button', { name: 'Créer la tâche' }).click();

  await page.getByTestId('week-view').getByText('Inventaire').nth(1).waitFor({ state: 'attached' });
  expect(lastPost()).toEqual({
    '@rel': 'task',
    'usr-uid': '101',
    'apptp-uid': '9',
    date: weekDay(7),
    'start-time': '23:5',
    'end-date': weekDay(8),
    'end-time': '0:5',
    note: 'Inventaire',
  });
});

test('by keyboard a task is opened and changed; a refused note is still there, and an emptied date comes back', async () => {
  const page = await openNextWeek();
  const card = page.locator('[data-event="task/1,508"]');
  const popover = page.getByRole('dialog', { name: 'Tâche' });
  corvia.office.fail('POST /v1.1/task', { status: 500, times: 1 });

  await card.press('Enter');
  await popover.getByRole('button', { name: 'Modifier' }).press('Enter');
  await popover.getByLabel('Note').fill('Rapport du mois');
  await popover.getByRole('button', { name: 'Enregistrer' }).press('Enter');
  await page.getByText('Erreur 500').waitFor();
  await card.getByText('Rapport du mois').waitFor({ state: 'detached' });

  await card.press('Enter');
  expect(await popover.getByLabel('Note').inputValue()).toBe('Rapport du mois');
  expect(await accessibilityFaults(page)).toEqual([]);
  const date = corvia.office.records.find('task', '1,508')?.date;
  await popover.getByRole('spinbutton').first().press('ArrowUp');
  for (const key of ['ControlOrMeta+a', 'Delete']) await page.keyboard.press(key);
  await popover.getByRole('button', { name: 'Enregistrer' }).press('Enter');
  await page.getByText('Veuillez saisir une date valide').waitFor();
  await expect.poll(() => corvia.office.records.find('task', '1,508')).toMatchObject({ date, note: 'Rapport du mois' });
});

test('a week whose tasks cannot be read shows its visits, and can be read again', async () => {
  corvia.office.fail('GET /v1.1/task', { status: 400 });
  const page = await openNextWeek();
  await visitCard(page, '1,9022').waitFor();
  corvia.office.restore();
  await page.getByRole('alert').getByRole('button', { name: 'Réessayer' }).click();
  await page.locator('[data-event="task/1,502"]').waitFor();
});

test('from a customer’s sheet a visit is added at the proposed hour, moved in its day, and is the next one', async () => {
  const page = await corvia.signIn();
  // A Monday in a week without events, whatever the day and the hour of this run.
  const monday = weekDay(21);
  await page.addInitScript(shiftClock, Date.parse(`${monday}T10:06:00`) - Date.now());
  await page.goto(`${corvia.url}/customer/1002`);
  const nextVisit = page.getByTestId('next-visit');
  await nextVisit.getByText('Aucune visite prévue').waitFor();

  await page.getByRole('button', { name: 'Ajouter une visite' }).click();
  const form = page.getByRole('dialog', { name: 'Création de Visite' });
  const edited = form.getByTestId('edited-event');
  await edited.getByText('10:10 - 11:10').waitFor();
  await showHoursFrom(page, 8);
  await edited.hover();
  const pointer = await mouse(page);
  await slide(pointer, await middleOf(edited), await pointAt(page, monday, 13));
  await pointer.up();
  await edited.getByText('12:30 - 13:30').waitFor();
  expect(await form.getByLabel('Début').inputValue()).toBe('12:30');
  expect(await accessibilityFaults(page)).toEqual([]);

  await form.getByRole('button', { name: 'Créer la visite' }).click();
  await nextVisit.getByText('12:30 - 13:30').waitFor();
  expect(lastPost()).toMatchObject({ 'cmr-uid': '1002', 'cll-date': monday, 'cll-start-time': '12:30' });
});

test('a visit from a customer’s sheet takes up nothing that a 503 has interrupted for another customer', async () => {
  const page = await corvia.signIn();
  await follow(page, '/customers');
  await button(page, 'Ajouter une visite : 100 % Bio Grenoble').click();
  await button(dialog(page), /^100 % Bio Grenoble/).click();
  await button(dialog(page).last(), /^Aband Primeurs/).click();
  await dialog(page).getByRole('switch', { name: 'Visite importante' }).click();
  corvia.office.fail('POST /v1.1/customer-interaction', { status: 503, times: 1 });
  await button(page, 'Créer la visite').click();
  await button(page, 'Réessayer').click();
  await follow(page, '/customer/1003');
  await button(page, 'Ajouter une visite').click();
  await button(page, 'Créer la visite').click();
  await dialog(page).waitFor({ state: 'detached' });
  const { 'cmr-uid': customer, 'cll-important': isImportant } = lastPost();
  expect([customer, isImportant]).toEqual(['1003', undefined]);
});

test('a visit that is half out of sight stays when a long press wavers, and keeps its hours when it goes sideways', async () => {
  const page = await openNextWeek();
  const pointer = await finger(page);
  const postsBefore = posts().length;
  await showHoursFrom(page, 11.6);
  const middle = await pointAt(page, weekDay(7), 11.8);
  // Beside the handle that shows after the first press.
  const pressed = { ...middle, x: middle.x - 50 };
  /** Waits long enough for the hours to scroll, if they did. */
  const rest = () => page.evaluate(() => new Promise((rested) => setTimeout(rested, 200)));

  await pointer.down(pressed);
  await page.getByTestId('drag-overlay').waitFor();
  await pointer.move({ x: pressed.x, y: pressed.y + 2 });
  await rest();
  await pointer.up();
  await page.getByTestId('drag-overlay').waitFor({ state: 'detached' });
  await untilSettled(page);
  expect(posts()).toHaveLength(postsBefore);

  await pointer.down(pressed);
  await page.getByTestId('drag-overlay').waitFor();
  await pointer.move({ ...pressed, x: (await pointAt(page, weekDay(8), 11)).x });
  await rest();
  await pointer.up();
  await expect.poll(() => heldTimes('1,9022')).toBe(`${weekDay(8)} 11:00:00 12:00:00`);
});

test("a note typed in a task's pop-up is also in its form, and no longer a draft once the form is saved", async () => {
  const page = await openNextWeek();
  const card = page.locator('[data-event="task/1,508"]');
  const popover = page.getByRole('dialog', { name: 'Tâche' });
  await card.press('Enter');
  await popover.getByRole('button', { name: 'Modifier' }).press('Enter');
  await popover.getByLabel('Note').fill('Rapport');
  await follow(page, '/modify-task/1,508');
  // The pop-up has a field of that name too.
  await popover.waitFor({ state: 'detached' });
  expect(await page.getByLabel('Note').inputValue()).toBe('Rapport');
  await page.getByLabel('Note').fill('Bilan');
  await screenButton(page, 'Enregistrer').click();
  await card.getByText('Bilan').waitFor();
  await card.press('Enter');
  await popover.getByText('Bilan').waitFor();
});
