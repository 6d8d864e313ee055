import axe from 'axe-core';
import type { Page } from 'playwright-core';

const options: axe.RunOptions = {
  resultTypes: ['violations'],
  iframes: false,
  rules: {
    // Not checked, because the makers choose the colours of texts and statuses.
    'color-contrast': { enabled: false },
    // A user who steers by voice says the text that he reads.
    'label-content-name-mismatch': { enabled: true },
  },
};

/**
 * Lists what seriously hinders a keyboard or a screen reader on the page as it stands, one line for each rule with the
 * first elements that break it: `expect(await accessibilityFaults(page)).toEqual([])`. Wait first for what is to be
 * judged.
 */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  // A dialog that closes is hidden from screen readers first, and leaves the page a moment later.
  await page.waitForFunction(() => {
    const windows = [...document.querySelectorAll('.MuiModal-root:not(.MuiModal-hidden)')];
    return windows.length === 0 || windows.some((window) => window.ariaHidden !== 'true');
  });
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    (wanted) => (window as unknown as { axe: typeof axe }).axe.run(wanted),
    options,
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, help, nodes }) => [`${id}: ${help}`, ...nodes.slice(0, 3).map(({ html }) => html)].join(' | '));
}
