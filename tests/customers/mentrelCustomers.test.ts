import { expect, test } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { useCorvia } from '../support/corvia';
import { chooseOption, follow, screenButton, tap } from '../support/gestures';
import { untilSettled } from '../support/patience';
import { takePhoto } from '../support/steps/claims';
import { BY_THUMB, chooseOnChip, create } from '../support/steps/compactScreens';

const corvia = useCorvia({ folder: 'dist-mentrel' });

test('customers are filtered and one is opened: summary, details, pictures, and a new store check', async () => {
  // Removes the store check of the day, because a second one would be refused.
  corvia.office.records.remove('collection', '1,7001');
  const page = await corvia.signIn('demo', BY_THUMB);
  await page.evaluate(() => localStorage.setItem('last-visited', 'a,b,c,d,e,f'));
  await page.getByTestId('customers-menu-button').tap();
  const cards = page.locator('a[href^="/customer/"]');
  await tap(page, 'Page 2');
  await tap(page, 'Filtrer');
  await page.getByRole('textbox', { name: 'Nom' }).fill('Noël');
  await page.getByRole('dialog').locator('button[type=submit]').tap();
  await page.getByText('Nom : Noël').waitFor();
  await chooseOnChip(page, 'Mes Listes', 'À relancer');
  await screenButton(page, 'Filtrer 2').waitFor();
  await expect.poll(() => cards.allInnerTexts()).toEqual(["L'Épicerie Noël & Fils"]);
  expect(corvia.office.requests.findLast(({ path }) => path === '/v1.1/customer')?.query).not.toContain('sort');
  expect(await accessibilityFaults(page)).toEqual([]);

  await cards.tap();
  await page.getByTestId('customer-name').getByText('Noël & Fils').waitFor();
  await page.getByRole('heading', { name: 'Activités' }).waitFor();
  const code = corvia.office.records.find('customer', 1001)?.code;
  expect(await page.evaluate(() => localStorage.getItem('last-visited'))).toBe(`${code},a,b,c,d`);
  await page.getByTestId('customer-display-all').tap();
  await page.getByTestId('more-infos').getByText('Identification').first().waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await tap(page, 'Retour');

  await untilSettled(page);
  expect(corvia.office.requests.filter(({ path }) => path.startsWith('/v1.1/media'))).toEqual([]);
  await page.getByRole('tab', { name: 'Médias' }).tap();
  await page.getByTestId('media-tile').first().waitFor();
  await takePhoto(page, 'Vitrine de Noël', 'Concurrence');
  const added = corvia.office.records.all('media')[0];
  await page.locator(`a[href="${added?.['@href']}"]`).waitFor();

  await page.getByRole('tab', { name: 'Vue 360°' }).tap();
  await create(page, 'Relevé');
  await tap(page.getByRole('dialog'), 'Créer');
  await screenButton(page, 'Suivant').waitFor();
  expect(page.url()).toContain('/collection-4p/');

  await page.goBack();
  await page.getByTestId('customer-name').waitFor();
  await page.goBack();
  await page.getByText('Nom : Noël').waitFor();
  await tap(page, 'Filtrer 2');
  await chooseOption(page, 'Mes Listes', '-- Pas de selection --');
  await page.getByRole('dialog').locator('button[type=submit]').tap();
  await screenButton(page, 'Mes Listes').waitFor();
});

test('customers that cannot be read show an error and load at another try, even from the home screen', async () => {
  const page = await corvia.signIn('demo', BY_THUMB);
  corvia.office.fail(/^GET \/v1\.1\/customer\?/, { status: 409 });
  await follow(page, '/customers/visitsCoverage');
  await screenButton(page, 'Réessayer').waitFor();
  corvia.office.restore();
  await tap(page, 'Réessayer');
  await page.getByRole('link', { name: '100 % Bio Grenoble' }).waitFor();
});
