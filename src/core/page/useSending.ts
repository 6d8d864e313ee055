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

interface ShownForm {
  name: string;
  goOn: (answer: unknown) => void;
  showsFailure: () => boolean;
}

/** The newest last: whatever was sent, it is the one on display that goes on. */
const shownForms: ShownForm[] = [];

const formNamed = (name: string) => shownForms.findLast((form) => form.name === name);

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
  const cover = (end: Promise<unknown>) =>
    overlay === 'none' ? end : runWithOverlay(() => end, overlay === 'see-through');

  const goOn = useEffectEvent((answer: unknown) => options.end(answer as Answer));
  const showsFailure = useEffectEvent(() => options.showsFailure === true);
  const waitAgain = useEffectEvent(() => {
    if (isNew && last?.isUnderWay) void cover(last.end);
  });
  useEffect(() => {
    const form: ShownForm = { name, goOn: (answer) => goOn(answer), showsFailure: () => showsFailure() };
    shownForms.push(form);
    waitAgain();
    return () => void shownForms.splice(shownForms.indexOf(form), 1);
  }, [name]);

  async function send(post: () => Promise<Answer>): Promise<void> {
    const draft = draftNamed(name);
    const earlier = draft.sending();
    if (earlier?.isUnderWay) {
      // A record to come is made once, and of another one only what was typed since is left to save.
      if (isNew) return;
      await cover(earlier.end);
      return draft.read() === undefined ? undefined : send(post);
    }
    const sending = draft.send(post, isNew).then(
      (answer) => {
        if (draft.read() === undefined) formNamed(name)?.goOn(answer);
      },
      (failure) => {
        if (!formNamed(name)?.showsFailure()) notify('error', failure);
      },
    );
    await cover(sending);
  }

  return {
    send,
    isSending: last?.isUnderWay ?? false,
    failure: last?.failure,
    /** Gives up what was typed. */
    cancel: () => {
      forgetDrafts(name);
      options.end();
    },
  };
}
