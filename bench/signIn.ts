import type { Page } from 'playwright-core';
import { submitSignIn } from '../tests/support/submitSignIn';

export async function signIn(page: Page): Promise<void> {
  await submitSignIn(page);
  await page.getByTestId('home-screen').waitFor();
}
