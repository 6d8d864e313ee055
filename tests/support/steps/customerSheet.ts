import type { Page } from 'playwright-core';
import type { Corvia } from '../corvia';

/** Opens a customer's sheet, until it stands still: what comes late would move a button from under the tap. */
export async function openSheet(corvia: Corvia, cmrUid: number): Promise<Page> {
  const page = await corvia.openAt(`/customer/${cmrUid}`);
  await page.getByTestId('next-visit').waitFor();
  return page;
}
