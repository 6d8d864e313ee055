import { afterEach, expect, test } from 'vitest';
import { useCorvia } from './support/corvia';

const corvia = useCorvia();
afterEach(() => corvia.office.restore());

const title = () => corvia.office.records.find('planogram2', '1,5001')?.name;

async function openAndRename(name: string) {
  const page = await corvia.signIn();
  await page.goto(`${corvia.url}/planogram/1,5001`);
  const editor = page.frameLocator('iframe');
  await editor.getByText('Brouillon').waitFor();
  await editor.getByRole('button', { name: 'Actions' }).click();
  await editor.getByRole('menuitem', { name: 'Modifier' }).click();
  await editor.getByRole('dialog').getByRole('button', { name: 'Valider' }).click();
  await editor.getByRole('button', { name: 'Planogramme' }).click();
  await editor.getByLabel('Titre').fill(name);
  await editor.getByRole('button', { name: 'Appliquer' }).click();
  await editor.getByRole('heading', { name }).waitFor();
  return { page, editor, question: editor.getByRole('dialog', { name: "Le plan n'est pas sauvegardé" }) };
}

test("the tablet's back button asks before it leaves unsaved changes, each time", async () => {
  const { page, question } = await openAndRename('Rayon fromages');
  await page.evaluate('history.back()');
  await question.getByRole('button').first().click();
  await question.waitFor({ state: 'detached' });
  expect(page.url()).toContain('/planogram/');

  await page.evaluate('history.back()');
  await question.getByRole('button', { name: 'Ne pas sauvegarder' }).click();
  await page.getByTestId('home-screen').waitFor();
  expect(title()).not.toBe('Rayon fromages');
});

test('changes are saved although the session ended meanwhile', async () => {
  const { page, editor, question } = await openAndRename('Rayon crèmerie');
  corvia.office.endTokens();
  await editor.getByRole('button', { name: 'Retour' }).click();
  await question.getByRole('button', { name: 'Sauvegarder', exact: true }).click();
  await page.getByTestId('home-screen').waitFor();
  expect(title()).toBe('Rayon crèmerie');
});
