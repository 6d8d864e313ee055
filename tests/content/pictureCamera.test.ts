import { expect, test } from 'vitest';
import { useCorvia } from '../support/corvia';
import { useFakeCamera, watchCameras } from '../support/fakeCamera';
import { filePhoto } from '../support/steps/photos';

const corvia = useCorvia({ camera: useFakeCamera() });

async function atCustomerOnWindows() {
  const page = await corvia.signIn('demo', { userAgent: 'Mozilla/5.0 (Windows NT 10.0; Win64; x64)' });
  await page.goto(`${corvia.url}/customer/1002`);
  const openCamera = async () => {
    await page.getByRole('button', { name: 'Ajouter un média' }).click();
    await page.getByRole('menuitem', { name: 'Appareil photo' }).click();
  };
  return { page, openCamera, shutter: page.getByRole('button', { name: 'Prendre la photo' }) };
}

test('on Windows a photo is shot in the page and inserted, and no camera is left running', async () => {
  const { page, openCamera, shutter } = await atCustomerOnWindows();
  const cameras = await watchCameras(page);
  await openCamera();
  await shutter.click();
  await filePhoto(page, 'Magasin');
  await page.getByRole('button', { name: 'Insérer' }).click();
  await page.getByTestId('media-tile').filter({ hasText: 'Magasin' }).waitFor();

  expect(corvia.office.records.all('media')[0]).toMatchObject({
    'dbl-name': expect.stringMatching(/^capture_\d{13}\.png$/),
    'doc-format-text': 'Image JPEG',
  });
  expect(await cameras.states()).toEqual(['ended', 'ended']);
});

test('a camera that starts only after the user has closed it is switched off', async () => {
  const { page, openCamera } = await atCustomerOnWindows();
  const cameras = await watchCameras(page);
  await cameras.hold();
  await openCamera();
  await expect.poll(cameras.states).toEqual(['live']);
  await page.getByRole('button', { name: 'Fermer' }).click();
  await cameras.release();
  await expect.poll(cameras.states).toEqual(['ended']);
});

test.each([
  ['NotAllowedError', 'Accès à la caméra refusé. Autorise l’accès dans le navigateur.'],
  ['NotFoundError', 'Aucune caméra détectée.'],
])('when the camera fails with %s, the user is told why, and no longer that it is opening', async (name, text) => {
  const { page, openCamera, shutter } = await atCustomerOnWindows();
  await page.evaluate((error) => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', error));
  }, name);
  await openCamera();
  await page.getByText(text).filter({ visible: true }).waitFor();
  await page.getByText('Ouverture de la caméra…').waitFor({ state: 'detached' });
  expect(await shutter.isDisabled()).toBe(true);
});

test('on Windows the comment of a claim takes its photo from the same camera', async () => {
  const { page, shutter } = await atCustomerOnWindows();
  await page.goto(`${corvia.url}/customer/1001/litigation/1,6002`);
  const comment = page.getByTestId('new-comment');
  await comment.getByRole('textbox').fill('Voir la photo');
  await comment.getByRole('button', { name: 'Ajouter un média' }).click();
  await page.getByRole('menuitem', { name: 'Appareil photo' }).click();
  await shutter.click();
  await comment.getByTestId('comment-picture').waitFor();
});
