import type { Page } from 'playwright-core';
import type { Corvia } from './corvia';

/** The screen's own: a notice, which comes after it, has a "Fermer" too. */
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first();

/** A question of the form on display, with its title and its field or answer. */
export const question = (page: Page, name: string) => page.locator(`[data-name="${name}"]`);

export async function choose(page: Page, name: string, option: string) {
  await question(page, name).getByRole('combobox').click();
  await page.getByRole('option', { name: option, exact: true }).click();
  await page.getByRole('listbox').waitFor({ state: 'detached' });
}

/** Goes to an address as a link would: the page lives on, and so do its drafts. */
export const follow = (page: Page, path: string) =>
  page.evaluate((to) => {
    history.pushState({ idx: history.state.idx + 1 }, '', to);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);

/** The bodies of all posts to paths that end so, the oldest first. */
export const posted = (corvia: Corvia, path: string) =>
  corvia.office.requests
    .filter((request) => request.method === 'POST' && request.path.endsWith(path))
    .map(({ body }) => JSON.parse(body).resource as { resource: Record<string, unknown>[] });
