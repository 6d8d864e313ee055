import { useRef, useState } from 'react';
import { runWithOverlay } from '../../../core/page/overlay';
import { useIsShown } from '../../../core/page/useIsShown';
import { failureText } from '../../../core/server/failureKinds';
import { draftNamed } from '../../../core/store/drafts';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import type { QuestionnaireAnswers } from '../questionnaire';

/** Posts the answers, and fails when the server has not taken them. */
type Save = (answers: QuestionnaireAnswers, isCompleted: boolean) => Promise<unknown>;

/** The two ways out of a form, completing and closing. Either leaves, and forgets the draft, only once it has saved. */
export function useSaving(draftName: string, isEditable: boolean, save: Save) {
  const moveOn = useMoveOn();
  const leave = () => moveOn();
  const isShown = useIsShown();
  const [draft] = useState(() => draftNamed<QuestionnaireAnswers>(draftName));
  const answersRef = useRef<() => QuestionnaireAnswers>(null);
  /** Why closing could not save. */
  const [closingFailure, setClosingFailure] = useState<string>();

  const saveAndLeave: Save = async (answers, isCompleted) => {
    await save(answers, isCompleted);
    draft.forget();
    leave();
  };

  const close = async () => {
    setClosingFailure(undefined);
    const answers = isEditable ? answersRef.current?.() : undefined;
    if (!answers) return leave();
    await runWithOverlay(async () => {
      try {
        await saveAndLeave(answers, false);
      } catch (failure) {
        if (!isShown()) throw failure;
        setClosingFailure(failureText(failure));
      }
    }, true);
  };

  const onSubmit = (answers: QuestionnaireAnswers) => runWithOverlay(() => saveAndLeave(answers, true), true);

  return {
    form: { isEditable, draft, answersRef, onSubmit },
    closing: { close, leave, failure: closingFailure, stay: () => setClosingFailure(undefined) },
  };
}

export type Closing = ReturnType<typeof useSaving>['closing'];
