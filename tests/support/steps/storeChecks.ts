import type { Locator, Page } from 'playwright-core';
import { toList } from '../../../back-office/lists';
import type { Corvia } from '../corvia';
import { posted } from '../office';

/** The lines of a check, as the back office keeps them. */
export const storedLines = ({ office }: Corvia, id: string) => toList(office.records.find('collection', id)?.lines);

/** The records posted to a check itself since the back office started, the oldest first. */
export const postsOf = (corvia: Corvia, id: string) => posted(corvia, `/collection/${id}`);

/** The table's row at this place, counted from 1. */
export const tableRow = (page: Page, place: number) => page.locator(`[role="row"][aria-rowindex="${place + 1}"]`);

/** Scrolls until a row is in the page, which holds only the rows near the view. */
export async function scrollToRow(page: Page, place: number): Promise<Locator> {
  await page.getByTestId('collection-table').evaluate((table, rank) => {
    const height = table.querySelector<HTMLElement>('[role="row"]:has([role="rowheader"])')?.offsetHeight ?? 0;
    table.scrollTop = rank * height;
  }, place - 1);
  await tableRow(page, place).waitFor();
  return tableRow(page, place);
}

export const stepper = (within: Page | Locator, name: string) => {
  const group = within.getByRole('group', { name, exact: true });
  return {
    plus: group.getByRole('button', { name: 'Augmenter' }),
    number: group.getByRole('button', { name: /^\d+$/ }),
    field: group.getByRole('textbox'),
  };
};

/** Waits for the table with its products' columns. */
export const untilTableShows = (page: Page) => stepper(page, 'Facing').plus.first().waitFor();
