import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE, useCorvia } from '../support/corvia';
import { untilScrollingRests } from '../support/gestures';
import { untilSettled } from '../support/patience';

const corvia = useCorvia();

const openCustomers = async (options?: Parameters<typeof corvia.signIn>[1]) => {
  const page = await corvia.signIn('demo', options);
  await page.getByTestId('customers-menu-button').click();
  await page.getByRole('link', { name: '100 % Bio Grenoble' }).waitFor();
  return page;
};

const LIST = '#cutomer-list-scroll-top';
/** The names in the list, once it has loaded. */
async function names(page: Page) {
  await untilSettled(page);
  return page.locator(`${LIST} a`).evaluateAll((links) => links.map((link) => link.ariaLabel));
}
const search = (page: Page) => page.getByPlaceholder('Rechercher par nom');
const askedForPages = () =>
  corvia.office.requests.filter(({ path, query }) => path.endsWith('/customer') && query.includes('count=24')).length;

async function filterByCity(page: Page, city: string) {
  await page.getByRole('button', { name: 'Filtres' }).click();
  await page.getByRole('dialog', { name: 'Filtres' }).getByLabel('Ville').fill(city);
  await page.getByRole('button', { name: 'Afficher les résultats' }).click();
  await page.getByText(`Ville : ${city}`).waitFor();
}

test.each(['épicerie no', "L'É", 'L & F'])('"%s" finds L\'Épicerie Noël & Fils', async (text) => {
  const page = await openCustomers({ viewport: PHONE });
  await search(page).fill(text);
  await search(page).press('Enter');
  await expect
    .poll(async () => (await names(page)).every((name) => name?.toLowerCase().includes(text.toLowerCase())))
    .toBe(true);
  expect(await names(page)).toContain("L'Épicerie Noël & Fils");
});

test('after a look at a customer, filter, page and scroll position are restored, even without a network', async () => {
  const page = await openCustomers();
  await filterByCity(page, 'Lyon');
  const firstPage = await names(page);
  await page.getByRole('button', { name: 'Page 2' }).click();
  const found = await names(page);
  expect(found).not.toEqual(firstPage);
  const scroller = page.locator(LIST).locator('..');
  await scroller.evaluate((element) => element.scrollTo(0, 500));
  await untilScrollingRests(page);
  await page.locator(`${LIST} a`).nth(7).click();
  await page.waitForURL(/\/customer\//);

  await untilSettled(page);
  const asked = askedForPages();
  await page.context().setOffline(true);
  await page.goBack();
  await page.getByText('Ville : Lyon').waitFor();
  expect(await names(page)).toEqual(found);
  expect(await scroller.evaluate((element) => element.scrollTop)).toBe(500);
  expect(await page.getByRole('button', { name: 'Page 2' }).getAttribute('aria-current')).toBe('page');
  await untilSettled(page);
  expect(askedForPages()).toBe(asked);
});

test('customers can be sorted, and the order stays on every page and after a look at one of them', async () => {
  const page = await openCustomers();
  const atFirst = (await names(page)).map(String);
  expect(atFirst).toEqual(atFirst.toSorted(new Intl.Collator('fr').compare));
  await page.getByRole('button', { name: 'Nom (A à Z)' }).click();
  await page.getByRole('menuitemradio', { name: 'Nom (Z à A)' }).click();
  const isDescending = async () => {
    const shown = (await names(page)).map(String);
    return shown.length === 24 && String(shown) === String(shown.toSorted(new Intl.Collator('fr').compare).reverse());
  };
  expect(await isDescending()).toBe(true);
  const first = await names(page);
  await page.getByRole('button', { name: 'Page suivante' }).click();
  const second = await names(page);
  expect(second[0]).not.toBe(first[0]);
  expect(await isDescending()).toBe(true);

  await page.locator(`${LIST} a`).first().click();
  await page.waitForURL(/\/customer\//);
  await page.goBack();
  await page.getByRole('button', { name: 'Nom (Z à A)' }).waitFor();
  expect(await names(page)).toEqual(second);
});

test('the customers opened last are listed on their own tab, which the back button restores', async () => {
  const page = await openCustomers();
  const open = async (name: string) => {
    await page.getByRole('link', { name }).click();
    await page.waitForURL(/\/customer\//);
    await page.goBack();
    await page.getByRole('link', { name }).waitFor();
  };
  const second = String((await names(page))[1]);
  await open('100 % Bio Grenoble');
  await open(second);
  await page.getByRole('tab', { name: 'Derniers consultés' }).click();
  expect(await names(page)).toHaveLength(2);
  await open(second);
  expect(await names(page)).toHaveLength(2);

  await page.getByTestId('customers-menu-button').click();
  expect(await names(page)).toHaveLength(24);
});

test('only customers who may be visited can be selected for planning, and they stay selected', async () => {
  const page = await openCustomers();
  await search(page).fill('Écrins');
  await page.getByRole('checkbox', { name: 'Sélectionner Comptoir des Écrins' }).click();
  await page.getByText("Vous n'avez pas le droit de visiter ce client").waitFor();
  await search(page).fill('');
  await page.getByRole('checkbox', { name: 'Sélectionner 100 % Bio Grenoble' }).click();
  await page.getByText('1 client sélectionné').waitFor();

  await page.getByTestId('home-menu-button').click();
  await page.getByTestId('home-screen').waitFor();
  await page.getByTestId('customers-menu-button').click();
  await page.getByText('1 client sélectionné').waitFor();
  await page.getByRole('checkbox', { name: 'Tout sélectionner' }).click();
  await page.getByText('24 clients sélectionnés').waitFor();
  await page.getByRole('button', { name: 'Annuler' }).click();
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(0);
});

test('a list that cannot be read shows an error, and loads at another try', async () => {
  const page = await openCustomers();
  corvia.office.fail('/customer?', { status: 400, times: 1 });
  await search(page).fill('bio');
  await page.getByRole('alert').getByRole('button', { name: 'Réessayer' }).click();
  await expect.poll(() => names(page)).toContain('100 % Bio Grenoble');
  expect(await search(page).inputValue()).toBe('bio');
});
