import { expect, onTestFinished, test } from 'vitest';
import { startServer } from '../../back-office/server';
import { accessibilityFaults } from '../support/accessibility';
import { useCorvia } from '../support/corvia';
import { useFakeCamera } from '../support/fakeCamera';
import { button } from '../support/gestures';
import { heldBack } from '../support/heldBack';
import { untilSettled } from '../support/patience';
import { BRISEL, goToScreen, homeBanner, signInToBrisel, submitBriselSignIn } from '../support/steps/briselAlone';
import { editorPath } from '../support/steps/planogramEditor';

const camera = useFakeCamera();
const corvia = useCorvia({ camera });

test('a scanned server gets no password until the user types it; refusals and failed lists are told', async () => {
  const other = await startServer({ port: 0 });
  onTestFinished(() => other.close());
  corvia.allowOrigin(other.url);
  await camera.show(`${other.url}/`, 'QRCode');
  const page = await signInToBrisel(corvia);
  expect(await accessibilityFaults(page)).toEqual([]);
  // The server that the user is about to leave never answers the sign-out.
  corvia.office.delay(/session.*delete/, new Promise(() => {}));

  await page.getByRole('link', { name: 'Paramètres' }).click();
  await button(page, /^URL serveur/).click();
  await button(page, 'Scan QRCode').click();
  await button(page, 'Se connecter').waitFor();
  expect(await page.evaluate(() => localStorage.getItem('server-url'))).toBe(other.url);
  await goToScreen(page, '/planogramsearch');
  await goToScreen(page, '/');
  await button(page, 'Se connecter').click();
  await page.getByText('Mot de passe obligatoire').waitFor();
  await untilSettled(page);
  expect(other.office.requests).toEqual([]);
  expect(await accessibilityFaults(page)).toEqual([]);

  await submitBriselSignIn(page, 'bloque');
  await page.getByText('Vous avez atteint le nombre maximal de tentatives').waitFor();
  await submitBriselSignIn(page, 'sansrayon');
  await page.getByText("L'utilisateur doit posséder au moins un rayon").waitFor();
  await submitBriselSignIn(page);

  for (const [menu, failing] of [
    ['Plans', 'GET /v1.1/planogram-type'],
    ['Clients', 'GET /v1.1/customer?'],
    ['Plans', 'GET /v1.1/planogram2?'],
  ] as const) {
    other.office.fail(failing, { status: 500, times: 1 });
    await page.getByRole('link', { name: menu, exact: true }).click();
    await button(page, 'Réessayer').click();
    await page.getByRole('main').getByRole('link').nth(24).waitFor();
  }
});

test('on a new device the user types the server address, then changes shelf and language, and signs out', async () => {
  const page = await corvia.open('/icon.svg');
  // Serves the page as it was built, because the back office adds its own address to it.
  await page.route(`**${BRISEL}`, (route) => route.fulfill({ path: `dist${BRISEL}` }));
  await page.goto(corvia.url + BRISEL);
  await button(page, 'Retour').click();
  await page.getByText('Aucune URL Serveur').waitFor();
  expect(await button(page, 'Se connecter').isDisabled()).toBe(true);
  await button(page, 'Paramètres').click();
  const submitAddress = async (text: string) => {
    await button(page, /^URL serveur/).click();
    await page.getByLabel('URL Serveur Orlatek').fill(text);
    await page.keyboard.press('Enter');
  };
  await submitAddress('  ');
  await button(page, /^URL serveur/).waitFor();
  expect(await page.getByText('La nouvelle URL').count()).toBe(0);
  expect(await page.evaluate(() => ['server-url', 'sync-url'].map((key) => localStorage.getItem(key)))).toEqual([
    null,
    null,
  ]);
  await submitAddress(` ${corvia.url.toUpperCase().replace('//', '// ')}/ `);
  await page.getByText('La nouvelle URL a bien été prise en compte').waitFor();
  expect(await page.evaluate(() => localStorage.getItem('server-url'))).toBe(corvia.url);

  await submitBriselSignIn(page, 'rayons');
  await page.getByRole('combobox').click();
  const [first = '', second = ''] = await page.getByRole('option').allTextContents();
  await page.getByRole('option', { name: first }).click();
  await button(page, 'Accepter').click();
  await homeBanner(page).waitFor();
  await page.getByRole('link', { name: 'Paramètres' }).click();
  corvia.office.fail('POST /v1.1/variables', { status: 500, times: 1 });
  await button(page, `Rayon ${first}`).click();
  expect(await accessibilityFaults(page)).toEqual([]);
  await button(page, second).click();
  await page.getByText('Erreur lors du changement de rayon').waitFor();
  await button(page, `Rayon ${first}`).click();
  await button(page, second).click();
  await button(page, `Rayon ${second}`).waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await button(page, /^Langue/).click();
  await button(page, 'English').click();
  await button(page, 'Language English').click();
  await button(page, 'Français').click();
  corvia.office.fail(/session.*delete/, { status: 500 });
  await button(page, 'Se déconnecter').click();
  await button(page, 'Se connecter').waitFor();
});

test('a link to a server that nobody has chosen here shows its address where the password is typed', async () => {
  const linkTo = (server: string) => `${BRISEL}?server-url=${encodeURIComponent(server)}`;
  const page = await corvia.open(linkTo('https://stranger.example'));
  await page.getByText('URL serveur : https://stranger.example').waitFor();
  await page.goto(corvia.url + linkTo(corvia.url));
  await page.getByLabel('Mot de passe').waitFor();
  expect(await page.getByText('URL serveur').count()).toBe(0);
});

test.each([
  ['is refused', 'faux'],
  ['succeeds', 'corvia'],
])('a sign-in that the user has left, and that %s late, does not disturb the next one', async (_, password) => {
  const page = await corvia.open(BRISEL);
  const line = heldBack();
  const asked = corvia.office.requests.length;
  corvia.office.delay('/token', line.until);
  await submitBriselSignIn(page, 'demo', password);
  await expect.poll(() => corvia.office.requests.slice(asked).map(({ path }) => path)).toContain('/v1.1/token');
  corvia.office.restore();
  await page.getByRole('link', { name: 'Paramètres' }).click();
  await button(page, 'Retour').click();
  await submitBriselSignIn(page);
  await homeBanner(page).waitFor();
  await goToScreen(page, '/planogram/1,5003');
  await button(page, 'Actions').click();
  await page.getByRole('menuitem', { name: 'Modifier' }).click();
  await button(page, 'Planogramme').click();
  await page.getByLabel('Titre').fill('Rayon thés');

  line.letGo();
  await untilSettled(page);
  await button(page, 'Appliquer').click();
  await button(page, 'Actions').click();
  await page.getByRole('menuitem', { name: 'Sauvegarder' }).click();
  await page.getByText('sauvegardé avec succès').waitFor();
});

test("after a refused sign-in nobody is offered the former user's shelves", async () => {
  const page = await signInToBrisel(corvia);
  await goToScreen(page, '/login');
  await button(page, 'Annuler').click();
  await submitBriselSignIn(page, 'rayons', 'faux');
  await page.getByText('Mot de passe incorrect').waitFor();
  await page.getByRole('link', { name: 'Paramètres' }).click();
  await button(page, 'Retour').click();
  await page.getByLabel('Mot de passe').waitFor();
});

test("a user stays signed in when the server's settings cannot be read", async () => {
  const page = await signInToBrisel(corvia);
  corvia.office.fail('OTParam.BRS.json', { status: 500, times: 1 });
  await page.reload();
  await homeBanner(page).waitFor();

  corvia.office.fail('OTParam.BRS.json', { status: 500 });
  await page.reload();
  await page.getByText('La connexion a échoué').waitFor();
  expect(await page.getByText('Erreur 500').count()).toBe(0);
  corvia.office.restore();
  await button(page, 'Réessayer').click();
  await homeBanner(page).waitFor();
});

test('the user reads why the camera does not open', async () => {
  const page = await corvia.open(BRISEL);
  await page.getByRole('link', { name: 'Paramètres' }).click();
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'));
  });
  await button(page, /^URL serveur/).click();
  await button(page, 'Scan QRCode').click();
  await page.getByText("L'accès à la caméra a été refusé").waitFor();
});

test("with a host's token there is no address to change and nobody to sign out", async () => {
  const page = await corvia.open((await editorPath(corvia.url, 5001)).replace(/planogram=[^&]*&/, ''));
  await homeBanner(page).waitFor();
  await page.getByRole('link', { name: 'Paramètres' }).click();
  await page.getByText('Camille Delorme').waitFor();
  expect(await button(page, /URL serveur|Se déconnecter/).count()).toBe(0);
  await goToScreen(page, '/login');
  await button(page, 'Accepter').waitFor();
  expect(await button(page, 'Annuler').count()).toBe(0);
});
