import { useRef, useState } from 'react';
import { useSending } from '../../../core/page/useSending';
import { draftNamed } from '../../../core/store/drafts';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import type { QuestionnaireAnswers } from '../questionnaire';

/** Posts the answers, and fails when the server has not taken them. */
type Save = (answers: QuestionnaireAnswers, isCompleted: boolean) => Promise<unknown>;

/** The two ways out of a form, completing and closing. Either leaves only once it has saved. */
export function useSaving(draftName: string, isEditable: boolean, save: Save) {
  const moveOn = useMoveOn();
  const leave = () => moveOn();
  const [draft] = useState(() => draftNamed<QuestionnaireAnswers>(draftName));
  const answersRef = useRef<() => QuestionnaireAnswers>(null);
  const [isClosing, setIsClosing] = useState(false);
  const hasSent = useRef(false);
  const { send, isSending, failure } = useSending(draftName, {
    // Who has come back meanwhile, to go on with his answers, stays.
    end: () => hasSent.current && leave(),
    showsFailure: isClosing,
  });
  const post = (answers: QuestionnaireAnswers, isCompleted: boolean) => {
    hasSent.current = true;
    return send(() => save(answers, isCompleted));
  };

  const close = async () => {
    const answers = isEditable ? answersRef.current?.() : undefined;
    if (!answers) return leave();
    setIsClosing(true);
    await post(answers, false);
  };
  const onSubmit = (answers: QuestionnaireAnswers) => {
    setIsClosing(false);
    return post(answers, true);
  };

  return {
    form: { isEditable, draft, answersRef, onSubmit },
    closing: {
      close,
      leave,
      /** Why closing could not save. */
      failure: isClosing && !isSending ? failure?.message : undefined,
      stay: () => setIsClosing(false),
    },
  };
}

export type Closing = ReturnType<typeof useSaving>['closing'];
