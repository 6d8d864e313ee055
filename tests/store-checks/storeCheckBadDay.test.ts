/*
 * Plays bad days in a store check through the browser: posts that fail, a session that ends, a
 * check that is closed or deleted meanwhile. The tests start on a customer's sheet, open a check
 * from its card and leave it again, because leaving sends the entries. corvia.office is both lever
 * and witness: fail, delay and restore steer its answers, while its requests and records show what
 * was posted and stored. A failure set without times goes on beyond the first request, so the
 * order of these calls matters.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { drawPng } from '../../back-office/sample/files/drawPng';
import { useCorvia } from '../support/corvia';
import { follow } from '../support/gestures';
import { heldBack } from '../support/heldBack';
import { untilSettled } from '../support/patience';
import { filePhoto } from '../support/steps/photos';
import { postsOf, scrollToRow, stepper, storedLines, tableRow, untilTableShows } from '../support/steps/storeChecks';
import { submitSignIn } from '../support/submitSignIn';

const corvia = useCorvia();

const LONG = '1,7010';
/**
 * The question mark ties the pattern to posts of the check itself. A longer path such as
 * /1,7010/validate does not match, so failing the lines leaves the validation alone.
 */
const anyPost = /^POST \/v1\.1\/collection\/1,7010\?/;
const validate = (page: Page) => page.getByRole('button', { name: 'Valider', exact: true });
const card = (page: Page, name: RegExp) => page.getByRole('link', { name }).first();

async function openSheet(cmrUid: number): Promise<Page> {
  const page = await corvia.signIn('demo', { hasTouch: true });
  await page.goto(`${corvia.url}/customer/${cmrUid}`);
  return page;
}

test('no count of the long check is lost, by failing posts, by going back or by a lost session', async () => {
  const page = await openSheet(1002);
  const openLongCheck = async () => {
    await card(page, /Grand Comptoir/).tap();
    await untilTableShows(page);
  };
  // The keys are places in the table, counted from 1, while posted and stored lines count from 0:
  // place 450 is index 449. Object.entries gives the keys as strings and in ascending order,
  // whatever the order here.
  const facings = { 1: '11', 320: '12', 590: '13', 450: '14' };
  const type = async (place: keyof typeof facings) => {
    const facing = stepper(await scrollToRow(page, place), 'Facing');
    await facing.number.tap();
    await facing.field.fill(facings[place]);
  };
  await openLongCheck();
  // Of the 600 lines fewer than 20 rows exist at once. A row that scrolls away takes its field
  // with it, so a count survives only if it is kept outside the row.
  expect(await page.getByRole('row').count()).toBeLessThan(20);
  // A web page with status 200 is what a Wi-Fi login gives in place of the real answer. The status
  // alone must not make the entries count as saved.
  corvia.office.fail(anyPost, { status: 200, body: '<!doctype html>Wi-Fi' });

  // Each number is still in its field when its row scrolls away.
  await type(1);
  await type(320);
  await type(590);
  await page.getByTestId('default-back-button').tap();
  await page.getByText(/^Vos saisies n’ont pas été envoyées/).waitFor();
  await openLongCheck();
  await type(450);
  await page.goBack();
  // Each departure makes one post: the first came from the app's back button, the second from the
  // browser's back step. The number is polled because goBack does not wait for the post.
  await expect.poll(() => postsOf(corvia, LONG).length).toBe(2);
  expect(postsOf(corvia, LONG)[1]?.resource[449]).toMatchObject({ value1: 1, value3: 14 });

  await openLongCheck();
  corvia.office.fail(anyPost, { status: 502, times: 1 });
  await page.getByRole('button', { name: 'Actualiser' }).tap();
  await submitSignIn(page);
  await page.getByTestId('home-screen').waitFor();
  // Goes there inside the app: a reload would end the drafts.
  await follow(page, '/customer/1002');
  await openLongCheck();
  for (const [place, facing] of Object.entries(facings)) {
    expect(await stepper(await scrollToRow(page, Number(place)), 'Facing').number.innerText()).toBe(facing);
  }

  corvia.office.fail(anyPost, { status: 409 });
  await validate(page).tap();
  await page.getByText(/Erreur 409/).waitFor();
  // A refused save must not lead on to the question whether to close the check. The message is
  // awaited first, since a count of zero taken at once would prove nothing.
  expect(await page.getByRole('dialog').count()).toBe(0);
  corvia.office.restore();
  // The validation reaches the server, and its answer is lost.
  await page.route(/\/validate/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await validate(page).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Valider' }).tap();
  // The page got no answer to its validation, yet the user has to arrive at the sheet. The status
  // 2 below shows that the office did close the check.
  await card(page, /Grand Comptoir/).waitFor();
  expect(postsOf(corvia, LONG).at(-1)?.resource).toHaveLength(600);
  expect(corvia.office.records.find('collection', LONG)?.status).toBe(2);
  const stored = storedLines(corvia, LONG);
  expect([1, 320, 590, 450].map((place) => stored[place - 1]?.value3)).toEqual([11, 12, 13, 14]);
});

test('a check whose lines or type cannot be read says so, and going back posts nothing', async () => {
  const page = await openSheet(1001);
  corvia.office.fail('/1,7001/product', { status: 400 });
  await card(page, /Bréval, Relevé 4P/).tap();
  await page.getByRole('button', { name: 'Réessayer' }).waitFor();
  expect(await validate(page).isDisabled()).toBe(true);
  await page.getByTestId('default-back-button').tap();

  corvia.office.fail('collection-type', { status: 400 });
  // Listening starts before the tap, or a quick answer could pass unnoticed.
  const typeRefused = page.waitForResponse(/collection-type/);
  await card(page, /Bréval, Relevé 4P/).tap();
  await page.getByRole('button', { name: 'Réessayer' }).waitFor();
  // The retry button may already stand there for the lines alone, so the refusal of the type is
  // awaited separately.
  await typeRefused;
  // That nothing was posted can be judged only once the page has come to rest.
  await untilSettled(page);
  expect(postsOf(corvia, '1,7001')).toEqual([]);
  corvia.office.restore();
  // It takes two retries: the first brings the lines and with them the number of products, the
  // second brings the type, and only then is there a table.
  await page.getByRole('button', { name: 'Réessayer' }).tap();
  await page.getByText(/^\d+ produits$/).waitFor();
  await page.getByRole('button', { name: 'Réessayer' }).tap();
  await untilTableShows(page);
});

test('entries for a check that a colleague has closed are dropped, and the user is told', async () => {
  const page = await openSheet(1001);
  await card(page, /Relevé par catégorie/).tap();
  corvia.office.fail('POST /v1.1/collection/1,7003', { status: 400 });
  await stepper(tableRow(page, 1), "Nombre d'étagères").plus.tap();
  await page.getByTestId('default-back-button').tap();
  await page.getByText(/^Vos saisies n’ont pas été envoyées/).waitFor();

  // Closes the check without the page knowing, with the same status 2 that a validation leaves.
  // Were the record not found, nothing would change and the wait for the message would fail.
  Object.assign(corvia.office.records.find('collection', '1,7003') ?? {}, { status: 2 });
  await card(page, /Relevé par catégorie/).tap();
  await page.getByText(/^Ce relevé ne peut plus être modifié/).waitFor();
  const shelves = tableRow(page, 1).getByRole('cell').first();
  expect(await shelves.innerText()).toBe(String(storedLines(corvia, '1,7003')[0]?.value3));
});

test('counts and a photo outlast the service page, though the photo was taken in a menu', async () => {
  const page = await openSheet(1001);
  await card(page, /Bréval, Relevé 4P/).tap();
  const facing = stepper(tableRow(page, 1), 'Facing');
  await facing.plus.tap();
  await page.getByRole('button', { name: 'Médias du relevé, 3' }).tap();
  const photo = { name: 'rayon.png', mimeType: 'image/png', buffer: Buffer.from(drawPng(3)) };
  await page.getByRole('dialog').locator('input[type="file"]').first().setInputFiles(photo);
  await filePhoto(page, 'Concurrence');
  // Fails once only, so the second press on Insérer gets through.
  corvia.office.fail('POST /v1.1/media', { status: 503, times: 1 });
  await page.getByRole('button', { name: 'Insérer' }).tap();
  await page.getByRole('button', { name: 'Réessayer' }).tap();

  // After the retry the dialog still holds the photo and its theme; neither is entered again.
  await page.getByRole('button', { name: 'Insérer' }).tap();
  await page.getByRole('button', { name: 'Médias du relevé, 4' }).waitFor();
  expect(await facing.number.innerText()).toBe('5');
  await page.getByRole('button', { name: 'Actualiser' }).waitFor();
  // The last post of all is the picture, so the counts were not sent after it; they are still
  // waiting on the page.
  const upload = corvia.office.requests.findLast(({ method }) => method === 'POST');
  expect(upload?.path).toBe('/v1.1/media/');
  // The id 1,7001 travels in two parts, 1 and 7001.
  expect(JSON.parse(upload?.body ?? '').resource).toMatchObject({
    'doc-assoc-table': 'COLLECTION',
    'doc-assoc-dtb-id': 1,
    'doc-assoc-uid': 7001,
    'cmr-uid': 1001,
    'dccla-uid': '4',
  });
});

test('impatient steps back end where the user stopped, and going back to a deleted check tells that it is gone', async () => {
  const page = await openSheet(1001);
  const picture = page.getByRole('heading', { name: 'Média', exact: true });
  const openPicture = async () => {
    await page.getByRole('button', { name: /^Médias du relevé/ }).tap();
    await page.getByRole('dialog').getByRole('link').first().tap();
    await picture.waitFor();
  };
  await card(page, /Bréval, Relevé 4P/).tap();
  await openPicture();
  await page.getByRole('link', { name: 'Relevé n° 7001' }).tap();
  const facing = stepper(tableRow(page, 1), 'Facing');
  await facing.plus.tap();
  const raised = await facing.number.innerText();
  const answer = heldBack();
  corvia.office.delay(/^POST \/v1\.1\/collection\/1,7001\?/, answer.until);
  // The history now reads sheet, check, picture, check. While the app's back button waits for the
  // held post, two browser steps lead over the picture to the first check.
  await page.getByTestId('default-back-button').tap();
  await page.goBack();
  await picture.waitFor();
  await page.goBack();
  await picture.waitFor({ state: 'detached' });
  // The answer comes when the user has already moved on. If the waiting back step were still
  // carried out now, he would land on the sheet and the count below would not be found.
  answer.letGo();
  await page.getByRole('button', { name: 'Actualiser' }).waitFor({ state: 'detached' });
  expect(await facing.number.innerText()).toBe(raised);

  await openPicture();
  await follow(page, '/customer/1001');
  await page
    .getByRole('button', { name: /^Plus d'actions.*Bréval/ })
    .first()
    .tap();
  await page.getByRole('menuitem', { name: 'Supprimer' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Supprimer' }).tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // One step leads to the picture, the next to the check that has just been deleted.
  await page.goBack();
  await picture.waitFor();
  await page.goBack();
  await page.getByText('Relevé introuvable').waitFor();
  await card(page, /Relevé par catégorie/).waitFor();
});
