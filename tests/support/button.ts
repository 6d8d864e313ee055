import type { Locator, Page } from 'playwright-core';

/** The button of exactly that name, or whose name fits the pattern. */
export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });
