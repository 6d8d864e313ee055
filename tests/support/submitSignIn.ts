import type { Page } from 'playwright-core';

/** Fills the sign-in form and sends it. */
export async function submitSignIn(page: Page, login = 'demo', password = 'corvia'): Promise<void> {
  await page.getByTestId('user-login-input').fill(login);
  await page.getByTestId('user-password-input').fill(password);
  await page.getByTestId('login-submit-button').click();
}
