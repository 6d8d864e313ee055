/*
 * Offers steps for claim screens and looks up what they left in the office. The steps act on the
 * page and, where a list or dialog opens, return only after it has gone, so the next step cannot
 * hit it. The lookups read records and requests as they are at that moment and do not wait.
 */
import type { Page } from 'playwright-core';
import { button } from './button';
import type { Corvia } from './corvia';
import { drawPhoto, filePhoto } from './photos';

/**
 * The field may be given by part of its label, but the option must match in full.
 */
export async function select(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('option', { name: option, exact: true }).click();
  await page.getByRole('listbox').waitFor({ state: 'detached' });
}

export async function runAction(page: Page, action: string) {
  await button(page, "Plus d'actions").click();
  await page.getByRole('menuitem', { name: action }).click();
}

export const smallPhoto = (page: Page) => drawPhoto(page, { width: 400, height: 300 });

/** Through the add-media control of the screen, with a theme where it asks for one. */
export async function takePhoto(page: Page, comment: string, ...theme: string[]) {
  const preview = page.getByRole('dialog', { name: 'Joindre un média' });
  // The selector matches only an enabled control, so the photo waits until the screen accepts one.
  await page.locator('#media-gallery:enabled').setInputFiles(await smallPhoto(page));
  if (theme.length > 0) await filePhoto(page, ...theme);
  await preview.getByPlaceholder('Commentaire').fill(comment);
  await button(preview, 'Insérer').click();
  await preview.waitFor({ state: 'detached' });
}

export const claimsSaying = ({ office }: Corvia, text: string) =>
  office.records.all('litigation').filter((claim) => claim['lit-note'] === text);

/**
 * Compared strictly: the uid 7 does not find a picture filed under the text '7'.
 */
export const picturesOf = ({ office }: Corvia, uid: unknown) =>
  office.records.all('media').filter((one) => one.context === 'litigation' && one['doc-assoc-uid'] === uid);

/** The record that was last posted to this path below the API. */
export const lastPosted = ({ office }: Corvia, path: string) =>
  JSON.parse(office.requests.findLast((one) => one.method === 'POST' && one.path === `/v1.1/${path}`)?.body ?? '{}')
    .resource;
