import type { Page } from 'playwright-core';
import type { Point } from '../../tests/support/pointers';
import { type Aim, type Figure, ONE_FRAME } from '../figures';
import { meterMainThread, percentile, type ThreadCost } from './mainThread';

/** Long enough for the browser to draw what a move changed. */
const REST_MS = 40;

/** Presses the first point, waits for `hasBegun`, moves over the others and lets go. */
export async function measureDrag(
  page: Page,
  from: Point,
  path: Point[],
  hasBegun?: () => Promise<unknown>,
): Promise<ThreadCost[]> {
  const devtools = await page.context().newCDPSession(page);
  const costOf = await meterMainThread(page, REST_MS);
  const send = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', at: Point) =>
    devtools.send('Input.dispatchMouseEvent', {
      type,
      ...at,
      button: 'left',
      buttons: 1,
      clickCount: Number(type !== 'mouseMoved'),
    });

  await send('mousePressed', from);
  await hasBegun?.();
  const costs: ThreadCost[] = [];
  for (const at of path) costs.push(await costOf(() => send('mouseMoved', at)));
  await send('mouseReleased', path.at(-1) ?? from);
  return costs;
}

/** The cost of a move of the drag, beside that of the same move in a page without any code. */
export function dragFigures(title: string, drag: ThreadCost[], bare: ThreadCost[], scriptAim?: Aim): Figure[] {
  const figure = (name: string, kind: keyof ThreadCost, part: number, aim?: Aim): Figure => {
    const value = (costs: ThreadCost[]) =>
      percentile(
        part,
        costs.map((cost) => cost[kind]),
      );
    return { name: `${title}: ${name}`, unit: 'ms', value: value(drag), bareMinimum: value(bare), aim };
  };
  return [
    figure('script, median move', 'script', 0.5),
    figure('script, 95th percentile', 'script', 0.95, scriptAim),
    figure('main thread, median move', 'mainThread', 0.5),
    figure('main thread, 95th percentile', 'mainThread', 0.95, ONE_FRAME),
  ];
}
