import { useDraft } from '../store/drafts';
import { type FormEnd, useSending } from './useSending';

const nothing = {};

/**
 * A form of a record: `typed` holds only what its user has set, to be laid over the record or a blank one. It is found
 * again whichever way he left, until the server has it or he gives it up by `cancel`.
 */
export function useDraftForm<Typed extends object, Answer = unknown>(name: string, options: FormEnd<Answer>) {
  const { draft: typed, change } = useDraft<Partial<Typed>>(name, nothing);
  return {
    ...useSending<Answer>(name, options),
    typed,
    /** Takes members, or what gives them from those typed so far. One that becomes undefined was never set. */
    change: (changed: Partial<Typed> | ((old: Partial<Typed>) => Partial<Typed>)) =>
      change((old) => {
        const all = { ...old, ...(typeof changed === 'function' ? changed(old) : changed) };
        return Object.values(all).some((value) => value !== undefined) ? all : nothing;
      }),
  };
}
