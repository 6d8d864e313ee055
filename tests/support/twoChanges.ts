import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import type { useCorvia } from './corvia';
import { holdNext } from './heldBack';

export interface TwoChanges {
  /** The record that is changed twice: a copy, of this test alone. */
  record: object;
  /** Opens the place of the first change. */
  open(page: Page): Promise<unknown>;
  /** Makes the first change, up to the tap that sends it. */
  save(page: Page): Promise<unknown>;
  /** The line of the request that is slow then, as `holdNext` takes it. */
  slow: string;
  /**
   * Leaves for another place that has the record, and changes something else there. `answer` lets the slow answer come.
   */
  goOn(page: Page, answer: () => Promise<unknown>): Promise<unknown>;
  /** The members that the record must have at the end, from both changes. */
  both: object;
}

/** Tests that both changes are kept, though the answer to the first comes only after its user went on. */
export const testTwoChanges = (corvia: ReturnType<typeof useCorvia>, cases: Record<string, () => TwoChanges>) =>
  test.each(Object.entries(cases))('%s', async (_name, prepare) => {
    const { record, open, save, slow, goOn, both } = prepare();
    const page = await corvia.signIn();
    await open(page);
    const { letGo } = await holdNext(page, slow);
    await save(page);
    await goOn(page, letGo);
    await expect.poll(() => record).toMatchObject(both);
  });
