import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { BriselState } from './editorState';

export const createBriselSelector = createSelector.withTypes<BriselState>();

/** Options for a selector that builds a list: the same entries give the same list, so that nothing re-renders. */
export const sameEntries = { memoizeOptions: { resultEqualityCheck: shallowEqual } };

/** Makes one selector for each argument, and keeps it: a new selector at every render would remember nothing. */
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
