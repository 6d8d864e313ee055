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

/** The stored formats do not say what an answer was: a text may look like a list, and a visit keeps a list as text. */
function fittedTo(question: Question | null, answer: unknown): unknown {
  if (question instanceof QuestionTextModel && question.inputType === 'date') return formatIsoDay(answerText(answer));
  if (question instanceof QuestionTextModel || question instanceof QuestionCommentModel) {
    return typeof answer === 'number' ? answer : answerText(answer);
  }
  return question && typeof answer === 'string' ? readAnswerText(answer) : answer;
}

const givenAnswers = (answers: QuestionnaireAnswers): QuestionnaireAnswers =>
  Object.fromEntries(Object.entries(answers).filter(([, answer]) => !Helpers.isValueEmpty(answer)));

/** Else the engine does so when it draws a table, and puts its defaults into the cells that the user has emptied. */
function buildRows(model: Model, answers: QuestionnaireAnswers): void {
  for (const question of model.getAllQuestions()) {
    // Without an answer it would lose the rows with which it starts.
    const isUntouched = question instanceof QuestionMatrixDynamicModel && !(question.getValueName() in answers);
    if (question instanceof QuestionMatrixDropdownModelBase && !isUntouched) void question.visibleRows;
  }
}

/**
 * Puts the answers into a new model. Its defaults stay only while none is stored, and are returned.
 * @param changed those of the draft; nothing when the form may not be edited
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
  // By now the engine has computed its defaults from them. Where an answer differs the user wrote it, and it stays.
  model.data = answers;
  return defaults;
}

/** Else an answer that the user has emptied would be posted as its default. */
const withoutDefaults = (definition: QuestionnaireDefinition): QuestionnaireDefinition =>
  JSON.parse(JSON.stringify(definition, (name, value) => (/^default.*Value/.test(name) ? undefined : value)));

/** Only completion takes out what is no longer shown. It ends a form, so a copy is completed. */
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
 * What is to be posted: the answers to the questions that are shown, and the empty text for each that was taken back.
 * @param earlier what the form had when it opened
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
