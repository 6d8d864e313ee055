import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useCorvia } from './support/corvia';
import { untilSettled } from './support/patience';

const corvia = useCorvia();

/** The screens that are downloaded ahead for the sample's user; other clients have others. */
const OWN_SCREENS = ['CustomerDirectory', 'CustomerSheet', 'Visit'].map((name) => `files-of-${name}`);

/** The paths of the scripts that have been downloaded. */
const scripts = (page: Page) =>
  page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .map(({ name }) => new URL(name).pathname)
      .filter((path) => path.endsWith('.js')),
  );

test('the everyday screens are downloaded behind the home screen, and then open without a connection', async () => {
  // Keeps the home screen's own large downloads out of the measurement: the inbox is off, and the news have loaded.
  corvia.office.fail('OTParam.Novu', { status: 404 });
  const page = await corvia.signIn();
  await page.getByText('L2411A').first().waitFor();
  const ahead = await page
    .locator(['everyday-files', ...OWN_SCREENS].map((name) => `meta[name=${name}]`).join())
    .evaluateAll((lists) => lists.flatMap((list) => (list as HTMLMetaElement).content.split(' ')));
  await expect.poll(() => scripts(page)).toEqual(expect.arrayContaining(ahead.filter((file) => file.endsWith('.js'))));
  await untilSettled(page);
  const there = new Set(await scripts(page));

  await page.context().setOffline(true);
  await page.getByTestId('customers-menu-button').click();
  const search = page.getByPlaceholder('Rechercher par nom');
  await search.waitFor();

  await page.context().setOffline(false);
  await search.fill('Noël & Fils');
  await page.locator('a[href="/customer/1001"]').click();
  await page.getByTestId('note-summary').first().waitFor();
  await page.getByRole('progressbar', { name: 'Chargement' }).waitFor({ state: 'detached' });
  expect((await scripts(page)).filter((script) => !there.has(script))).toEqual([]);
});
