import type { Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { follow } from '../support/gestures';
import { becomeClient } from '../support/office';

const corvia = useCorvia();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const section = (page: Page, title: string) => page.getByRole('button', { name: title, exact: true });
const rows = (page: Page, name: string) => page.getByRole('list', { name, exact: true }).getByRole('listitem');
const subscribeButtons = (page: Page) => page.locator('button[aria-label^="Inscrire"]');

async function openTraining(cmrUid: number, name: string, options?: Parameters<typeof corvia.signIn>[1]) {
  const page = await corvia.signIn('demo', options);
  await follow(page, `/customer/${cmrUid}`);
  await page.getByRole('link', { name }).click();
  await button(page, /^Non-inscrits/).click();
  return page;
}

test('the last place goes to one contact once the server confirms it, and a typed comment outlasts a search', async () => {
  const page = await openTraining(1002, 'Atelier dégustation');
  const name = (await rows(page, 'Non-inscrits').first().getAttribute('aria-label')) ?? '';
  corvia.office.fail('POST /v1.1/mko-contract?', { status: 400, body: { resource: { prompt: 'Refusé.' } }, times: 1 });
  await subscribeButtons(page).first().click();
  await page.getByText('Refusé.').waitFor();
  await section(page, 'Inscrits (2)').waitFor();

  let answer = () => {};
  corvia.office.delay('POST /v1.1/mko-contract?', new Promise<void>((resolve) => (answer = resolve)));
  await subscribeButtons(page).first().click();
  await subscribeButtons(page).nth(1).click();
  await page.getByText('Plus de place disponible').waitFor();
  expect(await subscribeButtons(page).first().isDisabled()).toBe(true);
  answer();
  await section(page, 'Inscrits (3)').waitFor();
  await section(page, 'Non-inscrits (189)').click();

  const row = rows(page, 'Inscrits').and(page.getByLabel(name, { exact: true }));
  await row.getByRole('textbox').fill('Arrive à 10 h');
  await page.getByRole('textbox', { name: 'Rechercher' }).fill('COLLONGE');
  await section(page, 'Inscrits (1/3)').waitFor();
  await page.getByRole('textbox', { name: 'Rechercher' }).fill('');
  corvia.office.fail('POST /v1.1/mko-contract/1', { status: 409, body: { resource: { prompt: 'Occupé.' } }, times: 1 });
  await row.getByRole('button', { name: 'Enregistrer' }).click();
  await page.getByText('Occupé.').waitFor();
  await row.getByRole('button', { name: 'Enregistrer' }).click();
  await row.getByRole('button', { name: 'Modifier' }).waitFor();
  expect(corvia.office.records.all('mko-contract')[0]).toMatchObject({ 'mko-uid': 601, note: 'Arrive à 10 h' });
  expect(await accessibilityFaults(page)).toEqual([]);

  await button(page, `Plus d'actions : ${name}`).click();
  await page.getByRole('menuitem', { name: 'Désinscrire le contact' }).click();
  await section(page, 'Inscrits (2)').waitFor();
  await button(page, /^Non-inscrits/).click();
  await subscribeButtons(page).nth(1).click();
  await section(page, 'Inscrits (3)').waitFor();
});

test('when the registrations cannot be read nobody is listed, and a training’s rights decide its buttons', async () => {
  const page = await corvia.signIn('demo', { viewport: PHONE });
  corvia.office.fail('GET /v1.1/mko-contract?', { status: 400, times: 1 });
  await follow(page, '/formation/1002/1,603');
  await button(page, 'Itinéraire').waitFor();
  expect(await button(page, /inscrits/i).count()).toBe(0);
  await button(page, 'Réessayer').click();
  await page.getByText('A déjà suivi la première partie.').waitFor();
  expect(await button(page, /Plus d'actions|Modifier|Supprimer/).count()).toBe(0);

  await follow(page, '/formation/1002/1,605');
  await section(page, 'Inscrits (1)').waitFor();
  expect(await rows(page, 'Inscrits').getByRole('textbox').count()).toBe(0);
  await button(page, /^Non-inscrits/).click();
  await rows(page, 'Non-inscrits').first().waitFor();
  expect(await subscribeButtons(page).count()).toBe(0);
});

test('as NORVANE a full course on video still accepts a contact', async () => {
  becomeClient(corvia, 'NORVANE');

  const page = await openTraining(1001, 'Hygiène et conservation', { viewport: PHONE, hasTouch: true });
  await page.getByRole('heading', { name: 'Formation Hygiène et conservation' }).waitFor();
  await page.getByText('VOD', { exact: true }).waitFor();
  await subscribeButtons(page).first().tap();
  await section(page, 'Inscrits (1)').waitFor();
});

test('a registration that the server has stored shows even when its answer is lost', async () => {
  const page = await corvia.signIn();
  const { records } = corvia.office;
  const before = records.all('mko-contract').length;
  await follow(page, '/formation/1002/1,603');
  await page.route('**/mko-contract?fields=*', async (route) => {
    const { resource } = await (await route.fetch()).json();
    onTestFinished(() => void records.remove('mko-contract', resource['id-resource']));
    await route.abort();
  });
  await button(page, /^Non-inscrits/).click();
  const name = (await rows(page, 'Non-inscrits').first().getAttribute('aria-label')) ?? '';
  await subscribeButtons(page).first().click();
  await rows(page, 'Inscrits')
    .and(page.getByLabel(name, { exact: true }))
    .waitFor();
  expect(records.all('mko-contract')).toHaveLength(before + 1);
});
