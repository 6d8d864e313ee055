/*
 * Checks how the visit sheet, the lists opened from it and the customer's sheet stay in step as
 * records are added, opened and deleted. A test usually walks from a customer to a visit and
 * further on, then goes back through the history and expects the earlier views to show the change,
 * and in one test to keep scroll positions and filters without reading the lists again. The last
 * test covers the sales plan, a PDF that depends on the store checks. The order of navigation
 * matters, as each step back relies on the page visited before it.
 */
import { text } from 'node:stream/consumers';
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { useCorvia } from '../support/corvia';
import { follow, screenButton } from '../support/gestures';
import { heldBack } from '../support/heldBack';
import { askedFromNow } from '../support/office';
import { drawPhoto, filePhoto } from '../support/steps/photos';
import { untilTableShows } from '../support/steps/storeChecks';
import { chooseInVisitMenu, copyOfVisit, customerLink, openVisit, showVisit } from '../support/steps/visits';

const corvia = useCorvia();

const IN_PROGRESS = '1,8001';

/**
 * scrollTop can be a fraction on scaled screens; rounding lets it be compared with whole numbers.
 */
const scrollOf = (scroller: Locator) => scroller.evaluate((element) => Math.round(element.scrollTop));
/**
 * Finds the scrolling element by its place, three levels above #top-visit-detail. A wrapper added
 * or removed between them would make this match nothing.
 */
const pageScroller = (page: Page) => page.locator('div:has(> div > div > #top-visit-detail)');

/** Scrolls, then moves the clock on, because a screen stores its position a moment later, with no visible sign. */
async function scrollTo(scroller: Locator, position: number) {
  const page = scroller.page();
  // Wheel events go to whatever lies under the pointer, so the pointer is put on the scroller
  // first. The wheel takes a distance and not a position: from 50 to 200 it turns by 150.
  await scroller.hover();
  await page.mouse.wheel(0, position - (await scrollOf(scroller)));
  await expect.poll(() => scrollOf(scroller)).toBe(position);
  // A callback of requestAnimationFrame runs before its frame is drawn, so the second one proves
  // that a whole frame has passed and the page could react to the scroll. Only then does the clock
  // move on; runFor needs the clock that the test has installed.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));
  await page.clock.runFor(500);
}

test('a contact is added, a list is filtered, a record is opened: each view comes back as it was left', async () => {
  const page = await corvia.signIn();
  await page.clock.install({ time: Date.now() });
  await follow(page, '/customer/1001');
  await page.getByText('Moulin').waitFor();
  await showVisit(page, IN_PROGRESS);
  await screenButton(page, 'Ajouter un contact').click();
  await page.getByLabel(/^Nom/).fill('Aabé');
  await page.getByLabel('Prénom').fill('Zoé');
  await page.getByLabel('Niveau').click();
  await page.getByRole('option', { name: 'Direction' }).click();
  await screenButton(page, 'Créer le contact').click();
  await page.getByRole('region', { name: 'Contact' }).getByRole('heading', { name: 'Aabé Zoé' }).waitFor();
  await page.getByTestId('visit-summary-chip').getByText('07:15-08:00').waitFor();
  await screenButton(page, 'Retour').click();

  const [main, aside] = [page.getByTestId('overviewScroll'), page.getByTestId('asideScroll')];
  await aside.getByText('Aabé').waitFor();
  await main.getByText('FA-0101').waitFor();
  await scrollTo(aside, 200);
  await scrollTo(main, 550);
  // A normal click would first scroll the button into view and so change the position of 550 that
  // is checked later. Dispatching the event leaves the scroll alone.
  await screenButton(page, 'Afficher tout: Commandes').dispatchEvent('click');
  await screenButton(page, 'Terminées').click();
  await screenButton(page, 'Dernières activités').click();
  await page.getByText('12 derniers mois').click();
  await page.getByRole('menu').or(page.getByRole('dialog')).waitFor({ state: 'detached' });
  // The oldest order of these months, which the newest 24 do not include.
  await page.locator('a[href="/order/1,5024"]').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await scrollTo(pageScroller(page), 150);
  // The fifth link has to be in view at 150 already, since click scrolls when its target is not,
  // and the position would then differ on return.
  await page.locator('a[href^="/order/"]').nth(4).click();
  await page.waitForURL(/\/order\//);
  await page.getByText('Liste des commandes').waitFor({ state: 'detached' });
  const askedSince = await askedFromNow(corvia, page);

  await page.goBack();
  await page.getByRole('button', { name: 'Terminées', pressed: true }).waitFor();
  await screenButton(page, '12 derniers mois').waitFor();
  await expect.poll(() => scrollOf(pageScroller(page))).toBe(150);
  await screenButton(page, 'Retour').click();
  await expect.poll(() => Promise.all([main, aside].map(scrollOf))).toEqual([550, 200]);
  await page.goBack();
  await page.getByText('Aabé').waitFor();
  // The pattern ends with the name of the list, so the reading of a single order does not count.
  // The result must be empty: the views come back from data already held, without asking the
  // server for the lists again.
  const readAgain = (await askedSince()).filter(({ path }) => /\/(order|contact|invoice)$/.test(path));
  expect(readAgain).toEqual([]);
});

test('what is added on a visit shows on the sheet below it, and what is deleted on a sheet disappears from the visit', async () => {
  const page = await corvia.signIn();
  const pictures = page.locator('a[href*="/media/"]');
  await follow(page, '/customer/1001');
  await pictures.first().waitFor();
  await showVisit(page, copyOfVisit(corvia, IN_PROGRESS));
  // setInputFiles does not wait for an input to be enabled, so the selector does it by matching
  // nothing before that.
  await page.locator('#media-gallery:enabled').setInputFiles(await drawPhoto(page, { width: 400, height: 300 }));
  await filePhoto(page, 'Concurrence');
  await screenButton(page, 'Insérer').click();
  // Without first(), getAttribute demands a single match, so the new picture must be the one
  // picture on this copy. The customer's sheet has others, which is why first() is used there.
  const picture = await pictures.getAttribute('href');

  await screenButton(page, 'Créer une commande').click();
  await page.getByRole('combobox', { name: 'Modèle de commande' }).click();
  await page.getByRole('option').first().click();
  await screenButton(page, 'Valider').click();
  await page.waitForURL(/\/order\//);
  const order = page.locator(`a[href="${new URL(page.url()).pathname}"]`);
  // The address can change before the old screen has gone. Waiting for the visit to disappear
  // makes sure that the next step back really leaves the order.
  await page.getByTestId('visit-info').waitFor({ state: 'detached' });
  await page.goBack();
  await order.waitFor();

  const deleted = page.locator('a[href^="/order/"]').nth(1);
  // The path and the code are read now, because the locator means "the second order link" and
  // would point to another order after the deletion.
  const [deletedPath, deletedCode] = [await deleted.getAttribute('href'), await deleted.innerText()];

  await customerLink(page).click();
  await page.getByTestId('next-visit').waitFor();
  await page.getByRole('button', { name: `Plus d'actions : ${deletedCode}` }).click();
  await page.getByRole('menuitem', { name: 'Supprimer' }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /Supprimer|Confirmer/ })
    .click();
  const gone = page.locator(`a[href="${deletedPath}"]`);
  await gone.waitFor({ state: 'detached' });

  // Two steps back lead from the customer to the visit, then to the customer's sheet opened at the
  // start. Both must show the new order, have the new picture first, and no longer list the
  // deleted order.
  for (const earlier of ['visit-info', 'next-visit']) {
    await page.goBack();
    await page.getByTestId(earlier).waitFor();
    await order.waitFor();
    expect([await pictures.first().getAttribute('href'), await gone.count()]).toEqual([picture, 0]);
  }
});

test('a store check and a claim made on a visit are there once on the way back, and on the sheet', async () => {
  const page = await corvia.signIn();
  await follow(page, '/customer/1011');
  // The empty list has to be loaded first, so that the last step back returns to a sheet that had
  // once read that there were no store checks.
  await page.getByText('Aucun relevé trouvé').waitFor();
  await showVisit(page, '1,8014');
  await screenButton(page, 'Ajouter un relevé').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Créer' }).click();
  await untilTableShows(page);
  await page.goBack();
  await screenButton(page, 'Créer une réclamation').click();
  await page.getByRole('dialog').getByRole('textbox', { name: 'Description' }).fill('Trois colis percés');
  await screenButton(page, 'Créer').click();
  await page.getByRole('heading', { name: 'Détails' }).waitFor();

  for (const earlier of ['visit-info', 'next-visit']) {
    await page.goBack();
    await page.getByTestId(earlier).waitFor();
    // waitFor fails when a locator matches several elements, so this also proves that the claim is
    // shown once and not twice.
    await page.getByText('Trois colis percés').waitFor();
    await page.locator('a[href^="/collection-4p/"]').waitFor();
  }
});

test('a visit that is deleted on its customer’s sheet takes its report along, and is not shown again', async () => {
  const id = copyOfVisit(corvia, '1,8016', { 'cmr-uid': 1011, 'cll-note': 'À préparer' });
  const page = await openVisit(corvia, id);
  const note = page.getByTestId('note-summary').getByText('À préparer');
  await customerLink(page).click();
  await note.waitFor();
  await page.getByTestId(`customer-event-list-${id}`).click();
  await screenButton(page, 'Supprimer').click();
  await screenButton(page, 'Confirmer').click();
  await note.waitFor({ state: 'detached' });
  // The visit is still in the history after its deletion. Going back must end in the error and
  // then the home screen, not in a sheet drawn from remembered data.
  await page.goBack();
  await page.getByText("Impossible d'ouvrir la visite").waitFor();
  await page.getByTestId('home-screen').waitFor();
});

test('the sales plan waits for the store checks, and says why it cannot be made', async () => {
  const slowChecks = heldBack();
  corvia.office.delay('GET /v1.1/collection?', slowChecks.until);
  const page = await openVisit(corvia, IN_PROGRESS);
  // The wait for the download is set up before the click, as an event fired earlier would be lost.
  // It is awaited after letGo, since the file cannot come while the store checks are held back.
  const arrival = page.waitForEvent('download');
  await chooseInVisitMenu(page, 'Télécharger plan de vente');
  slowChecks.letGo();
  const download = await arrival;
  expect(download.suggestedFilename()).toBe('Plan de vente 1,7001.pdf');
  // The s flag lets the dot cross line breaks, as the title stands some lines after the PDF mark.
  expect(await text(await download.createReadStream())).toMatch(/^%PDF.*Plan de vente 1,7001/s);
  expect(corvia.office.requests.findLast(({ path }) => path.endsWith('salesplan'))).toMatchObject({
    path: '/v1.1/collection/1,7001/salesplan',
    query: 'language=fr&format=json',
  });

  // Refuses the store checks of customer 1005 alone, so the other two rows get their own reason:
  // no template on the server, or no store check at all.
  corvia.office.fail(/collection\?.*cmr-uid=1005/, { status: 409 });
  for (const [cmrUid, name, told] of [
    [1002, 'Halles Bellerive', 'Template PDF inexistant sur le serveur'],
    [1003, '100 % Bio', 'Aucun dernier relevé'],
    [1005, 'Marché Valdoré', '409'],
  ] as const) {
    await follow(page, `/customer/${cmrUid}`);
    // Waits for the name of this customer, so that the menu is not opened on the sheet of the
    // previous round.
    await page.getByRole('heading', { name, level: 1 }).waitFor();
    await screenButton(page, "Plus d'actions").click();
    await page.getByRole('menuitem', { name: 'Télécharger plan de vente' }).click();
    await page.locator('.MuiSnackbar-root').getByText(told).waitFor();
  }
});
