/*
 * Plans visits for customers ticked in the customer list: cards from a waiting list are placed on
 * the hours by finger or keyboard, then confirmed in one go. Until the confirmation succeeds, a
 * placed visit exists on the page alone, marked by a temp- identifier, and the tests use that mark
 * to tell it from a created one. Most of the checks concern interruptions, such as a refusal, an
 * outage, the back key or a slow answer, after which nothing may be lost or created twice. Days
 * are counted from the Monday of the present week, which is weekDay(0).
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { weekDay } from '../../back-office/sample/days';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { button, follow } from '../support/gestures';
import { heldBack, holdNext } from '../support/heldBack';
import { untilSettled } from '../support/patience';
import { finger } from '../support/pointers';
import { middleOf, pointAt, slide, weekOf } from '../support/steps/agenda';

const corvia = useCorvia();

/**
 * The order counts: these are customers 1001, 1002 and 1003, and the tests rely on those numbers
 * when they compare requests and stored visits.
 */
const SHOPS = ["L'Épicerie Noël & Fils", 'Halles Bellerive Lyon Part-Dieu', '100 % Bio Grenoble'];

/** Ticks so many of these shops, and opens their planning. */
async function openPlanning(count: number) {
  const page = await corvia.signIn('demo', { hasTouch: true });
  await page.getByTestId('customers-menu-button').click();
  for (const [index, name] of SHOPS.slice(0, count).entries()) {
    await page.getByPlaceholder('Rechercher par nom').fill(name);
    await page.getByRole('checkbox', { name }).first().click();
    // Waits for the count after each tick, so the next search does not start before the page has
    // taken the tick into account.
    await page.getByText(new RegExp(`^${index + 1} clients? sélectionné`)).waitFor();
  }
  await page.getByRole('button', { name: /^Planifier l(a|es) visite/ }).click();
  return page;
}

/**
 * Without a name this matches all the cards still waiting, which lets a test count them.
 */
const waiting = (page: Page, name?: string) => page.getByTestId('customers-to-plan').getByRole('button', { name });
/** Whether the hours are scrolled to this element. */
const isInSight = (element: Locator) =>
  element.evaluate((card) => {
    // The card must lie wholly between the top and bottom of the hours; one that is partly cut off
    // counts as out of sight. Outside a time area the result is undefined, which fails the check
    // as well.
    const [inner, outer] = [card, card.closest('[data-testid=time-area]')].map((box) => box?.getBoundingClientRect());
    return inner && outer && inner.top >= outer.top && inner.bottom <= outer.bottom;
  });
const placed = (page: Page, name: string) => page.locator('[data-event*="temp-"]').filter({ hasText: name });

test('three customers are placed in two weeks, one is put back, and a refused creation stays to be tried again', async () => {
  const [first = '', second = '', third = ''] = SHOPS;
  const page = await openPlanning(3);
  const pointer = await finger(page);
  // The argument is the Monday expected after the click, so the pointer does not start on a week
  // that is still changing.
  const nextWeek = async (monday: number) => {
    await page.getByRole('button', { name: 'Semaine suivante' }).click();
    await weekOf(page, weekDay(monday));
  };
  const place = async (name: string, day: number, hour: number) => {
    const { x, y } = await pointAt(page, weekDay(day), hour);
    // The visit starts at the time under the top edge of the preview, which lies above the pointer.
    await slide(pointer, await middleOf(waiting(page, name)), { x, y: y + 36 });
    await pointer.up();
    await placed(page, name).waitFor();
  };

  await nextWeek(7);
  // Day 10 is the Thursday of next week, 7 plus 3. Further down, hour 11.25 on day 15 means 11:15
  // on the Tuesday of the week after.
  await place(first, 10, 10);
  await nextWeek(14);
  await place(second, 15, 11.25);
  await place(third, 16, 14);
  expect(await waiting(page).count()).toBe(0);

  await pointer.down(await middleOf(placed(page, third)));
  // The overlay shows that the card has been picked up. A finger that moves before that could
  // scroll instead of dragging.
  await page.getByTestId('drag-overlay').waitFor();
  await pointer.move(await middleOf(page.getByTestId('customers-to-plan')));
  await page.getByText('Remettre dans la liste').waitFor();
  await pointer.up();
  await waiting(page, third).waitFor();

  const visits = () =>
    corvia.office.requests
      .filter(({ method, path }) => method === 'POST' && path.includes('customer-interaction'))
      .map(({ body }) => JSON.parse(body).resource)
      .map((visit) => `${visit['cmr-uid']} ${visit['cll-date']} ${visit['cll-start-time']} ${visit['cll-end-time']}`);
  // The refusal hits the first creation, so the first shop stays placed while the second is
  // created.
  corvia.office.fail('POST /v1.1/customer-interaction', { status: 409, times: 1 });
  await page.getByRole('button', { name: 'Confirmer' }).click();
  await page.getByText('Certaines visites n’ont pas été créées').waitFor();
  await page.locator('[data-event]:not([data-event*="temp-"])').filter({ hasText: second }).waitFor();
  expect(await placed(page, second).count()).toBe(0);
  expect(await waiting(page).count()).toBe(1);

  await page.getByRole('button', { name: 'Confirmer' }).click();
  await page.waitForURL('**/agenda');
  const ofFirst = `1001 ${weekDay(10)} 10:00:00 11:00:00`;
  // The list holds the refused request too: first, second, then first again. The second
  // confirmation must not send the second shop again, and the third was never sent, as it went
  // back to the waiting list.
  expect(visits()).toEqual([ofFirst, `1002 ${weekDay(15)} 11:15:00 12:15:00`, ofFirst]);
  expect(await page.evaluate(() => localStorage.getItem('customersToSchedule'))).toBe('[]');
  await weekOf(page, weekDay(0));
  // Going back from the agenda leads to the customers and not to the finished planning, which must
  // leave no entry in the history.
  await page.goBack();
  await page.waitForURL('**/customers');
});

test('on a phone twenty customers keep their height, and a finger on a card scrolls to the others', async () => {
  const page = await corvia.signIn('demo', { viewport: PHONE, hasTouch: true });
  const twenty = Array.from({ length: 20 }, (_, index) => String(1101 + index));
  // Fills the stored selection directly with customers 1101 to 1120, which spares twenty ticks in
  // the list.
  await page.evaluate((ticked) => localStorage.setItem('customersToSchedule', ticked), JSON.stringify(twenty));
  await follow(page, '/agenda-planification');
  const from = await middleOf(waiting(page).nth(3));
  const list = page.getByTestId('customer-cards-list');
  // A card squeezed by its neighbours has content taller than its box. Collecting the texts, and
  // not just a number, makes a failure name the cards concerned.
  const overflowing = await list.evaluate(({ children }) =>
    [...children].filter((card) => card.scrollHeight > card.clientHeight).map((card) => card.textContent),
  );
  expect(overflowing).toEqual([]);

  const pointer = await finger(page);
  // Moving the finger 150 pixels up must scroll the list by just as much; a drag started by the
  // touch would leave the list where it is.
  await slide(pointer, from, { x: from.x, y: from.y - 150 });
  await pointer.up();
  await expect.poll(() => list.evaluate(({ scrollTop }) => Math.round(scrollTop))).toBe(150);
});

test('the device’s back key asks first, each time, and then leads back to the customers', async () => {
  const [shop = ''] = SHOPS;
  const page = await openPlanning(1);
  const question = page.getByRole('dialog', { name: 'Souhaitez-vous quitter la planification' });
  await page.getByRole('button', { name: 'Semaine suivante' }).click();
  await waiting(page, shop).press('Enter');
  await placed(page, shop).waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  // The question opens over the pop-up, and both of them keep the focus.
  await placed(page, shop).click();
  await page.getByRole('dialog', { name: 'Visite' }).waitFor();
  await page.goBack();
  await question.getByRole('button', { name: 'Continuer' }).click();
  await question.waitFor({ state: 'detached' });
  expect(await placed(page, shop).count()).toBe(1);

  // The second step back must raise the question again, so staying the first time has to set up
  // the guard anew.
  await page.goBack();
  await question.getByRole('button', { name: 'Quitter' }).click();
  await page.waitForURL('**/customers');
  // Quitting also clears the selection: the shop is no longer ticked.
  await page.getByRole('checkbox', { name: shop, checked: false }).waitFor();
});

test('a confirmation reads the visit types that could not be read before, and tells of no success if the user goes back', async () => {
  const [shop = ''] = SHOPS;
  const ofTypes = 'enum?name=CllType';
  corvia.office.fail(ofTypes, { status: 500 });
  const page = await openPlanning(1);
  await waiting(page, shop).press('Enter');
  await placed(page, shop).waitFor();
  // For five seconds a failed read is not repeated.
  await page.waitForTimeout(5000);
  corvia.office.restore();

  const { until, letGo } = heldBack();
  corvia.office.delay(ofTypes, until);
  await button(page, 'Confirmer').click();
  // One held request shows that the confirmation has begun and is waiting for the visit types.
  // Going back before this point would not interrupt anything.
  await expect.poll(() => corvia.office.held.size).toBe(1);
  await page.goBack();
  await button(page, 'Continuer').click();
  letGo();
  await untilSettled(page);
  expect(await page.getByText(/bien été créée/).count()).toBe(0);

  await button(page, 'Confirmer').click();
  await page.getByText('La visite a bien été créée').waitFor();
  await page.waitForURL('**/agenda');
});

// The number is the day of the week counted from Monday as 0. From both days the visit has to land
// on weekDay(7), the Monday that follows.
test.each([
  ['Friday evening', 4],
  ['Sunday', 6],
])(
  'a visit placed by keyboard on a %s lies on Monday, and is still there after the service page',
  async (_day, place) => {
    const [shop = ''] = SHOPS;
    const page = await openPlanning(1);
    // Fixes what the page reads as the present time, while its timers run on.
    await page.clock.setFixedTime(`${weekDay(place)}T17:30:00`);
    await page.getByRole('button', { name: "Aujourd'hui" }).click();
    await waiting(page, shop).press('Enter');
    const visit = page.locator(`[data-day="${weekDay(7)}"]`).locator(placed(page, shop));
    await visit.waitFor();
    expect(await isInSight(visit)).toBe(true);

    corvia.office.fail('GET /v1.1/task', { status: 503, times: 1 });
    await page.getByRole('button', { name: 'Semaine suivante' }).click();
    await page.waitForURL('**/service-unavailable');
    await page.getByRole('button', { name: 'Réessayer' }).click();
    await page.getByRole('button', { name: 'Semaine précédente' }).click();
    await placed(page, shop).waitFor();
    // The outage took the user away without a choice of their own, so the question about leaving
    // must not be open on return.
    expect(await page.getByRole('dialog').count()).toBe(0);
  },
);

/** How many visits each of these customers has on the server. */
const visitCounts = (...cmrUids: number[]) => {
  const visits = corvia.office.records.all('customer-interaction');
  return cmrUids.map((cmrUid) => visits.filter((visit) => Number(visit['cmr-uid']) === cmrUid).length);
};

test('a confirmation stops at an outage and at the back key, and the next one creates no visit twice', async () => {
  const page = await openPlanning(3);
  await page.getByRole('button', { name: 'Semaine suivante' }).click();
  for (const shop of SHOPS) {
    await waiting(page, shop).press('Enter');
    await placed(page, shop).waitFor();
  }
  // The sample customers may already have visits, so the counts are compared with this starting
  // point and not with fixed numbers.
  const before = visitCounts(1001, 1002, 1003);
  const confirm = page.getByRole('button', { name: 'Confirmer' });
  corvia.office.fail('POST /v1.1/customer-interaction', { status: 503, times: 1 });
  await confirm.click();
  await page.waitForURL('**/service-unavailable');
  await page.getByRole('button', { name: 'Réessayer' }).click();
  // Seeing the third placed visit means that all three came back from the service page.
  await placed(page, '').nth(2).waitFor();
  expect(visitCounts(1001, 1002, 1003)).toEqual(before);

  const { sent, letGo } = await holdNext(page, 'POST /v1.1/customer-interaction');
  await confirm.click();
  // The back key must come when the creation has already left, as that visit will exist on the
  // server whatever the user does next. The second confirmation starts before the answer is
  // released and has to take that visit into account: one more per customer, not two for the
  // first.
  await sent;
  await page.goBack();
  await page.getByRole('dialog').getByRole('button', { name: 'Continuer' }).click();
  await confirm.click();
  await letGo();
  await page.waitForURL('**/agenda');
  expect(visitCounts(1001, 1002, 1003)).toEqual(before.map((count) => count + 1));
});
