import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { editorPath } from '../../tests/support/steps/planogramEditor';
import type { Figure } from '../figures';
import { dragFigures, measureDrag } from '../meters/dragCost';

const MOVES = 120;

/** Draws the drawing of the page again, without any of its code, under one rectangle that follows the mouse. */
async function openBareDrawing(editor: Page): Promise<Page> {
  const drawing = await editor.locator('svg:has([id^="merch-zone-"])').evaluate((svg) => svg.outerHTML);
  const page = await editor.context().newPage();
  await page.setContent(`<body style="margin:0">${drawing}</body>`);
  await page.evaluate(() => {
    const svg = document.querySelector('svg');
    const rect = document.createElementNS('http://www.w3.org/2000/svg', 'rect');
    rect.setAttribute('width', '120');
    rect.setAttribute('height', '300');
    svg?.append(rect);
    addEventListener('pointermove', ({ clientX, clientY }) => {
      const at = new DOMPoint(clientX, clientY).matrixTransform(svg?.getScreenCTM()?.inverse());
      rect.setAttribute('x', String(at.x));
      rect.setAttribute('y', String(at.y));
    });
  });
  return page;
}

/** Drags a mass over a planogram of 1,200; beside it, the least that any editor would have to do. */
export async function measurePlanogramDrag(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  await page.goto(url + (await editorPath(url, 5004)));
  // This button is enabled, and not covered any more, once the planogram can be edited.
  await page.getByRole('button', { name: 'Nouveau meuble' }).click({ trial: true });
  const box = await page.locator('[id^="merch-zone-"]').first().boundingBox();
  if (!box) throw new Error('The planogram has no shelf');

  const from = { x: box.x + 20, y: box.y + box.height / 2 };
  await page.mouse.click(from.x, from.y);
  await page.locator('#selected-mass').waitFor({ state: 'attached' });
  // The path stays away from the edges, where the view would begin to scroll.
  const path = Array.from({ length: MOVES }, (_, index) => ({
    x: 640 + 450 * Math.sin(index / 9),
    y: 370 + 250 * Math.sin(index / 23),
  }));
  const drag = await measureDrag(page, from, path);
  const bare = await measureDrag(await openBareDrawing(page), from, path);

  return dragFigures('Dragging a mass', drag, bare, { atMost: 4 });
}
