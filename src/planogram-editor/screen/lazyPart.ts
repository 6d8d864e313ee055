import { type ComponentType, lazy } from 'react';

const NEXT_TRY_MS = 2000;

async function loadAtLast<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch {
    await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS));
    return loadAtLast(load);
  }
}

/** A part of the screen that comes after the drawing. A lost connection only delays it: the plan being edited stays. */
export const lazyPart = <Props>(load: () => Promise<ComponentType<Props>>) =>
  lazy(() => loadAtLast(async () => ({ default: await load() })));
