import type { DependencyList } from 'react';
import { useOnChange } from './useOnChange';

const PAUSE_MS = 800;

/** Runs `check` once `typed` has not changed for a moment, so that nobody is told of a fault in half an address. */
export function useTypingPause(typed: DependencyList, check: () => unknown): void {
  useOnChange(typed, () => {
    const timer = window.setTimeout(check, PAUSE_MS);
    return () => window.clearTimeout(timer);
  });
}
