import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { BriselState } from './editorState';

export const createBriselSelector = createSelector.withTypes<BriselState>();

/** For a selector that builds a list: with the same entries it stays the same list, and nobody draws again. */
export const sameEntries = { memoizeOptions: { resultEqualityCheck: shallowEqual } };

/** One selector for each argument, however often a component asks for it: a new one would remember nothing. */
export function perArgument<A, S>(create: (argument: A) => S): (argument: A) => S {
  const selectors = new Map<A, S>();
  return (argument) => {
    const known = selectors.get(argument);
    if (known) return known;
    const selector = create(argument);
    selectors.set(argument, selector);
    return selector;
  };
}
