import { useSyncExternalStore } from 'react';
import { askBeforeLeaving } from '../page/leaveQuestion';
import { currentOwner } from '../session/owner';
import { Listeners } from './Listeners';

/** What was typed and neither sent nor given up. Kept as it is, files too, and for the life of the page only. */
const drafts = new Map<string, unknown>();
const listeners = new Listeners();

const keyOf = (name: string) => `${currentOwner()} ${name}`;

function keep(key: string, value: unknown) {
  if (value === undefined) drafts.delete(key);
  else drafts.set(key, value);
  askBeforeLeaving(drafts, drafts.size > 0);
  listeners.tell();
}

export const hasDraft = (name: string) => drafts.has(keyOf(name));

/**
 * A draft for code that draws nothing from it. It is that of the user who is signed in now, and stays his when an
 * answer comes after a sign-out.
 */
export function draftNamed<T>(name: string) {
  const key = keyOf(name);
  return {
    read: () => drafts.get(key) as T | undefined,
    write: (value: T) => keep(key, value),
    forget: () => keep(key, undefined),
  };
}

/** Ends a draft from outside its form, with those below it: "claim 7" also ends "claim 7/comment", not "claim 70". */
export function forgetDrafts(name: string): void {
  const ended = keyOf(name);
  for (const key of [...drafts.keys()]) {
    if (key === ended || key.startsWith(`${ended}/`)) keep(key, undefined);
  }
}

/**
 * What the user types into a form. He finds it again whichever way he left: by the menu, by a step back or for another
 * customer. `forget` it once it was sent or given up; a change back to `blank` itself does the same.
 */
export function useDraft<T>(name: string, blank: T) {
  const { read, write, forget } = draftNamed<T>(name);
  const orBlank = (kept: T | undefined) => (kept === undefined ? blank : kept);
  return {
    draft: orBlank(useSyncExternalStore(listeners.subscribe, read)),
    change: (update: (old: T) => T) => {
      const changed = update(orBlank(read()));
      if (changed === blank) forget();
      else write(changed);
    },
    forget,
  };
}
