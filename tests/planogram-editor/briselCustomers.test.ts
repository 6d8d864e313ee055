import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { button, chooseOption } from '../support/gestures';
import { askedFromNow } from '../support/office';
import { goToScreen, signInToBrisel } from '../support/steps/briselAlone';

const corvia = useCorvia();

const lastQuery = () => corvia.office.requests.findLast(({ path }) => path === '/v1.1/customer')?.query;
const rows = (page: Page) => page.getByRole('main').getByRole('listitem').getByRole('link');

async function typeDate(page: Page, label: string, digits: string) {
  await page.getByRole('group', { name: label }).getByRole('spinbutton').first().click();
  await page.keyboard.type(digits);
}

test('by touch: the user finds a customer by city, filters his planograms by date, and finds him again', async () => {
  // Gives the customer enough neighbours, sorted before him, to put him on the second page.
  const customers = corvia.office.records.all('customer').filter((record) => record['cmr-uid'] !== 1005);
  for (const record of customers) if (record.city === 'Chambéry') record.city = 'Aix';
  const page = await signInToBrisel(corvia, { viewport: PHONE, hasTouch: true, isMobile: true });
  await page.getByRole('link', { name: 'Clients' }).tap();
  await rows(page).nth(24).waitFor();
  const listed = await rows(page).evaluateAll((links) => links.map((link) => link.getAttribute('href')));
  for (const record of customers)
    if (listed.includes(`#/customer/${record['cmr-uid']}`)) record.city = 'Chambéry-le-Vieux';

  await button(page, 'Filtres').tap();
  for (const field of await page.getByRole('textbox').all()) await field.fill('5&%');
  const askedSince = await askedFromNow(corvia, page);
  await button(page, 'Afficher les résultats').tap();
  await page.getByText('Aucun client').waitFor();
  expect(await askedSince()).toHaveLength(1);
  const typed = '5%26%25';
  expect(lastQuery()).toContain(`name=%25${typed}%25&code=${typed}%25&cmrch-name=%25${typed}%25&zip=${typed}%25&city=`);
  await button(page, 'Filtres 5').tap();
  await button(page, 'Effacer').tap();
  await chooseOption(page, 'Trier par', 'Nom (A à Z)');
  await expect.poll(lastQuery).toContain('&sort=name&');

  await button(page, 'Filtres').tap();
  await page.getByLabel('Ville').fill('Chambéry');
  await button(page, 'Afficher les résultats').tap();
  await chooseOption(page, 'Trier par', 'Ville (Z à A)');
  await button(page, 'Page 2').tap();
  const customer = page.getByRole('link', { name: 'Marché Valdoré Chambéry' });
  await customer.waitFor();
  const secondPage =
    'city=%25Chamb%C3%A9ry%25&count=25&sort=-city&is-customer=1&is-supplier=0&slf-uid=1&offset=25' +
    '&fields=+cmr-chain,+cmr-type,+cmr-shelf&deleted=0&format=json';
  expect(lastQuery()).toBe(secondPage);
  expect(await accessibilityFaults(page)).toEqual([]);

  await customer.tap();
  await page.getByText('73000 Chambéry').waitFor();
  await expect.poll(() => rows(page).count()).toBe(12);
  expect(await accessibilityFaults(page)).toEqual([]);
  await button(page, 'Dernières activités').tap();
  await page.getByRole('dialog').getByRole('button', { name: '3 derniers mois' }).tap();
  await expect.poll(() => rows(page).count()).toBe(11);

  await button(page, '3 derniers mois').tap();
  await button(page, 'Dates').tap();
  await typeDate(page, 'Date de fin', '31122001');
  expect(await button(page, 'Rechercher').isDisabled()).toBe(true);
  await typeDate(page, 'Date de début', '01012001');
  expect(await accessibilityFaults(page)).toEqual([]);
  await button(page, 'Rechercher').tap();
  await button(page, '01/01/2001 au 31/12/2001').waitFor();
  await page.getByText('Aucun planogramme trouvé').waitFor();

  // All thirty, which are more than one page of the planogram list.
  await button(page, '01/01/2001 au 31/12/2001').tap();
  await button(page, 'Dates 01/01/2001 au 31/12/2001').tap();
  await typeDate(page, 'Date de fin', '31122099');
  await button(page, 'Rechercher').tap();
  await expect.poll(() => rows(page).count()).toBe(30);

  await button(page, 'Retour').tap();
  await customer.waitFor();
  expect(await button(page, 'Page 2').getAttribute('aria-current')).toBe('page');
  await page.getByRole('tab', { name: 'Derniers consultés' }).tap();
  await customer.waitFor();
  const shared = () =>
    page.evaluate(() => [localStorage.getItem('last-visited'), localStorage.getItem('lastVisitedLocal')]);
  const code = corvia.office.records.find('customer', 1005)?.code;
  expect(await shared()).toEqual([code, 'true']);
  await page.getByRole('tab', { name: 'Clients' }).tap();
  expect(await shared()).toEqual([code, null]);
});

test("a customer's screen creates planograms only if he may have them, and says when he cannot be read", async () => {
  const page = await signInToBrisel(corvia);
  const create = button(page, 'Créer un planogramme');
  const askedSince = await askedFromNow(corvia, page);
  await goToScreen(page, '/customer/1001%2F..%2Fuser');
  await page.getByText("Ce client n'a pas pu être chargé.").waitFor();
  expect(await askedSince()).toEqual([]);

  corvia.office.fail('GET /v1.1/customer/1004?', { status: 500, times: 1 });
  await goToScreen(page, '/customer/1004');
  await button(page, 'Réessayer').click();
  await page.getByText('Comptoir des Écrins').waitFor();
  expect(await create.isDisabled()).toBe(true);

  corvia.office.fail('planogram-type', { status: 200, body: { resource: {} } });
  await goToScreen(page, '/customer/1003');
  await page.getByText('100 % Bio Grenoble').waitFor();
  expect(await page.locator('a[href^="mailto:"]').count()).toBe(0);
  await create.click();
  await button(page, 'Créér').click();
  await page.waitForURL(/#\/planogram\/1,\d+\?mode-edit=true$/);
  const body = corvia.office.requests.findLast(({ path }) => path === '/v1.1/planogram2/full-content')?.body;
  expect(body).toContain('<field name="SMTPT_UID" type="0" value=""/>');
  expect(body).toContain('<field name="CMR_UID" type="0" value="1003"/>');
});
