import { text } from 'node:stream/consumers';
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';

const corvia = useCorvia();

// Each of these tests opens a customer's whole sheet, some several times, and takes its time.
vi.setConfig({ testTimeout: 90_000 });

async function openCustomer(options?: Parameters<typeof corvia.signIn>[1]) {
  const page = await corvia.signIn('demo', options);
  await page.goto(`${corvia.url}/customer/1001`);
  return page;
}

async function askForPdf(page: Page, code: string) {
  await page.getByRole('button', { name: `Plus d'actions : ${code}` }).click();
  await page.getByRole('menuitem', { name: 'Télécharger le PDF' }).click();
}

test("the user opens a customer's invoice, and gets its PDF as a file, also after the token has expired", async () => {
  const page = await openCustomer();
  await page.getByRole('link', { name: 'FA-0101' }).click();
  await page.getByText('Remise 5 %').waitFor();
  await page.getByText('Gratuits').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Retour' }).click();

  corvia.office.fail('/pdf', { status: 401, times: 1 });
  const arrival = page.waitForEvent('download');
  await askForPdf(page, 'FA-0101');
  const download = await arrival;
  expect(download.suggestedFilename()).toBe('Facture FA-0101.pdf');
  expect(await text(await download.createReadStream())).toMatch(/^%PDF.*Facture FA-0101/s);
  expect(corvia.office.requests.findLast(({ path }) => path.endsWith('/pdf'))).toMatchObject({
    path: '/v1.1/invoice/FA-0101/pdf',
    query: 'language=fr&format=json',
  });
});

test('the user hears why a PDF cannot be had: no template, a server error, or a portal in place of the server', async () => {
  const page = await openCustomer();
  await askForPdf(page, 'AV-0102');
  await page.getByText('Template PDF inexistant sur le serveur').waitFor();
  corvia.office.fail('/pdf', { status: 500 });
  await askForPdf(page, 'FA-0101');
  await page.getByText(/Erreur 500/).waitFor();
  corvia.office.fail('/pdf', { status: 200, body: '<!doctype html><title>Wi-Fi</title>' });
  await askForPdf(page, 'FA-0101');
  await page.getByText('Pas de réponse du serveur', { exact: true }).waitFor();
});

test("on a phone the list fits, and invoices open with a slash in the code, a deleted case or a colleague's shop", async () => {
  const page = await openCustomer({ viewport: PHONE });
  await page.getByRole('button', { name: 'Afficher tout: Factures' }).click();
  const open = async (code: string) => {
    await page.getByRole('link', { name: code }).click();
    await page.getByText('Montant à payer').first().waitFor();
  };
  await page.getByRole('link', { name: 'FA/EXP/0103' }).waitFor();
  const widest = await page.getByRole('article').evaluateAll((all) => Math.max(...all.map((card) => card.scrollWidth)));
  expect(widest).toBeLessThanOrEqual(PHONE.width);

  await open('FA/EXP/0103');
  await page.goBack();
  await open('FA-0106');
  await page.getByText('BV09001C').waitFor();
  await page.goBack();
  await open('FA-0107');
  await page.getByRole('button', { name: /Dépôt Noël/ }).click();
  await page.getByText("Impossible d'ouvrir la fiche client").waitFor();

  corvia.office.fail('/invoice/FA', { status: 404, times: 1 });
  await page.goto(`${corvia.url}/invoice/FA%2FEXP%2F0103`);
  await page.getByRole('button', { name: 'Réessayer' }).click();
  await page.getByText('Montant à payer').first().waitFor();
});
