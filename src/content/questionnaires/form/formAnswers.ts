import {
  Helpers,
  Model,
  type Question,
  QuestionCommentModel,
  QuestionMatrixDropdownModelBase,
  QuestionMatrixDynamicModel,
  QuestionTextModel,
} from 'survey-core';
import { formatIsoDay } from '../../../core/values/dates';
import { answerText, readAnswerText } from '../answers/answerText';
import type { QuestionnaireDefinition } from '../definition/questionnaireDefinition';
import { type QuestionnaireAnswers, SYSTEM } from '../questionnaire';

/** Converts a stored answer for its question: stored, a text may look like a list, and a visit keeps a list as text. */
function fittedTo(question: Question | null, answer: unknown): unknown {
  if (question instanceof QuestionTextModel && question.inputType === 'date') return formatIsoDay(answerText(answer));
  if (question instanceof QuestionTextModel || question instanceof QuestionCommentModel) {
    return typeof answer === 'number' ? answer : answerText(answer);
  }
  return question && typeof answer === 'string' ? readAnswerText(answer) : answer;
}

const givenAnswers = (answers: QuestionnaireAnswers): QuestionnaireAnswers =>
  Object.fromEntries(Object.entries(answers).filter(([, answer]) => !Helpers.isValueEmpty(answer)));

/** Builds the rows of tables. Otherwise the engine does it while rendering, and fills emptied cells with defaults. */
function buildRows(model: Model, answers: QuestionnaireAnswers): void {
  for (const question of model.getAllQuestions()) {
    // A table that grows has rows to start with, which it would lose here as long as it has no answer.
    const isUntouched = question instanceof QuestionMatrixDynamicModel && !(question.getValueName() in answers);
    if (question instanceof QuestionMatrixDropdownModelBase && !isUntouched) void question.visibleRows;
  }
}

/**
 * Puts the answers into a new model. Its default answers stay only when no answer is stored, and are returned.
 * @param changed the answers in the draft; undefined when the form may not be edited
 */
export function fillForm(
  model: Model,
  stored: QuestionnaireAnswers,
  changed: QuestionnaireAnswers | undefined,
): QuestionnaireAnswers {
  const entries = Object.entries(stored).filter(([name]) => name !== SYSTEM);
  const fitted = entries.map(([name, answer]) => [name, fittedTo(model.getQuestionByValueName(name), answer)]);
  const known = { ...Object.fromEntries(fitted), ...structuredClone(changed) };
  buildRows(model, known);
  const defaults = changed && entries.length === 0 ? model.data : {};
  const answers = givenAnswers({ ...defaults, ...known });
  model.data = answers;
  // Sets the answers again: the engine has now computed defaults from them, which must not replace what the user wrote.
  model.data = answers;
  return defaults;
}

/** The form without its default answers, which would be posted in place of answers that the user has emptied. */
const withoutDefaults = (definition: QuestionnaireDefinition): QuestionnaireDefinition =>
  JSON.parse(JSON.stringify(definition, (name, value) => (/^default.*Value/.test(name) ? undefined : value)));

/** Completes a copy of the form: only that removes answers to questions no longer shown, but it also ends a form. */
function completedCopy(definition: QuestionnaireDefinition, answers: QuestionnaireAnswers): Model {
  const copy = new Model({ ...withoutDefaults(definition), cookieName: '' });
  copy.onNavigateToUrl.add((_, options) => {
    options.allow = false;
  });
  copy.data = answers;
  copy.doComplete();
  return copy;
}

/**
 * The answers to post: those to the questions that are shown, and an empty text for each answer that was cleared.
 * @param earlier the answers that the form had when it opened
 */
export function answersToSave(
  definition: QuestionnaireDefinition,
  typed: QuestionnaireAnswers,
  earlier: QuestionnaireAnswers,
): QuestionnaireAnswers {
  const completed = completedCopy(definition, typed);
  const answers: QuestionnaireAnswers = completed.data;
  for (const name of Object.keys(givenAnswers(earlier))) {
    const question =
      completed.getQuestionByValueName(name) ??
      completed.getQuestionByValueName(name.replace(completed.commentSuffix, ''));
    if (question?.isVisibleInSurvey && Helpers.isValueEmpty(typed[name])) answers[name] = '';
  }
  completed.dispose();
  return answers;
}
