import { expect, test } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { useFakeCamera, watchCameras } from '../support/fakeCamera';
import { button } from '../support/gestures';
import { submitSignIn } from '../support/submitSignIn';

const camera = useFakeCamera();
const corvia = useCorvia({ camera });

/** The barcode of "Sablés aux noisettes 250 g". */
const EAN = '2910000000062';

const eanSearches = () => corvia.office.requests.filter(({ query }) => query.includes('prd-ean-code'));

async function openProductsTab(options?: Parameters<typeof corvia.signIn>[1]) {
  const page = await corvia.signIn('demo', options);
  await page.goto(`${corvia.url}/settings`);
  await page.getByTestId('settings-menu-products').click();
  return { page, cameras: await watchCameras(page) };
}

test('a barcode before the camera finds its product, on the products tab and in the catalogue', async () => {
  await camera.show(EAN);
  const { page, cameras } = await openProductsTab({ viewport: PHONE });
  const before = eanSearches().length;
  await button(page, 'Scanner').click();
  await button(page, `Sablés aux noisettes 250 g ${EAN}`).click();
  await page.getByText('BV10006').waitFor();
  expect(eanSearches().slice(before)).toMatchObject([
    {
      query: `count=100&prd-ean-code=${EAN}%&sort=name,prdcs-code&fields=+prdfa-order,+product-catalog-order&format=json`,
    },
  ]);

  await button(page, /^Retour/)
    .last()
    .click();
  await button(page, /^Retour/)
    .last()
    .click();
  await button(page, 'Parcourir les catalogues').click();
  await page.getByRole('link', { name: 'Catalogue par colis' }).click();
  await page.getByText('111 produits').waitFor();
  await button(page, 'Scan code-barres').click();
  await page.getByText('1 / 111 produits').waitFor();
  await page.getByRole('article').getByText('Sablés aux noisettes 250 g').waitFor();
  expect(await cameras.states()).toEqual(['ended', 'ended']);
});

test.each([
  ['EAN8', '29100019', '29100019'],
  // A UPC-A code is read as the EAN-13 that it is a short form of.
  ['UPCA', '291000000019', '0291000000019'],
  ['Code128', 'BV10006C', 'BV10006C'],
] as const)('a code in %s is read too', async (format, text, read) => {
  await camera.show(text, format);
  const { page } = await openProductsTab();
  await button(page, 'Scanner').click();
  await page.getByText('Aucun produit trouvé').waitFor();
  expect(await page.getByRole('searchbox', { name: 'Code EAN' }).inputValue()).toBe(read);
});

test('the camera goes off when the scanner is closed, even while it starts, and while a number is typed', async () => {
  const { page, cameras } = await openProductsTab();
  await cameras.hold();
  await button(page, 'Scanner').click();
  await expect.poll(cameras.states).toEqual(['live']);
  await button(page, /^Retour/)
    .last()
    .click();
  await cameras.release();
  await expect.poll(cameras.states).toEqual(['ended']);

  await button(page, 'Scanner').click();
  await expect.poll(cameras.states).toEqual(['ended', 'live']);
  await button(page, 'Recherche manuelle').click();
  await expect.poll(cameras.states).toEqual(['ended', 'ended']);
  const field = page.getByRole('textbox', { name: 'Code EAN' });
  await field.fill('29100a');
  expect(await accessibilityFaults(page)).toEqual([]);
  await field.press('Enter');
  await page.getByText("Merci de saisir au moins 6 caractères pour l'EAN").waitFor();
  await expect.poll(cameras.states).toEqual(['ended', 'ended', 'live']);

  await button(page, 'Recherche manuelle').click();
  await field.fill('291000');
  await field.press('Enter');
  await page.getByText('trop de résultat').waitFor();
  await expect.poll(cameras.states).not.toContain('live');
});

test('the user hears when the code reader cannot be loaded or the camera is refused, and can try again', async () => {
  await camera.show(EAN);
  const { page, cameras } = await openProductsTab();
  await page.route('**/*.wasm', (route) => route.abort());
  await button(page, 'Scanner').click();
  await page.getByText("Le lecteur de codes n'a pas pu être chargé").waitFor();
  await expect.poll(cameras.states).not.toContain('live');
  await page.unrouteAll();

  await page.evaluate(() => {
    const open = navigator.mediaDevices.getUserMedia;
    navigator.mediaDevices.getUserMedia = () => {
      navigator.mediaDevices.getUserMedia = open;
      return Promise.reject(new DOMException('Permission denied', 'NotAllowedError'));
    };
  });
  await button(page, 'Réessayer').click();
  await page.getByText("L'accès à la caméra a été refusé").waitFor();
  await button(page, 'Réessayer').click();
  await button(page, `Sablés aux noisettes 250 g ${EAN}`).waitFor();
});

test('a QR code becomes the server address, in its own letter case', async () => {
  const address = corvia.url.replace('http', 'HTTP');
  await camera.show(`${address}/`, 'QRCode');
  const page = await corvia.open('/settings');
  await page.getByTestId('server-url-button').click();
  const cameras = await watchCameras(page);
  await button(page, 'Scanner un QR code').click();
  await page.getByText('La nouvelle URL a bien été prise en compte').waitFor();
  expect(await page.evaluate(() => localStorage.getItem('server-url'))).toBe(address);
  expect(await cameras.states()).toEqual(['ended']);

  await submitSignIn(page);
  await page.getByTestId('home-screen').waitFor();
});
