import { useEffect, useRef, useState } from 'react';
import { runWithOverlay } from '../../../core/page/overlay';
import { failureText } from '../../../core/server/failureKinds';
import { draftNamed } from '../../../core/store/drafts';
import { useGoBack } from '../../../shell/screen/useGoBack';
import type { QuestionnaireAnswers } from '../questionnaire';

/** Posts the answers, and fails when the server has not taken them. */
type Save = (answers: QuestionnaireAnswers, isCompleted: boolean) => Promise<unknown>;

/** The two ways out of a form, completing and closing. Either leaves, and forgets the draft, only once it has saved. */
export function useSaving(draftName: string, isEditable: boolean, save: Save) {
  const goBack = useGoBack();
  const [draft] = useState(() => draftNamed<QuestionnaireAnswers>(draftName));
  const answersRef = useRef<() => QuestionnaireAnswers>(null);
  /** Why closing could not save. */
  const [closingFailure, setClosingFailure] = useState<string>();

  // The back key works under the overlay too, and a second tap must not go back a second screen.
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  const leave = () => {
    if (isHere.current) goBack();
    isHere.current = false;
  };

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
        if (!isHere.current) throw failure;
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
