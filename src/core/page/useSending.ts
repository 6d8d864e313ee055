import { useEffect, useEffectEvent } from 'react';
import { draftNamed, forgetDrafts, hasDraft, useLastSending } from '../store/drafts';
import { notify } from './notify';
import { runWithOverlay } from './overlay';

export interface FormEnd<Answer> {
  /** Leads on from the form: with what was saved, or with nothing when the user gave up. */
  end: (answer?: Answer) => void;
  /** The form makes a record: whoever opens it again waits for the first one, and the answer ends all that was typed. */
  isNew?: boolean;
  /** What covers the page meanwhile. */
  overlay?: 'see-through' | 'white' | 'none';
  /** The form draws `failure` itself. */
  showsFailure?: boolean;
}

/** Those on display, the newest last: it goes on, whichever copy of it has sent. */
const shownForms: { name: string; options: () => FormEnd<never> }[] = [];

export const formNamed = (name: string) => shownForms.findLast((form) => form.name === name);

/** For a tap beside a dialog, which must not take away what is being typed in its form: "cancel" does. */
export const closeUnlessTyped = (name: string, close: () => void) => () => {
  if (!formNamed(name) || !hasDraft(name)) close();
};

/**
 * The way of a form to the server. Its user may leave meanwhile, come back and type on: the form on display then ends
 * by the answer to what the first one sent, unless more was typed since. A failure is told wherever he is.
 */
export function useSending<Answer = unknown>(name: string, options: FormEnd<Answer>) {
  const { isNew = false, overlay = 'see-through' } = options;
  const last = useLastSending(name);
  const isSending = last !== undefined && !last.failure;
  const cover = (end: Promise<unknown>) =>
    overlay === 'none' ? end : runWithOverlay(() => end, overlay === 'see-through');

  const latest = useEffectEvent(() => options);
  const waitAgain = useEffectEvent(() => {
    if (isNew && isSending) void cover(last.end);
  });
  useEffect(() => {
    const form = { name, options: () => latest() };
    shownForms.push(form);
    waitAgain();
    return () => void shownForms.splice(shownForms.indexOf(form), 1);
  }, [name]);

  async function send(post: () => Promise<Answer>, sent = draftNamed(name).read()): Promise<void> {
    const draft = draftNamed(name);
    const earlier = draft.sending();
    if (earlier && !earlier.failure) {
      // A record to come is made once, and of another one only what was typed since is left to save.
      if (isNew) return;
      await cover(earlier.end);
      return sent === earlier.sent || draft.read() === undefined ? undefined : send(post, sent);
    }
    const sending = draft.send(post, { isWhole: isNew, sent }).then(
      (answer) => {
        if (draft.read() === undefined)
          formNamed(name)
            ?.options()
            .end(answer as never);
      },
      (failure) => {
        if (!formNamed(name)?.options().showsFailure) notify('error', failure);
      },
    );
    await cover(sending);
  }

  return {
    send,
    isSending,
    failure: last?.failure,
    /** Gives up what was typed. */
    cancel: () => {
      forgetDrafts(name);
      options.end();
    },
  };
}
