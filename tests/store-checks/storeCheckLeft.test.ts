/*
 * Checks that entries survive, or are reported as dropped, when the user leaves a store check
 * while requests are failing, slow or overtaken by a deletion. Most of the steps go through
 * follow, which moves inside the app, and then compare the screen with the records of the office.
 * Answers are held with holdNext, which has to be set before the click that sends the request;
 * sent tells that it is under way and letGo releases it. Some tests run against two built
 * editions, so they take the edition as a parameter instead of using corvia.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { toList } from '../../back-office/lists';
import { useCorvia } from '../support/corvia';
import { button, follow } from '../support/gestures';
import { holdNext } from '../support/heldBack';
import { copyOf } from '../support/office';
import { untilSettled } from '../support/patience';
import { stepper, storedLines, tableRow, untilTableShows } from '../support/steps/storeChecks';

const corvia = useCorvia();
const otherEdition = useCorvia({ folder: 'dist-mentrel' });

const CHECK = '1,7001';
/**
 * This is the app's own button, which saves on the way; page.goBack is the browser's step.
 */
const goBack = (page: Page) => page.getByTestId('default-back-button').click();

async function openCheck(id = CHECK) {
  const page = await corvia.signIn();
  await follow(page, `/collection-4p/${id}`);
  await untilTableShows(page);
  return page;
}

async function openPicture(page: Page) {
  // The name carries the number of pictures, so this finds the button only while the check has
  // exactly three.
  await button(page, 'Médias du relevé, 3').click();
  await page.getByRole('dialog').getByRole('link').first().click();
  await page.getByRole('heading', { name: 'Média', exact: true }).waitFor();
}

const editions = [
  ['this', corvia],
  ['the other', otherEdition],
] as const;

test.each(editions)(
  'in %s edition a count is saved when the user goes on to a picture and to a customer',
  async (_name, edition) => {
    const page = await edition.signIn();
    // Reads the stored line anew at each call, which lets expect.poll follow the save.
    const count = () => Number(storedLines(edition, CHECK)[0]?.value3);
    const before = count();
    await follow(page, `/collection-4p/${CHECK}`);
    await stepper(page, 'Facing').plus.first().click();
    await follow(page, '/media/1,2001');
    await page.getByText('Voir la fiche client').click();
    // The save may end after the customer's page has opened, hence the poll. Exactly one more is
    // expected, so a count that is applied twice fails as well.
    await expect.poll(count).toBe(before + 1);
  },
);

test.each(editions)(
  'in %s edition a count is saved on the way back, also in a check that was opened from its picture',
  async (_name, edition) => {
    const page = await edition.signIn();
    const facing = stepper(page, 'Facing').plus.first();
    const picture = page.getByRole('link', { name: 'Relevé n° 7001' });
    await follow(page, `/collection-4p/${CHECK}`);
    await facing.waitFor();
    await follow(page, '/media/1,2001');
    await picture.click();
    const count = () => storedLines(edition, CHECK)[0]?.value3;
    const before = Number(count());
    await facing.click();
    // The way in was home, check, picture, check, so three steps back meet the picture, the check
    // and home. Waiting for a mark of each screen keeps a step from starting before the last one
    // has ended.
    for (const earlier of [picture, facing, page.getByTestId('home-screen')]) {
      await goBack(page);
      await earlier.waitFor();
    }
    await untilSettled(page);
    expect(count()).toBe(before + 1);
  },
);

test.each(editions)(
  'in %s edition the user hears on leaving a deleted check that his entries were dropped',
  async (_name, edition) => {
    // A copy is deleted in place of the check itself, which other tests open by its id.
    const id = String(copyOf(edition, 'collection', CHECK, { uid: undefined })['id-resource']);
    const page = await edition.signIn();
    await follow(page, `/collection-4p/${id}`);
    await stepper(page, 'Facing').plus.first().click();
    edition.office.records.remove('collection', id);
    await goBack(page);
    await page.getByText(/vos saisies non envoyées ont été abandonnées/).waitFor();
    // dispatchEvent gives false when a listener cancels the event, which is how a page asks before
    // it is closed. True means that nothing unsaved is left to warn of; without cancelable it
    // would be true in any case.
    expect(await page.evaluate(() => dispatchEvent(new Event('beforeunload', { cancelable: true })))).toBe(true);
  },
);

test('the user hears on opening a deleted check that his unsent entries were dropped', async () => {
  const id = String(copyOf(corvia, 'collection', CHECK, { uid: undefined })['id-resource']);
  const page = await openCheck(id);
  await stepper(page, 'Facing').plus.first().click();
  // The refusal keeps the count on the page as an unsent entry. Only then is the check deleted, so
  // that the next opening finds entries without a check.
  corvia.office.fail(`POST /v1.1/collection/${id}`, { status: 400 });
  await goBack(page);
  await page.getByText(/Elles vous attendent dans le relevé/).waitFor();
  corvia.office.records.remove('collection', id);
  // Looked for from the start: on a slow machine the notices may go before the screen has settled.
  const notices = ['Relevé introuvable', /vos saisies non envoyées ont été abandonnées/];
  const told = Promise.all(notices.map((notice) => page.getByText(notice).waitFor()));
  await follow(page, `/collection-4p/${id}`);
  await told;
});

test("a proxy's 404 takes no count away from the user who leaves his check", async () => {
  const page = await openCheck();
  await stepper(page, 'Facing').plus.first().click();
  // A 404 with a foreign body does not prove that the check is gone. The message must promise that
  // the entries are waiting, unlike the one after a real deletion.
  corvia.office.fail(`POST /v1.1/collection/${CHECK}`, { status: 404, body: 'no such route', times: 1 });
  await goBack(page);
  await page.getByText(/Elles vous attendent dans le relevé/).waitFor();
});

test('neither a validation nor the way back waits for shelf lengths that do not load', async () => {
  const page = await openCheck();
  // The answer is never let go, so each later step has to succeed while the lengths are still
  // loading.
  await holdNext(page, `GET /v1.1/collection/${CHECK}/families`);
  await button(page, 'Saisie des tailles de linéaire').click();
  await page.keyboard.press('Escape');
  await button(page, 'Valider').click();
  await button(page.getByRole('dialog', { name: 'Terminer le relevé' }), 'Annuler').click();
  await goBack(page);
  await page.getByTestId('home-screen').waitFor();
});

test('a shelf length that is typed while another one is being saved can be saved after it', async () => {
  const check = copyOf(corvia, 'collection', CHECK, { uid: undefined });
  const page = await openCheck(String(check['id-resource']));
  await button(page, 'Saisie des tailles de linéaire').click();
  const lengths = page.getByRole('dialog', { name: 'Saisie des tailles de linéaire' });
  // Set only once the dialog is open, so that the held request is the save of the first length.
  const { sent, letGo } = await holdNext(page, `POST /v1.1/collection/${check['id-resource']}/families`);
  await lengths.getByRole('textbox', { name: 'Biscuits' }).fill('1,1');
  await button(lengths, 'Valider').click();
  await sent;
  // Typed between sending and answer. The first save must neither close the dialog nor wipe this
  // text, or the second Valider would have nothing to save.
  await lengths.getByRole('textbox', { name: 'Chocolats' }).fill('2,2');
  await letGo();
  await button(lengths, 'Valider').click();
  await lengths.waitFor({ state: 'detached' });
  // The record from copyOf is the one the office writes to, so it shows the result directly. The
  // typed 1,1 with its decimal comma is stored as the number 1.1.
  expect(toList(check.families).slice(0, 2)).toMatchObject([{ length: 1.1 }, { length: 2.2 }]);
});

test('the user can go on counting in the table while the line from the drawer is still being saved', async () => {
  const page = await openCheck();
  const { sent, letGo } = await holdNext(page, `POST /v1.1/collection/${CHECK}`);
  const first = tableRow(page, 1);
  const { plus, number } = stepper(first, 'Facing');
  const before = Number(await number.textContent());
  await first.getByRole('rowheader').click();
  await stepper(page.getByRole('dialog'), 'Facing').plus.click();
  await page.keyboard.press('Escape');
  // From here the drawer's line is on its way without an answer, and the click in the table falls
  // into that gap.
  await sent;
  await plus.click();
  // One step from the drawer and one from the table: a count of 4 has to read 6. It is checked
  // before letGo, so the table may not wait for the save.
  await number.getByText(String(before + 2)).waitFor();
  await letGo();
});

test('a note stays when its save ends only after the user has looked at a picture', async () => {
  const page = await openCheck();
  const { letGo } = await holdNext(page, `POST /v1.1/collection/${CHECK}`);
  const properties = page.getByRole('dialog', { name: 'Propriété du relevé' });
  await button(page, 'Propriété du relevé').click();
  await button(properties, 'Modifier').click();
  await properties.getByRole('textbox').fill('Rayon en travaux');
  await button(properties, 'Enregistrer').click();
  await page.keyboard.press('Escape');
  // Leaving for the picture and coming back opens the check again while the note is still unsaved
  // at the office. Neither the reopened check nor the final way back may put the old note in its
  // place.
  await openPicture(page);
  await page.goBack();
  await untilTableShows(page);
  await letGo();
  await goBack(page);
  await page.getByTestId('home-screen').waitFor();
  expect(corvia.office.records.find('collection', CHECK)?.note).toBe('Rayon en travaux');
});

test('a product told as added stays, though the lines could not be read again', async () => {
  const page = await openCheck();
  // Set after openCheck, or the first loading of the lines would use up the single failure.
  corvia.office.fail(`GET /v1.1/collection/${CHECK}/product`, { status: 503, times: 1 });
  corvia.office.delay(`GET /v1.1/collection/${CHECK}/product`, 400);
  await button(page, 'Ajouter un produit').click();
  await button(page, 'Recherche manuelle').click();
  await page.getByRole('textbox', { name: 'Code EAN' }).fill('2910000090018');
  await page.keyboard.press('Enter');
  await page.waitForURL('**/service-unavailable');
  await button(page, 'Réessayer').click();
  await untilTableShows(page);
  await goBack(page);
  await page.getByTestId('home-screen').waitFor();
  // Leaving the check must not store a list of lines from before the addition, which would remove
  // the product again.
  expect(storedLines(corvia, CHECK).map((line) => line['prd-code'])).toContain('BV19001');
});
