import type { Browser, CDPSession, Page } from 'playwright-core';

/** Milliseconds for each pointer move. */
export interface MoveCost {
  median: number;
  percentile95: number;
}

export interface DragCosts {
  name: string;
  script: MoveCost;
  /** Everything that the main thread did, drawing included. */
  mainThread: MoveCost;
}

interface Point {
  x: number;
  y: number;
}

const MOVES = 120;
/** Long enough for the browser to draw what a move changed. */
const REST_MS = 40;

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const cost = (samples: number[]): MoveCost => {
  const sorted = samples.toSorted((a, b) => a - b);
  const at = (part: number) => sorted[Math.floor(part * (sorted.length - 1))] ?? 0;
  return { median: at(0.5), percentile95: at(0.95) };
};

const press = (devtools: CDPSession, type: 'mousePressed' | 'mouseReleased', at: Point) =>
  devtools.send('Input.dispatchMouseEvent', { type, ...at, button: 'left', buttons: 1, clickCount: 1 });

/** Presses the first point, moves over the others and lets go. */
async function measureDrag(name: string, page: Page, from: Point, path: Point[]): Promise<DragCosts> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  // A clock around the handler would miss what React draws later.
  const spent = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    const milliseconds = (wanted: string) => 1000 * (metrics.find((metric) => metric.name === wanted)?.value ?? 0);
    return { script: milliseconds('ScriptDuration'), mainThread: milliseconds('TaskDuration') };
  };

  await press(devtools, 'mousePressed', from);
  const samples: Awaited<ReturnType<typeof spent>>[] = [];
  for (const at of path) {
    const before = await spent();
    await devtools.send('Input.dispatchMouseEvent', { type: 'mouseMoved', ...at, button: 'left', buttons: 1 });
    await sleep(REST_MS);
    const after = await spent();
    samples.push({ script: after.script - before.script, mainThread: after.mainThread - before.mainThread });
  }
  await press(devtools, 'mouseReleased', path.at(-1) ?? from);
  return {
    name,
    script: cost(samples.map(({ script }) => script)),
    mainThread: cost(samples.map(({ mainThread }) => mainThread)),
  };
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

/**
 * Drags a mass over a planogram, and beside it the least that any editor would have to do.
 * @param address of the editor, with a large planogram in edit mode
 */
export async function measurePlanogramDrag(browser: Browser, address: string): Promise<DragCosts[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  try {
    const page = await context.newPage();
    await page.goto(address);
    const zone = page.locator('[id^="merch-zone-"]').first();
    await zone.waitFor({ state: 'attached' });
    const box = await zone.boundingBox();
    if (!box) throw new Error('The planogram has no shelf');

    const from = { x: box.x + 20, y: box.y + box.height / 2 };
    await page.mouse.click(from.x, from.y);
    await page.locator('#selected-mass').waitFor({ state: 'attached' });
    // Away from the edges, where the view would begin to scroll.
    const path = Array.from({ length: MOVES }, (_, index) => ({
      x: 640 + 450 * Math.sin(index / 9),
      y: 370 + 250 * Math.sin(index / 23),
    }));
    const drag = await measureDrag('Drag a mass', page, from, path);
    const bare = await measureDrag('Bare minimum', await openBareDrawing(page), from, path);
    return [drag, bare];
  } finally {
    await context.close();
  }
}
