import type { Page } from 'playwright-core';

/** The cost of an input, in milliseconds. */
export interface ThreadCost {
  script: number;
  /** Everything that the main thread did, drawing included. */
  mainThread: number;
}

/** Gives the function that tells what an input costs the page, up to `restMs` after it. */
export async function meterMainThread(page: Page, restMs: number) {
  const devtools = await page.context().newCDPSession(page);
  // Counts only the thread's own time, not what else runs on the machine.
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  // Read from the browser's counters: a clock around the handler would miss what React renders later.
  const spent = async (): Promise<ThreadCost> => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    const milliseconds = (wanted: string) => 1000 * (metrics.find((metric) => metric.name === wanted)?.value ?? 0);
    return { script: milliseconds('ScriptDuration'), mainThread: milliseconds('TaskDuration') };
  };
  return async (input: () => Promise<unknown>): Promise<ThreadCost> => {
    const before = await spent();
    await input();
    await new Promise((resolve) => setTimeout(resolve, restMs));
    const after = await spent();
    return { script: after.script - before.script, mainThread: after.mainThread - before.mainThread };
  };
}

/** The value below which this part of the values lies; `part` runs from 0 to 1. */
export const percentile = (part: number, values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(part * (values.length - 1))] ?? 0;
