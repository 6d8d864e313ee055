import {
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { CompletingEvent, Model, ValueChangedEvent } from 'survey-core';
import { Survey } from 'survey-react-ui';
import { scrollContainerToTop } from '../../../core/page/pageActions';
import type { QuestionnaireDefinition } from '../definition/questionnaireDefinition';
import type { QuestionnaireAnswers } from '../questionnaire';
import { FormSettings } from './FormSettings';
import { answersToSave, fittedAnswers, givenAnswers } from './formAnswers';
import { CustomerQuestionnaireSurvey, VisitQuestionnaireSurvey } from './formLooks';
import { createFormModel } from './formModel';
import { moveByKeys } from './moveByKeys';
import { followTyping, takeTextOfFocusedField } from './typedText';

export interface QuestionnaireFormProps {
  /** Read once: another definition needs another form. */
  definition: QuestionnaireDefinition;
  /** Shown when the form opens, and when it becomes editable or ceases to be. */
  storedAnswers: QuestionnaireAnswers;
  isEditable: boolean;
  isOnVisit: boolean;
  /** Holds the answers that were changed, and only those. */
  draft: { read(): QuestionnaireAnswers | undefined; write(changed: QuestionnaireAnswers): void };
  /** The form is valid and the user has completed it. It stays as it is, whatever becomes of the answers. */
  onSubmit(answers: QuestionnaireAnswers): Promise<unknown>;
  /** Gives what would be saved now. */
  answersRef: Ref<() => QuestionnaireAnswers>;
}

/** A questionnaire in the form engine. No keystroke draws this component again. */
export function QuestionnaireForm(props: QuestionnaireFormProps) {
  const { definition, storedAnswers, isEditable, isOnVisit, draft, onSubmit, answersRef } = props;
  const root = useRef<HTMLDivElement>(null);
  const [model] = useState(() => createFormModel(definition, isOnVisit));
  const [defaults] = useState<QuestionnaireAnswers>(() => model.data);
  /** The engine draws a form only once its answers are in. */
  const [shownAs, setShownAs] = useState<{ isEditable: boolean }>();

  const currentAnswers = () => {
    takeTextOfFocusedField(model);
    return answersToSave(definition, model.data, storedAnswers);
  };
  useImperativeHandle(answersRef, () => currentAnswers);

  const showAnswers = useEffectEvent(() => {
    const stored = fittedAnswers(model, storedAnswers);
    model.readOnly = !isEditable;
    model.data = givenAnswers(isEditable ? { ...defaults, ...stored, ...structuredClone(draft.read()) } : stored);
  });
  const keep = useEffectEvent((name: string, answer: unknown) =>
    draft.write({ ...draft.read(), [name]: structuredClone(answer) }),
  );
  const submit = useEffectEvent(() => onSubmit(currentAnswers()));

  useLayoutEffect(() => {
    showAnswers();
    setShownAs({ isEditable });
    if (!isEditable || !root.current) return;
    const endTyping = followTyping(model, root.current, (name, text) => keep(name, text));
    const onChange = (_: Model, { name, value, question }: ValueChangedEvent) => {
      // What the engine computes by itself was not typed.
      if (question?.getType() !== 'expression') keep(name, value);
    };
    const onCompleting = async (_: Model, completing: CompletingEvent) => {
      // A completed form is gone. After a success the screen leaves anyway, and after a failure it is needed.
      completing.allow = false;
      await submit();
    };
    model.onValueChanged.add(onChange);
    model.onCompleting.add(onCompleting);
    return () => {
      endTyping();
      model.onValueChanged.remove(onChange);
      model.onCompleting.remove(onCompleting);
    };
  }, [model, isEditable]);

  useEffect(() => {
    if (isOnVisit) return;
    // Once the new page has been drawn.
    const toTop = () => setTimeout(() => scrollContainerToTop(root), 1);
    model.onCurrentPageChanged.add(toTop);
    return () => model.onCurrentPageChanged.remove(toTop);
  }, [model, isOnVisit]);

  const settings = useMemo(
    () => shownAs && { ...shownAs, isOnVisit, locale: definition.locale },
    [shownAs, isOnVisit, definition],
  );
  const Look = isOnVisit ? VisitQuestionnaireSurvey : CustomerQuestionnaireSurvey;
  return (
    <Look ref={root} onKeyDownCapture={isOnVisit ? moveByKeys : undefined}>
      {settings && (
        <FormSettings value={settings}>
          <Survey model={model} />
        </FormSettings>
      )}
    </Look>
  );
}
