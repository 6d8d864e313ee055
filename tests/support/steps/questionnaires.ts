import type { Page } from 'playwright-core';
import { chooseOption } from '../gestures';

/** A question of the form on display, with its title and its field or answer. */
export const question = (page: Page, name: string) => page.locator(`[data-name="${name}"]`);

export const choose = (page: Page, name: string, option: string) =>
  chooseOption(page, question(page, name).getByRole('combobox'), option);
