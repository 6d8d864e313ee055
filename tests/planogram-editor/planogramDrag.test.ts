import type { Page } from 'playwright-core';
import { describe, expect, test } from 'vitest';
import { useCorvia } from '../support/corvia';
import { finger, mouse, type Point, type Pointer } from '../support/pointers';
import { editorPath } from '../support/steps/planogramEditor';

const corvia = useCorvia();

const TRASH: Point = { x: 1235, y: 755 };
/** A point beside the gondolas' numbers, where nothing stands. */
const GROUND: Point = { x: 1200, y: 690 };

/** Opens a planogram with three gondolas: the first one takes only biscuits, and its lowest shelf is empty. */
async function openPlanogram(pointerOf: (page: Page) => Promise<Pointer>) {
  const page = await corvia.open(await editorPath(corvia.url, 5001), { hasTouch: true });
  // Closes the dialog that shows at every opening: one family has left the catalogue.
  await page.getByRole('button', { name: 'Valider' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const pointer = await pointerOf(page);
  const view = page.locator('svg:has([id^="merch-zone-"])');

  const middle = async (text: string): Promise<Point> => {
    const box = await view.getByText(text).boundingBox();
    if (!box) throw new Error(`${text} is not to be seen`);
    return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  };
  const drag = async (from: Point, to: Point) => {
    await pointer.down(from);
    for (const part of [0.3, 0.6, 1]) {
      await pointer.move({ x: from.x + part * (to.x - from.x), y: from.y + part * (to.y - from.y) });
    }
  };
  return {
    page,
    pointer,
    view,
    middle,
    drag,
    tap: async (at: Point) => {
      await pointer.down(at);
      await pointer.up();
    },
    drop: async (from: Point, to: Point) => {
      await drag(from, to);
      await pointer.up();
    },
    /** The names of the masses on each shelf, as the eye sees them. */
    shelves: () =>
      view.evaluate((svg) => {
        const names = [...svg.querySelectorAll('text')].map((text) => ({
          text: text.textContent,
          box: text.getBoundingClientRect(),
        }));
        return [...svg.querySelectorAll('[id^="merch-zone-"]')].map((element) => {
          const zone = element.getBoundingClientRect();
          return names
            .filter(({ box }) => box.left > zone.left && box.right < zone.right)
            .filter(({ box }) => box.top > zone.top && box.bottom < zone.bottom)
            .sort((a, b) => a.box.left - b.box.left)
            .map(({ text }) => text);
        });
      }),
    shelfPoint: async (index: number, part: number): Promise<Point> => {
      const box = await view.locator('[id^="merch-zone-"]').nth(index).boundingBox();
      if (!box) throw new Error(`no shelf ${index}`);
      return { x: box.x + part * box.width, y: box.y + box.height / 2 };
    },
  };
}

describe.each([
  ['a finger', finger],
  ['the mouse', mouse],
])('with %s', (_name, pointerOf) => {
  test('a mass goes to another shelf, not to a gondola for other families, and into the trash', async () => {
    const { page, middle, tap, drop, shelves, shelfPoint } = await openPlanogram(pointerOf);

    await tap(await middle('Sablés citron'));
    await page.locator('#selected-mass').waitFor();
    await drop(await middle('Sablés citron'), await shelfPoint(3, 0.5));
    await expect.poll(async () => (await shelves())[3]).toEqual(['Sablés citron']);
    expect((await shelves())[0]).toHaveLength(2);

    await tap(await middle('Tablettes lait'));
    await drop(await middle('Tablettes lait'), await shelfPoint(3, 0.1));
    expect((await shelves())[3]).toEqual(['Sablés citron']);
    expect((await shelves())[4]).toContain('Tablettes lait');

    await drop(await middle('Tablettes lait'), TRASH);
    await expect.poll(async () => (await shelves()).flat()).not.toContain('Tablettes lait');
  });

  test('a mass dropped on a full shelf gets no width there, but can be taken away again', async () => {
    const { page, middle, tap, drop, shelfPoint } = await openPlanogram(pointerOf);
    const selected = page.locator('#selected-mass');
    await tap(await middle('Tablettes lait'));
    await drop(await middle('Tablettes lait'), await shelfPoint(8, 0.9));
    await page.getByText('Répartition de la masse 0 %').waitFor();
    await tap(GROUND);
    await selected.waitFor({ state: 'detached' });

    const endOfShelf = await shelfPoint(8, 1);
    await tap(endOfShelf);
    await selected.waitFor();
    await drop(endOfShelf, TRASH);
    await selected.waitFor({ state: 'detached' });
    await tap(endOfShelf);
    await page.getByText('Répartition de la masse 100 %').waitFor();
  });

  test('a gondola being created stays while the view moves, until its panel is left', async () => {
    const { page, view, tap, drop } = await openPlanogram(pointerOf);
    await page.getByRole('button', { name: 'Nouveau meuble' }).click();
    await page.getByLabel('Modèle de meuble').click();
    await page.getByRole('option', { name: 'Gondole 100 cm' }).click();
    const created = view.getByText('Nouveau meuble');
    await created.waitFor();

    await drop(GROUND, { x: GROUND.x - 100, y: GROUND.y });
    await page.getByRole('button', { name: 'Ajouter' }).click({ trial: true });
    await created.waitFor();
    await tap(GROUND);
    await created.waitFor({ state: 'detached' });
  });

  test('a gondola goes to another place, and takes a family from the list', async () => {
    const { page, middle, tap, drop, shelves, shelfPoint } = await openPlanogram(pointerOf);

    await tap(await middle('3'));
    const family = page.locator('li').filter({ hasText: /^Sablés citron$/ });
    await family.waitFor();
    const square = await family.locator('span').first().boundingBox();
    await drop({ x: (square?.x ?? 0) + 10, y: (square?.y ?? 0) + 10 }, await shelfPoint(9, 0.9));
    await expect.poll(async () => (await shelves())[9]?.length).toBe(2);

    const first = await middle('1');
    const second = await shelfPoint(4, 0);
    await drop(await middle('3'), { x: second.x - 20, y: second.y });
    // The second gondola of the row now is the narrow one.
    await expect.poll(async () => (await middle('2')).x - first.x).toBeLessThan(320);
  });

  test('a drag that the browser cancels changes nothing, and leaves nothing behind', async () => {
    const { page, pointer, middle, tap, drag, shelves, shelfPoint } = await openPlanogram(pointerOf);
    const before = await shelves();

    await tap(await middle('Sablés citron'));
    await drag(await middle('Sablés citron'), await shelfPoint(3, 0.5));
    await expect.poll(shelves).not.toEqual(before);
    await pointer.cancel();
    await expect.poll(shelves).toEqual(before);
    await page.locator('#selected-mass').waitFor();
  });

  test('the background moves the view, and so does the minimap; the next tap selects again', async () => {
    const { page, middle, tap, drop } = await openPlanogram(pointerOf);
    const start = await middle('1');

    await drop({ x: 1100, y: 120 }, { x: 1200, y: 140 });
    await expect.poll(async () => (await middle('1')).x - start.x).toBeCloseTo(100, 0);
    await tap(await middle('Sablés citron'));
    await page.locator('#selected-mass').waitFor();

    const minimap = await page.locator('#minimapSvg').boundingBox();
    await tap({ x: (minimap?.x ?? 0) + 2, y: (minimap?.y ?? 0) + 20 });
    await expect.poll(async () => (await middle('1')).x - start.x).toBeGreaterThan(300);
  });
});
