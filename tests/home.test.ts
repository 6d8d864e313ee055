import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { day, weekDay } from '../back-office/sample/days';
import { accessibilityFaults } from './support/accessibility';
import { PHONE, useCorvia } from './support/corvia';
import { button, follow } from './support/gestures';
import { heldBack } from './support/heldBack';
import { shiftClock } from './support/journeyClock';
import { submitSignIn } from './support/submitSignIn';

const corvia = useCorvia();

const customersTile = (page: Page) => page.getByRole('link', { name: /^Mes clients \d+ à visiter/ });
const orderMenus = (page: Page) => page.getByRole('button', { name: /^Plus d'actions/ });

async function deleteLastOrder(page: Page) {
  const before = await page.locator('a[href^="/order/"]').last().getAttribute('href');
  await orderMenus(page).last().click();
  await page.getByRole('menuitem', { name: /^Supprimer/ }).click();
  await button(page, 'Supprimer').click();
  await page.locator(`a[href="${before}"]`).waitFor({ state: 'detached' });
}

test('on a phone each section fills by itself, a failed tile tries again, and a new visit takes its place', async () => {
  const coverage = heldBack();
  corvia.office.delay('CouvertureVisite', coverage.until);
  corvia.office.fail('GET /v1.1/litigation?', { status: 404, times: 1 });
  corvia.office.fail('GET /v1.1/task?', { status: 404, times: 1 });
  const page = await corvia.open('/', { viewport: PHONE, hasTouch: true });
  // A working day whose free hours are known, because a new visit is proposed only on working days.
  await page.clock.setFixedTime(`${weekDay(7)}T10:00:00`);
  await submitSignIn(page);
  const agenda = page.getByTestId('agenda-of-day');
  const times = () => agenda.getByText(/^\d\d:\d\d - \d\d:\d\d$/).allInnerTexts();

  await agenda.getByText('09:00 - 10:00').waitFor();
  await agenda.getByRole('button', { name: 'Réessayer' }).tap();
  await agenda.getByText('16:00 - 17:00').waitFor();
  await button(page, 'Réclamations Lecture impossible. Réessayer').tap();
  await button(page, /^Réclamations 2\d en cours/).waitFor();
  await button(page, /^Relevés \d+ non validés/).tap();
  await page.getByText('Halles Bellerive Lyon Part-Dieu').last().waitFor();
  await button(page, 'Retour').tap();

  expect(await customersTile(page).count()).toBe(0);
  const review = button(page, /^Bilan du secteur/);
  const reviewPlace = await review.boundingBox();
  coverage.letGo();
  await customersTile(page).waitFor();
  expect(await review.boundingBox()).toEqual(reviewPlace);
  expect(await accessibilityFaults(page)).toEqual([]);

  await button(page, 'Ajouter une visite').tap();
  await page.getByText('Choisissez un client').tap();
  await page.getByPlaceholder('Rechercher').last().fill('Petite Cave du Vieux');
  await page.getByText('La Petite Cave du Vieux Port').first().tap();
  await button(page, 'Créer la visite').tap();
  await agenda.getByText('La Petite Cave du Vieux Port').waitFor();
  expect(await times()).toEqual(['09:00 - 10:00', '11:00 - 12:00', '12:30 - 13:30', '16:00 - 17:00']);
});

test('over night the home screen and the agenda turn to the new day, as soon as the tablet wakes up', async () => {
  const page = await corvia.signIn();
  const wakeUpOn = async (day: string) => {
    await page.evaluate(shiftClock, Date.parse(`${day}T07:30`) - (await page.evaluate(() => Date.now())));
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  };
  const agenda = page.getByTestId('agenda-of-day');
  await agenda.getByText("Aujourd'hui").waitFor();
  // The tablet wakes up a moment before its network does.
  await page.context().setOffline(true);
  await wakeUpOn(weekDay(7));
  await agenda.getByRole('button', { name: 'Réessayer' }).waitFor();
  await page.context().setOffline(false);
  const spokenDay = new Date(`${weekDay(7)}T12:00`).toLocaleDateString('fr', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
  });
  await page.getByText(`${spokenDay} Aujourd'hui`).waitFor();
  await agenda.getByText('16:00 - 17:00').waitFor();

  await page.getByTestId('agenda-menu-button').click();
  const today = page.getByTestId('week-view').locator('.today');
  const showsToday = (day: number) =>
    expect.poll(() => today.innerText()).toMatch(new RegExp(`${Number(weekDay(day).slice(8))}$`));
  await showsToday(7);
  await wakeUpOn(weekDay(15));
  await showsToday(15);

  // "Today" leads back to the same weekday of this week, which is another day than today.
  await button(page, 'Semaine suivante').click();
  await wakeUpOn(weekDay(16));
  await button(page, "Aujourd'hui").click();
  await showsToday(16);
  await wakeUpOn(weekDay(21));
  await showsToday(21);

  const openCustomer = async () => {
    await follow(page, '/customer/1001');
    await page.getByTestId('week-view').waitFor({ state: 'detached' });
  };
  await openCustomer();
  await wakeUpOn(weekDay(28));
  await page.goBack();
  await showsToday(28);

  await button(page, 'Semaine précédente').click();
  await openCustomer();
  await wakeUpOn(weekDay(35));
  await page.goBack();
  await page.locator(`[data-day="${weekDay(21)}"]`).waitFor();
});

test('all orders are counted and reached, and a deletion shows in list and tile', async () => {
  const page = await corvia.signIn();
  await button(page, 'Commandes 27 non validées').click();
  await button(page, 'Page 2').click();
  await page.locator('a[href="/order/1,5078"]').waitFor();
  expect(await orderMenus(page).count()).toBe(7);
  expect(await accessibilityFaults(page)).toEqual([]);

  await deleteLastOrder(page);
  expect(await orderMenus(page).count()).toBe(6);
  await button(page, 'Retour').click();
  await button(page, 'Commandes 26 non validées').waitFor();
});

test('a deletion that empties the last page steps back', async () => {
  for (let uid = 5073; uid <= 5078; uid++) corvia.office.records.remove('order', `1,${uid}`);
  const page = await corvia.signIn();
  await button(page, 'Commandes 21 non validées').click();
  await button(page, 'Page 2').click();
  await deleteLastOrder(page);
  expect(await orderMenus(page).count()).toBe(20);
});

test('the sector review leads from a weak customer to his sales, and the report shows in its frame', async () => {
  const page = await corvia.signIn();
  await button(page, /^KPI secteur/).click();
  await page.frameLocator('iframe').getByText('Secteur Alpes').waitFor();
  await button(page, 'Retour').click();

  await button(page, /^Bilan du secteur/).click();
  await page.getByText('Excellence').waitFor();
  expect(await page.locator('circle > title').count()).toBe(3);
  await button(page, 'Flops').click();
  const flops = page.getByRole('listitem').filter({ hasText: /\d pts$/ });
  expect(await flops.count()).toBe(3);
  expect(await accessibilityFaults(page)).toEqual([]);

  corvia.office.fail('CommandeClient', { status: 404, times: 1 });
  await flops.last().getByRole('link').click();
  await button(page, 'Analyse CA').click();
  await button(page, 'Réessayer').click();
  await button(page, 'Biscuits').click();
  await page.getByRole('rowheader', { name: 'Galettes' }).waitFor();
  await page.getByRole('columnheader', { name: `jan-${day(0).slice(2, 4)}` }).waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
});

test('two customers far apart in the coverage arrive in the planning', async () => {
  const page = await corvia.signIn();
  await customersTile(page).click();
  const table = page.getByRole('table');
  const row = (code: string) => table.getByRole('row').filter({ hasText: code });
  await button(page, 'Code').press('Enter');
  await table.locator('[aria-sort=ascending]', { hasText: 'Code' }).waitFor();
  expect(await page.getByPlaceholder('Rechercher par nom').count()).toBe(0);
  expect(await accessibilityFaults(page)).toEqual([]);

  await table.getByLabel('Tout sélectionner').click();
  await page.getByText('1375 clients sélectionnés').waitFor();
  await table.getByLabel('Tout sélectionner').click();
  await row('C001001').getByRole('checkbox').click();
  await page.getByText('1 client sélectionné').waitFor();
  await table.evaluate(({ parentElement }) => parentElement?.scrollTo(0, 1_000_000));
  await row('C002500').getByRole('checkbox').click();
  expect(await table.getByRole('row').count()).toBeLessThan(30);

  await button(page, 'Planifier les visites').click();
  await page.waitForURL('**/agenda-planification');
  for (const cmrUid of [1001, 2500]) {
    await page
      .getByText(String(corvia.office.records.find('customer', cmrUid)?.name))
      .first()
      .waitFor();
  }
});

test("the turnover's chart shows, and its library was not asked for before", async () => {
  const page = await corvia.signIn();
  const hasLibrary = () =>
    page.evaluate(() => performance.getEntriesByType('resource').some(({ name }) => name.includes('TurnoverChart')));
  await page.getByTestId('customers-menu-button').click();
  await page.getByRole('tab', { name: "Chiffre d'affaires" }).click();
  await page.getByRole('row', { name: /100 % Bio Grenoble.* 0\s€ 0\s€ —/ }).waitFor();
  expect(await hasLibrary()).toBe(false);

  await button(page, 'Graphique').click();
  const isDrawn = () =>
    page.locator('#chartdiv canvas').evaluate((canvas: HTMLCanvasElement) =>
      canvas
        .getContext('2d')
        ?.getImageData(0, canvas.height / 2, canvas.width, 1)
        .data.some(Boolean),
    );
  await expect.poll(isDrawn).toBe(true);
  expect(await hasLibrary()).toBe(true);
  expect(await accessibilityFaults(page)).toEqual([]);
});
