import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { accessibilityFaults } from './support/accessibility';
import { useCorvia } from './support/corvia';
import { untilSettled } from './support/patience';

const corvia = useCorvia();

const DEMO = 101;
const REFUSED = "La modification n'a pas été enregistrée";

const inbox = () => corvia.office.inboxes.of(DEMO);
const bell = (page: Page) => page.getByRole('button', { name: /^Notifications/ });
const notices = (page: Page) => page.getByRole('dialog').getByRole('listitem');
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

async function changeAll(page: Page, name: string) {
  await press(page, "Plus d'actions");
  await page.getByRole('menuitem', { name }).click();
}

test('notices come in pages, are archived and brought back, and stay as they were when that is refused', async () => {
  const page = await corvia.signIn();
  await bell(page).click();
  await expect.poll(() => notices(page).count()).toBe(10);
  expect(await accessibilityFaults(page)).toEqual([]);
  await press(page, 'Voir plus');
  await expect.poll(() => notices(page).count()).toBe(12);

  const delivered = notices(page).filter({ hasText: 'Commande livrée' });
  corvia.office.fail('/archive', { status: 500, body: { message: 'Down' }, times: 1 });
  await delivered.getByRole('button', { name: 'Archiver' }).click();
  await page.getByText(REFUSED).waitFor();
  await delivered.getByRole('button', { name: 'Archiver' }).click();
  await delivered.waitFor({ state: 'detached' });
  await press(page, 'Archivées');
  await delivered.getByRole('button', { name: 'Désarchiver' }).click();
  await expect.poll(() => notices(page).count()).toBe(2);
  await press(page, 'Toutes');
  await delivered.getByRole('button', { name: 'Marquer comme non lu' }).click();
  await page.getByRole('button', { name: 'Non lues (3)', exact: true }).waitFor();

  await changeAll(page, 'Archiver les notifications lues');
  await expect.poll(() => notices(page).count()).toBe(3);
  await changeAll(page, 'Tout marquer comme lu');
  await page.getByTestId('unread-dot').waitFor({ state: 'detached' });
  await changeAll(page, 'Tout archiver');
  await page.getByText('Vous êtes à jour').waitFor();
});

test('a notice arrives and the dot shows; its link marks it read and opens the customers', async () => {
  inbox().change(inbox().notices, { isRead: true });
  await expect.poll(() => inbox().listeners.size).toBe(0);
  const page = await corvia.signIn();
  await expect.poll(() => inbox().listeners.size).toBe(1);
  expect(await page.getByTestId('unread-dot').count()).toBe(0);

  inbox().deliver({ id: 'sector', body: 'Votre <b>secteur</b> a changé.', redirect: { url: '/customers' } });
  await page.getByTestId('unread-dot').waitFor();
  await bell(page).click();
  await notices(page).first().waitFor();

  const outside = `${corvia.url}/v1.1/sample-report`;
  inbox().deliver({ body: 'Un rapport est prêt.', redirect: { url: outside } });
  const [report] = await Promise.all([page.context().waitForEvent('page'), press(page, /Un rapport est prêt/)]);
  await report.waitForURL(outside);
  expect(await report.evaluate(() => window.opener)).toBeNull();
  await report.close();

  await bell(page).click();
  await press(page, /Votre <b>secteur/);
  await page.getByPlaceholder('Rechercher par nom').waitFor();
  await expect.poll(() => inbox().matching({ read: false })).toEqual([]);
  await expect.poll(() => inbox().listeners.size).toBe(0);
});

test('notices that cannot be loaded say so, and show at the next opening', async () => {
  inbox().deliver({ body: 'Le service est de retour.' });
  corvia.office.fail('/inbox-service/', { status: 500, body: { message: 'Down' } });
  const page = await corvia.signIn();
  await bell(page).click();
  await page.getByText('Impossible de charger les notifications').waitFor();
  await page.keyboard.press('Escape');

  corvia.office.restore();
  await bell(page).click();
  await page.getByText('Le service est de retour.').waitFor();
});

test('when the configuration of the inbox cannot be read there is no bell, and no error', async () => {
  corvia.office.fail('OTParam.Novu', { status: 500 });
  const asked = corvia.office.requests.length;
  const paths = () => corvia.office.requests.slice(asked).map(({ path }) => path);
  const page = await corvia.signIn();
  await expect.poll(() => paths().join()).toContain('OTParam.Novu');
  await page.getByRole('link', { name: /à visiter/ }).waitFor();
  await untilSettled(page);
  expect(await bell(page).or(page.getByRole('alert')).count()).toBe(0);
  expect(paths().join()).not.toContain('inbox-service');
});

test('a channel is switched, and goes back when that is refused; the next try has a new session', async () => {
  Object.assign(inbox().channels, { digest: { hour: 8 } });
  const page = await corvia.signIn();
  await page.goto(`${corvia.url}/settings`);
  await page.getByTestId('settings-menu-notification').click();
  const email = page.getByLabel('E-mail');
  await email.waitFor();

  // Ends the inbox's sessions, as if they had run out: one change is refused, and the next opens a new session.
  corvia.office.inboxes.endSessions();
  await email.click();
  await page.getByText(REFUSED).waitFor();
  await expect.poll(() => email.isChecked()).toBe(false);

  await email.click();
  await expect.poll(() => inbox().channels.email).toBe(true);
  expect(await email.isChecked()).toBe(true);
  expect(await page.locator('label:has(input)').allInnerTexts()).toEqual([
    "Dans l'application",
    'Push',
    'E-mail',
    'fax',
  ]);
});
