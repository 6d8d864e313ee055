import { expect, test } from 'vitest';
import { PHONE, useCorvia } from '../support/corvia';

const corvia = useCorvia();

test('a planogram is created at the customer, drawn, found in his list and deleted', async () => {
  const page = await corvia.signIn('demo', { viewport: PHONE, hasTouch: true });
  await page.goto(`${corvia.url}/customer/1003`);
  const lists = page.getByRole('navigation', { name: 'Fiche client' });
  await lists.getByRole('button', { name: 'Planogrammes', exact: true }).tap();
  const add = page.getByRole('button', { name: 'Créer un planogramme' });
  await page.getByText('Aucun planogramme trouvé').waitFor();
  corvia.office.fail('POST /v1.1/planogram2/full-content', { status: 400, times: 1 });
  await add.tap();
  await page.getByText(/Erreur 400/).waitFor();
  await add.tap();

  const editor = page.frameLocator('iframe');
  const choose = async (action: string) => {
    await editor.getByRole('button', { name: 'Actions' }).tap();
    await editor.getByRole('menuitem', { name: action }).tap();
  };
  await editor.getByText('Brouillon').waitFor();
  await choose('Modifier');
  await editor.getByRole('button', { name: 'Nouveau meuble' }).tap();
  await editor.getByLabel('Modèle de meuble').tap();
  await editor.getByRole('option', { name: 'Gondole 133 cm' }).tap();
  await editor.getByRole('button', { name: 'Ajouter' }).tap();
  await editor.getByText('Marque').waitFor();
  await choose('Sauvegarder');
  await editor.getByText('sauvegardé avec succès').waitFor();
  const made = () => corvia.office.records.all('planogram2').filter((planogram) => planogram['cmr-uid'] === 1003);
  expect(made()).toHaveLength(1);
  expect(made()[0]?.content).toContain('GON133');

  await editor.getByRole('button', { name: 'Retour' }).tap();
  await page.getByRole('link', { name: /^Meuble/ }).waitFor();
  const picture = page.locator('main img[loading="lazy"]');
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalHeight)).toBe(75);
  await page.getByRole('button', { name: /^Plus d'actions : Meuble/ }).tap();
  await page.getByRole('menuitem', { name: 'Supprimer le planogramme' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Supprimer' }).tap();
  await page.getByText('Le planogramme a bien été supprimé').waitFor();
  await page.getByText('Aucun planogramme trouvé').waitFor();
  expect(made()).toEqual([]);
});
