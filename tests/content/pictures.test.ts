import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE, useCorvia } from '../support/corvia';
import { button, untilScrollingRests } from '../support/gestures';
import { heldBack } from '../support/heldBack';
import { askedFromNow, becomeClient } from '../support/office';
import { chooseTheme, drawPhoto, filePhoto } from '../support/steps/photos';

const corvia = useCorvia();

const byTouch = { viewport: PHONE, hasTouch: true, isMobile: true };
const UPLOAD = 'POST /v1.1/media?';

const preview = (page: Page) => page.getByRole('dialog', { name: 'Joindre un média' });
const tiles = (page: Page) => page.getByTestId('media-tile');
const links = (page: Page) => tiles(page).evaluateAll((all) => all.map((tile) => tile.querySelector('a')?.pathname));
const stored = (comment: string) =>
  corvia.office.records.all('media').filter((one) => one['doc-description'] === comment);
const lastRequest = (method: string) =>
  corvia.office.requests.findLast((request) => request.method === method && request.path === '/v1.1/media');

async function choosePhoto(page: Page, photo: Parameters<typeof drawPhoto>[1] = { width: 400, height: 300 }) {
  await page.locator('#media-gallery:enabled').setInputFiles(await drawPhoto(page, photo));
}

/** Size of a picture on the page, and its colour near the top left and the bottom left and right corners. */
const lookAt = (picture: Locator) =>
  picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const drawing = new OffscreenCanvas(10, 10).getContext('2d') as OffscreenCanvasRenderingContext2D;
    drawing.drawImage(image, 0, 0, 10, 10);
    const colour = (x: number, y: number) => {
      const [red = 0, green = 0] = drawing.getImageData(x, y, 1, 1).data;
      return green > 200 ? 'white' : red > 150 ? 'red' : 'black';
    };
    return [image.naturalWidth, image.naturalHeight, colour(1, 1), colour(1, 8), colour(8, 8)];
  });

async function pinchOpen(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  const fingers = (apart: number) => [-apart, apart].map((offset, id) => ({ x: 195 + offset, y: 420, id }));
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(30) });
  for (const apart of [50, 70, 90, 110]) {
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(apart) });
  }
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('on a phone a large photo is added under a theme, shown first, enlarged, changed and deleted', async () => {
  const page = await corvia.openAt('/customer/1001', byTouch);
  await tiles(page).first().waitFor();
  const before = await links(page);
  const photo = await drawPhoto(page, { orientation: 6 });
  await button(page, 'Ajouter un média').tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Galerie' }).tap();
  await (await chooser).setFiles(photo);

  // The photo has been turned upright, so its left half is now the upper one.
  expect(await lookAt(preview(page).locator('img'))).toEqual([750, 1000, 'red', 'black', 'black']);
  await button(page, 'Insérer').tap();
  await page.getByText('Vous devez choisir une thématique.').waitFor();
  await filePhoto(page, 'Mise en avant', 'Présentoir');
  await page.getByPlaceholder('Commentaire').fill('Monté ce matin');
  await button(page, 'Insérer').tap();
  await preview(page).waitFor({ state: 'detached' });

  const [added] = stored('Monté ce matin');
  expect(added).toMatchObject({ 'cmr-uid': 1001, 'dccla-uid': 22, 'dbl-name': 'rayon.jpg' });
  expect(await links(page)).toEqual([added?.['@href'], ...before.slice(0, 3)]);
  const sent = Buffer.from(JSON.parse(lastRequest('POST')?.body ?? '').resource.content.data, 'base64');
  expect(sent.length).toBeLessThan(photo.buffer.length / 2);

  await tiles(page).first().tap();
  const picture = button(page, 'Agrandir : rayon.jpg');
  const served = await page.request.get(await picture.locator('img').evaluate((image: HTMLImageElement) => image.src));
  expect((await served.body()).equals(sent)).toBe(true);

  await picture.tap();
  const enlarged = page.getByRole('dialog').getByRole('img', { name: 'rayon.jpg' });
  await page.locator('[aria-label=Agrandir]:enabled').waitFor();
  await pinchOpen(page);
  await expect.poll(async () => (await enlarged.boundingBox())?.width).toBeGreaterThan(PHONE.width * 1.5);
  await button(page, 'Fermer').tap();

  await button(page, 'Modifier : Thématique').tap();
  await chooseTheme(page, 'Linéaire', 'Épicerie sucrée', 'Biscuits');
  await page.getByText('Linéaire > Épicerie sucrée > Biscuits').waitFor();
  await button(page, 'Modifier').tap();
  await page.getByRole('textbox').fill('Déplacé à midi');
  await button(page, 'Enregistrer').tap();
  await button(page, 'Modifier').waitFor();
  await page.goBack();
  await expect.poll(() => tiles(page).first().innerText()).toMatch(/Biscuits\s+Déplacé à midi/);

  await tiles(page).first().tap();
  await page.getByTestId('show-more-media').getByRole('button').tap();
  await page.getByRole('menuitem', { name: 'Supprimer' }).tap();
  await page.getByTestId('media').getByRole('button', { name: 'Supprimer' }).tap();
  await page.getByText('La photo a bien été supprimée').waitFor();
  await expect.poll(() => links(page)).toEqual(before);
  expect(stored('Déplacé à midi')).toEqual([]);
});

test('a photo is kept when its upload gets no answer or a 503, and is then stored once', async () => {
  const page = await corvia.openAt('/customer/1002');
  await choosePhoto(page);
  await filePhoto(page, 'Concurrence');
  await page.getByPlaceholder('Commentaire').fill('Prix cassé');
  const shown = await preview(page).locator('img').getAttribute('src');

  await page.context().setOffline(true);
  await button(page, 'Insérer').click();
  await preview(page).getByRole('alert').waitFor();
  await page.keyboard.press('Escape');
  await page.context().setOffline(false);

  corvia.office.fail(UPLOAD, { status: 503, times: 1 });
  await button(page, 'Insérer').click();
  await page.waitForURL('**/service-unavailable');
  await button(page, 'Réessayer').click();
  await button(page, 'Thématique : Concurrence').waitFor();
  expect(await preview(page).locator('img').getAttribute('src')).toBe(shown);
  expect(await page.getByPlaceholder('Commentaire').inputValue()).toBe('Prix cassé');
  expect(stored('Prix cassé')).toEqual([]);

  const answer = heldBack();
  corvia.office.delay(UPLOAD, answer.until);
  await button(page, 'Insérer').dblclick();
  expect(await button(page, 'Insérer').isDisabled()).toBe(true);
  answer.letGo();
  await tiles(page).filter({ hasText: 'Prix cassé' }).waitFor();
  await preview(page).waitFor({ state: 'detached' });
  expect(stored('Prix cassé')).toHaveLength(1);
});

test('a small picture stays small, transparency becomes white, and a file that is no picture shows an error', async () => {
  const page = await corvia.openAt('/customer/1002/media/0,4');
  await choosePhoto(page, { name: 'logo.webp', mimeType: 'image/webp', width: 200, height: 100 });
  expect(await lookAt(preview(page).getByAltText('logo.jpg'))).toEqual([200, 100, 'red', 'red', 'white']);
  await page.getByPlaceholder('Commentaire').fill('Leur logo');
  await button(page, 'Insérer').click();
  await tiles(page).filter({ hasText: 'Leur logo' }).filter({ hasText: 'Concurrence' }).waitFor();

  await page
    .locator('#media-gallery')
    .setInputFiles({ name: 'a.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('a') });
  await page.getByText("Erreur lors de la compression de l'image").waitFor();
});

test('the library filters by theme and period, and a user who comes back finds the page and place that he left', async () => {
  const page = await corvia.signIn('demo', { viewport: PHONE });
  corvia.office.fail('GET /v1.1/media?', { status: 500, times: 1 });
  await page.getByTestId('medias-menu-button').click();
  await button(page, 'Réessayer').click();
  await expect.poll(() => tiles(page).count()).toBe(12);

  await button(page, 'Thématique').click();
  await chooseTheme(page, 'Mise en avant');
  await expect.poll(() => lastRequest('GET')?.query).toContain('count=12&doc-class-up=0,2&dbl-type=png');
  await tiles(page).first().waitFor();
  expect((await tiles(page).allInnerTexts()).filter((text) => !/Présentoir|Tête de gondole/.test(text))).toEqual([]);
  await button(page, 'Mise en avant').click();
  await button(page, 'Effacer').click();

  await button(page, 'Derniers médias').click();
  await page.getByRole('menuitemradio', { name: '30 derniers jours' }).click();
  await button(page, 'Page 3').click();
  await expect
    .poll(() => lastRequest('GET')?.query)
    .toMatch(/^count=15&context=customer&.*&offset=30&doc-creation-date/);
  await tiles(page).first().waitFor();
  const third = await links(page);
  const main = page.getByRole('main');
  await main.evaluate((area) => area.scrollTo(0, 300));
  await untilScrollingRests(page);
  await tiles(page).nth(4).click();
  await page.getByTestId('customer-card').waitFor();

  await page.goBack();
  await page.locator('[aria-current=page]', { hasText: '3' }).waitFor();
  expect(await links(page)).toEqual(third);
  await expect.poll(() => main.evaluate((area) => area.scrollTop)).toBe(300);
  expect((await button(page, '30 derniers jours').boundingBox())?.y).toBeGreaterThan(50);
});

test('for NORVANE the library has no filter by theme, and shows only pictures of the own division', async () => {
  const { records } = corvia.office;
  becomeClient(corvia, 'NORVANE');
  const page = await corvia.signIn();
  const askedSince = await askedFromNow(corvia, page);
  await page.getByTestId('medias-menu-button').click();
  await tiles(page).first().waitFor();

  const shown = await links(page);
  const authors = shown.map((link) => records.all('media').find((one) => one['@href'] === link)?.['usr-uid']);
  expect(new Set(authors)).toEqual(new Set([101, 105]));
  expect(shown).not.toContain('/media/1,104');
  expect(await button(page, 'Thématique').count()).toBe(0);
  const lookups = (await askedSince()).filter(({ path }) => path === '/v1.1/user/106');
  expect(lookups).toHaveLength(1);
});

test('a comment is kept until its picture has a theme and is saved; a picture that cannot be read can be tried again', async () => {
  corvia.office.fail('GET /v1.1/media/1,103?', { status: 500, times: 1 });
  const page = await corvia.openAt('/media/1,103');
  await button(page, 'Réessayer').click();
  await button(page, 'Modifier : Thématique').waitFor();
  await page.getByRole('textbox').fill('Allée centrale');
  await button(page, 'Enregistrer').click();
  await page.getByText('Vous devez choisir une thématique.').waitFor();

  const changeTheme = async (theme: string) => {
    await button(page, 'Modifier : Thématique').click();
    await chooseTheme(page, theme);
  };
  corvia.office.fail('POST /v1.1/media/1,103', { status: 500, times: 1 });
  await changeTheme('Concurrence');
  await page.getByText('Erreur lors de la modification du média').waitFor();
  expect(await page.getByRole('textbox').inputValue()).toBe('Allée centrale');

  await changeTheme('Produit abîmé');
  await button(page, 'Modifier').waitFor();
  expect(stored('Allée centrale')).toMatchObject([{ 'doc-uid': 103, 'dccla-uid': 5 }]);
});

test('a user who goes back during a deletion is not taken back a second screen when it ends', async () => {
  const page = await corvia.signIn();
  await page.getByRole('navigation').getByText('Médias').click();
  await page.locator('a[href="/media/1,102"]').click();
  const answer = heldBack();
  corvia.office.delay('POST /v1.1/media/1,102/delete', answer.until);
  await page.getByTestId('show-more-media').getByRole('button').click();
  await page.getByRole('menuitem', { name: 'Supprimer' }).click();
  await page.getByTestId('media').getByRole('button', { name: 'Supprimer' }).click();
  await page.goBack();
  await tiles(page).first().waitFor();
  answer.letGo();
  await page.getByText('La photo a bien été supprimée').waitFor();
  await tiles(page).last().click();
  await page.getByTestId('show-more-media').waitFor();
});
