import { useRef, useState } from 'react';
import { useSending } from '../../../core/page/useSending';
import { draftNamed } from '../../../core/store/drafts';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import type { QuestionnaireAnswers } from '../questionnaire';

/** Posts the answers. Must reject when the server has not stored them. */
type Save = (answers: QuestionnaireAnswers, isCompleted: boolean) => Promise<unknown>;

/** Saves a form when the user completes or closes it, and leaves the screen only after that has worked. */
export function useSaving(draftName: string, isEditable: boolean, save: Save) {
  const moveOn = useMoveOn();
  const leave = () => moveOn();
  const [draft] = useState(() => draftNamed<QuestionnaireAnswers>(draftName));
  const answersRef = useRef<() => QuestionnaireAnswers>(null);
  const [isClosing, setIsClosing] = useState(false);
  const hasSent = useRef(false);
  const { send, isSending, failure } = useSending(draftName, {
    // A user who has left and come back during the save stays on the screen, to go on with his answers.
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
      /** Why the answers could not be saved when the user closed the form. */
      failure: isClosing && !isSending ? failure?.message : undefined,
      stay: () => setIsClosing(false),
    },
  };
}

export type Closing = ReturnType<typeof useSaving>['closing'];
