import type { Locator, Page } from 'playwright-core';
import type { Point, Pointer } from '../pointers';

export async function middleOf(element: Locator): Promise<Point> {
  await element.waitFor();
  const box = await element.boundingBox();
  if (!box) throw new Error(`${element} is not to be seen`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Scrolls a calendar to an hour. It opens at the present one, and a journey must work at any. */
export const showHoursFrom = (page: Page, hour: number) =>
  page
    .getByTestId('time-area')
    .last()
    .evaluate((area, first) => {
      area.scrollTop = (area.scrollHeight * first) / 24;
    }, hour);

/** The middle of a day's column at an hour such as 9.5. */
export async function pointAt(page: Page, day: string, hour: number): Promise<Point> {
  const column = await page
    .locator(`[data-day="${day}"]`)
    .last()
    .evaluate((element) => element.getBoundingClientRect().toJSON());
  return { x: column.x + column.width / 2, y: column.y + (column.height * hour) / 24 };
}

/** Waits until the grid shows the week of that day, from 08:00 on. */
export async function weekOf(page: Page, day: string): Promise<void> {
  await page.locator(`[data-day="${day}"]`).waitFor();
  await showHoursFrom(page, 8);
}

export const visitCard = (page: Page, id: string) => page.locator(`[data-event="customer-interaction/${id}"]`);

/** Presses and moves, without letting go. The first move is sent with the press, before that could count as a hold. */
export async function slide(pointer: Pointer, from: Point, to: Point): Promise<void> {
  const at = (part: number) => ({ x: from.x + part * (to.x - from.x), y: from.y + part * (to.y - from.y) });
  await pointer.down(from, at(0.3));
  for (const part of [0.6, 1]) await pointer.move(at(part));
}

/** Holds a visit's or a task's card until it can be carried. */
export async function pickUp(pointer: Pointer, card: Locator): Promise<void> {
  await pointer.down(await middleOf(card));
  await card.page().getByTestId('drag-overlay').waitFor();
}
