import type { Page } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

export interface Pointer {
  /** Presses a point. With `next` the pointer moves on to there at once, however busy the machine is. */
  down(at: Point, next?: Point): Promise<unknown>;
  move(at: Point): Promise<unknown>;
  up(): Promise<unknown>;
  /** Ends the gesture as the system does when it takes it away, as for an incoming call. */
  cancel(): Promise<unknown>;
}

/** A finger that sends real touch events: it does what no mouse does, such as being taken over for a scroll. */
export async function finger(page: Page): Promise<Pointer> {
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', ...touchPoints: Point[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  return {
    down: (at, next) => Promise.all([touch('touchStart', at), next && touch('touchMove', next)]),
    move: (at) => touch('touchMove', at),
    up: () => touch('touchEnd'),
    cancel: () => touch('touchCancel'),
  };
}

export const mouse = async (page: Page): Promise<Pointer> => ({
  down: async ({ x, y }, next) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    if (next) await page.mouse.move(next.x, next.y);
  },
  move: ({ x, y }) => page.mouse.move(x, y),
  up: () => page.mouse.up(),
  cancel: () => page.evaluate(() => window.dispatchEvent(new Event('blur'))),
});

/** Taps one place several times. To the page the taps are a sixth of a second apart, however busy the machine is. */
export async function quickTaps(page: Page, at: Point, taps = 2): Promise<void> {
  const devtools = await page.context().newCDPSession(page);
  // Read from the browser's own clock, which no journey shifts.
  const begun = (performance.timeOrigin + performance.now()) / 1000;
  for (let tap = 0; tap < taps; tap++) {
    const timestamp = begun + tap / 6;
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at], timestamp });
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp: timestamp + 0.04 });
    // Time for the page to draw what the first tap has changed.
    await page.evaluate(() => new Promise((drawn) => setTimeout(drawn, 120)));
  }
}
