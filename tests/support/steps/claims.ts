import type { Page } from 'playwright-core';
import type { Corvia } from '../corvia';
import { button } from '../gestures';
import { drawPhoto, filePhoto } from './photos';

export async function runAction(page: Page, action: string) {
  await button(page, "Plus d'actions").click();
  await page.getByRole('menuitem', { name: action }).click();
}

export const description = (page: Page) => page.getByRole('textbox', { name: 'Description' });

export const smallPhoto = (page: Page) => drawPhoto(page, { width: 400, height: 300 });

/** Adds a photo by the add-media control of the screen, with a theme where it asks for one. */
export async function takePhoto(page: Page, comment: string, ...theme: string[]) {
  const preview = page.getByRole('dialog', { name: 'Joindre un média' });
  await page.locator('#media-gallery:enabled').setInputFiles(await smallPhoto(page));
  if (theme.length > 0) await filePhoto(page, ...theme);
  await preview.getByPlaceholder('Commentaire').fill(comment);
  await button(preview, 'Insérer').click();
  await preview.waitFor({ state: 'detached' });
}

export const claimsSaying = ({ office }: Corvia, text: string) =>
  office.records.all('litigation').filter((claim) => claim['lit-note'] === text);

export const picturesOf = ({ office }: Corvia, uid: unknown) =>
  office.records.all('media').filter((one) => one.context === 'litigation' && one['doc-assoc-uid'] === uid);
