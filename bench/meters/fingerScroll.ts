import type { Page } from 'playwright-core';
import type { meterMainThread } from './mainThread';

const SCROLL_STEPS = 120;
/** Pixels of one step: about a row, as a finger moves from one frame to the next in a quick swipe. */
const STEP = 90;
const STROKE = { x: 300, from: 760, to: 40 };

/** Milliseconds of the main thread for each step of a finger that scrolls down. */
export async function measureScrollSteps(page: Page, costOf: Awaited<ReturnType<typeof meterMainThread>>) {
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: STROKE.x, y }] });
  const steps: number[] = [];
  while (steps.length < SCROLL_STEPS) {
    await touch('touchStart', STROKE.from);
    for (let y = STROKE.from - STEP; y >= STROKE.to; y -= STEP) {
      steps.push((await costOf(() => touch('touchMove', y))).mainThread);
    }
    await touch('touchEnd');
  }
  return steps;
}
