import type { Locator, Page } from 'playwright-core';
import { untilSettled } from './patience';

/** The button of exactly that name, or whose name fits the pattern. */
export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });

/** The button of the screen itself: a notice, which comes after it, has a "Fermer" too. */
export const screenButton = (page: Page, name: string) => button(page, name).first();

export const dialog = (page: Page) => page.getByRole('dialog');

export const tap = (within: Page | Locator, name: string | RegExp) => button(within, name).tap();

/** Chooses an option of a select, given itself or by its name. Ends when the list of options has closed. */
export async function chooseOption(page: Page, select: string | RegExp | Locator, option: string) {
  const isName = typeof select === 'string' || select instanceof RegExp;
  await (isName ? page.getByRole('combobox', { name: select }) : select).click();
  await page.getByRole('option', { name: option, exact: true }).click();
  await page.getByRole('listbox').waitFor({ state: 'detached' });
}

/** Goes to an address as a link would: the page lives on, and so do its drafts. */
export async function follow(page: Page, path: string): Promise<void> {
  await untilSettled(page);
  await page.evaluate((to) => {
    history.pushState({ idx: history.state.idx + 1 }, '', to);
    dispatchEvent(new PopStateEvent('popstate', { state: history.state }));
  }, path);
}

/** Leaves a screen by the device's own key, which no overlay covers. Ends on the home screen, once that takes taps. */
export async function leave(page: Page): Promise<void> {
  await page.goBack();
  // A sign-up has the customer's sheet behind it.
  await follow(page, '/');
  await page.getByTestId('home-screen').click({ trial: true });
}

/** Opens a form by `open`, unless it opens by itself: a user who left it half filled finds it open. */
export async function openUnlessOpen(field: Locator, opener: Locator, open: () => Promise<unknown>): Promise<void> {
  await field.or(opener).first().waitFor();
  // A half-filled form opens once its record has come.
  await untilSettled(field.page());
  if (!(await field.isVisible())) await open();
}

/**
 * Waits until nothing has scrolled for longer than a screen waits before it notes its position. Uses a timer of the
 * page itself, which fires after the screen's however busy the machine is.
 */
export const untilScrollingRests = (page: Page) =>
  page.evaluate(async () => {
    let hasScrolled = true;
    const notice = () => {
      hasScrolled = true;
    };
    addEventListener('scroll', notice, { capture: true });
    while (hasScrolled) {
      hasScrolled = false;
      // The page hears of a scroll with the next frame.
      await new Promise(requestAnimationFrame);
      await new Promise((rested) => setTimeout(rested, 250));
    }
    removeEventListener('scroll', notice, { capture: true });
  });
