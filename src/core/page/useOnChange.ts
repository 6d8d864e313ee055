import { type DependencyList, type EffectCallback, useEffect } from 'react';

/**
 * An effect that runs when its component first shows and whenever one of `causes` changes, and for no other reason:
 * whatever else it reads is as it was at that moment. Where it must follow all that it reads, take `useEffect`.
 */
export function useOnChange(causes: DependencyList, effect: EffectCallback): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names the causes
  useEffect(effect, causes);
}
