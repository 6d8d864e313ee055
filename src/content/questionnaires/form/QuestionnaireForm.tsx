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
import { type CompletingEvent, Helpers, type Model, type ValueChangedEvent } from 'survey-core';
import { Survey } from 'survey-react-ui';
import { scrollContainerToTop } from '../../../core/page/pageActions';
import type { QuestionnaireDefinition } from '../definition/questionnaireDefinition';
import type { QuestionnaireAnswers } from '../questionnaire';
import { FormSettings } from './FormSettings';
import { answersToSave, fillForm } from './formAnswers';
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

  const openForm = (page: number) => {
    const model = createFormModel(definition, isOnVisit);
    const defaults = fillForm(model, storedAnswers, isEditable ? { ...draft.read() } : undefined);
    model.readOnly = !isEditable;
    model.currentPageNo = page;
    return { model, defaults, isEditable };
  };
  const [form, setForm] = useState(() => openForm(0));
  // Only a new form gets its defaults from the engine, and its fields fitted to the page.
  if (form.isEditable !== isEditable) setForm(openForm(form.model.currentPageNo));
  const { model, defaults } = form;

  const currentAnswers = () => {
    takeTextOfFocusedField(model);
    return answersToSave(definition, model.data, { ...defaults, ...storedAnswers });
  };
  useImperativeHandle(answersRef, () => currentAnswers);

  const keep = useEffectEvent((name: string, answer: unknown) =>
    // The engine's own lists carry functions.
    draft.write({ ...draft.read(), [name]: Helpers.getUnbindValue(answer) }),
  );
  const submit = useEffectEvent(() => onSubmit(currentAnswers()));

  // Ends while the field that is being typed in still stands.
  useLayoutEffect(() => {
    if (model.readOnly || !root.current) return;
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
  }, [model]);

  useEffect(() => {
    if (isOnVisit) return;
    // Once the new page has been drawn.
    const toTop = () => setTimeout(() => scrollContainerToTop(root), 1);
    model.onCurrentPageChanged.add(toTop);
    return () => model.onCurrentPageChanged.remove(toTop);
  }, [model, isOnVisit]);

  const settings = useMemo(
    () => ({ isEditable, isOnVisit, locale: definition.locale }),
    [isEditable, isOnVisit, definition],
  );
  const Look = isOnVisit ? VisitQuestionnaireSurvey : CustomerQuestionnaireSurvey;
  return (
    <Look ref={root} onKeyDownCapture={isOnVisit ? moveByKeys : undefined}>
      <FormSettings value={settings}>
        <Survey key={String(isEditable)} model={model} />
      </FormSettings>
    </Look>
  );
}
