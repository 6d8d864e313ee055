import type { Browser, CDPSession, Page } from 'playwright-core';
import { editorPath } from '../tests/support/planogramEditor';
import type { Figure } from './figures';
import { meterMainThread, percentile, type ThreadCost } from './mainThread';

interface Point {
  x: number;
  y: number;
}

const MOVES = 120;
/** Long enough for the browser to draw what a move changed. */
const REST_MS = 40;

const press = (devtools: CDPSession, type: 'mousePressed' | 'mouseReleased', at: Point) =>
  devtools.send('Input.dispatchMouseEvent', { type, ...at, button: 'left', buttons: 1, clickCount: 1 });

/** Presses the first point, moves over the others and lets go. */
async function measureDrag(page: Page, from: Point, path: Point[]): Promise<ThreadCost[]> {
  const devtools = await page.context().newCDPSession(page);
  const costOf = await meterMainThread(page, REST_MS);

  await press(devtools, 'mousePressed', from);
  const costs: ThreadCost[] = [];
  for (const at of path) {
    const move = { type: 'mouseMoved', ...at, button: 'left', buttons: 1 } as const;
    costs.push(await costOf(() => devtools.send('Input.dispatchMouseEvent', move)));
  }
  await press(devtools, 'mouseReleased', path.at(-1) ?? from);
  return costs;
}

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
export async function measurePlanogramDrag(browser: Browser, url: string): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  try {
    const page = await context.newPage();
    await page.goto(url + (await editorPath(url, 5004)));
    // Enabled, and not covered any more, once the planogram can be edited.
    await page.getByRole('button', { name: 'Nouveau meuble' }).click({ trial: true });
    const box = await page.locator('[id^="merch-zone-"]').first().boundingBox();
    if (!box) throw new Error('The planogram has no shelf');

    const from = { x: box.x + 20, y: box.y + box.height / 2 };
    await page.mouse.click(from.x, from.y);
    await page.locator('#selected-mass').waitFor({ state: 'attached' });
    // Away from the edges, where the view would begin to scroll.
    const path = Array.from({ length: MOVES }, (_, index) => ({
      x: 640 + 450 * Math.sin(index / 9),
      y: 370 + 250 * Math.sin(index / 23),
    }));
    const drag = await measureDrag(page, from, path);
    const bare = await measureDrag(await openBareDrawing(page), from, path);

    const figure = (name: string, kind: keyof ThreadCost, part: number, aim?: string): Figure => {
      const value = (costs: ThreadCost[]) =>
        percentile(
          part,
          costs.map((cost) => cost[kind]),
        );
      return { name: `Dragging a mass: ${name}`, unit: 'ms', value: value(drag), bareMinimum: value(bare), aim };
    };
    return [
      figure('script, median move', 'script', 0.5),
      figure('script, 95th percentile', 'script', 0.95, '4 ms'),
      figure('main thread, median move', 'mainThread', 0.5),
      figure('main thread, 95th percentile', 'mainThread', 0.95, '16 ms'),
    ];
  } finally {
    await context.close();
  }
}
