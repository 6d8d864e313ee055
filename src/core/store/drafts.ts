import { useReducer } from 'react';
import { serverUrls } from '../server/serverUrls';
import { appStore } from './appStore';

/** What was typed and neither sent nor given up. */
const drafts = new Map<string, unknown>();

/** Another server has other customers under the same numbers, and other users. */
const keyOf = (name: string) => `${serverUrls.baseUrl()} ${appStore.getState().user.usrUid} ${name}`;

export const hasDraft = (name: string) => drafts.has(keyOf(name));

/**
 * What the user types into a form. He finds it again whichever way he left: by the menu, by a step back or for another
 * customer. `forget` it once it was sent or given up.
 */
export function useDraft<T>(name: string, blank: T) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const key = keyOf(name);
  const stored = () => (drafts.has(key) ? (drafts.get(key) as T) : blank);
  return {
    draft: stored(),
    change: (update: (old: T) => T) => {
      drafts.set(key, update(stored()));
      redraw();
    },
    forget: () => {
      drafts.delete(key);
      redraw();
    },
  };
}
