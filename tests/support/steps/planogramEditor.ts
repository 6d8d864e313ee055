import type { BrowserContextOptions } from 'playwright-core';
import type { Corvia } from '../corvia';

/** The path that opens a sample planogram in edit mode, as a host opens it: with a token of its own. */
export async function editorPath(serverUrl: string, smtplUid: number): Promise<string> {
  const form = new URLSearchParams({ grant_type: 'password', username: 'demo', password: 'corvia' });
  const answer = await fetch(`${serverUrl}/v1.1/token?format=json`, { method: 'POST', body: form });
  const { access_token: token } = (await answer.json()) as { access_token: string };
  const query = new URLSearchParams({
    planogram: `1,${smtplUid}`,
    'server-url': serverUrl,
    'access-token': token,
    'mode-edit': '1',
  });
  return `/assets/brs/index.html?${query}`;
}

/** Opens a draft in Corvia, in edit mode, and gives it a new title, which is not saved yet. */
export async function openAndRename(corvia: Corvia, name: string, options?: BrowserContextOptions) {
  const page = await corvia.signIn('demo', options);
  await page.goto(`${corvia.url}/planogram/1,5001`);
  const editor = page.frameLocator('iframe');
  const choose = async (action: string) => {
    await editor.getByRole('button', { name: 'Actions' }).click();
    await editor.getByRole('menuitem', { name: action }).click();
  };
  await editor.getByText('Brouillon').waitFor();
  await choose('Modifier');
  // The editor tells that a family has left the catalogue, until the planogram is saved without it.
  const hasLostFamily = String(corvia.office.records.find('planogram2', '1,5001')?.content).includes('(arrêtés)');
  if (hasLostFamily) await editor.getByRole('dialog').getByRole('button', { name: 'Valider' }).click();
  await editor.getByRole('button', { name: 'Planogramme' }).click();
  await editor.getByLabel('Titre').fill(name);
  await editor.getByRole('button', { name: 'Appliquer' }).click();
  await editor.getByRole('heading', { name }).waitFor();
  return { page, editor, choose, question: editor.getByRole('dialog', { name: "Le plan n'est pas sauvegardé" }) };
}
