import type { BrowserContextOptions, Page } from 'playwright-core';
import type { Corvia } from '../corvia';
import { button } from '../gestures';

export const BRISEL = '/assets/brs/index.html';

export const homeBanner = (page: Page) => page.getByRole('heading', { name: /^Améliorez la gestion/ });

export async function submitBriselSignIn(page: Page, login = 'demo', password = 'corvia') {
  await page.getByLabel('Utilisateur').fill(login);
  await page.getByLabel('Mot de passe').fill(password);
  await button(page, 'Se connecter').click();
}

/** Signs in as "demo"; ends on the home screen. */
export async function signInToBrisel(corvia: Corvia, options?: BrowserContextOptions) {
  const page = await corvia.open(BRISEL, options);
  await submitBriselSignIn(page);
  await homeBanner(page).waitFor();
  return page;
}

/** Changes the address behind the "#", as a user who types another one. */
export const goToScreen = (page: Page, path: string) => page.goto(`${page.url().split('#')[0]}#${path}`);
