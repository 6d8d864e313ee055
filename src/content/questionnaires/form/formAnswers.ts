import { Model, type Question, QuestionCommentModel, QuestionTextModel } from 'survey-core';
import { formatIsoDay } from '../../../core/values/dates';
import { answerText, readAnswerText } from '../answers/answerText';
import type { QuestionnaireDefinition } from '../definition/questionnaireDefinition';
import { type QuestionnaireAnswers, SYSTEM } from '../questionnaire';

const isGiven = (answer: unknown) => answerText(answer) !== '';

/** The stored formats do not say what an answer was: a text may look like a list, and a visit keeps a list as text. */
function fittedTo(question: Question | null, answer: unknown): unknown {
  if (question instanceof QuestionTextModel && question.inputType === 'date') return formatIsoDay(answerText(answer));
  if (question instanceof QuestionTextModel || question instanceof QuestionCommentModel) {
    return typeof answer === 'number' ? answer : answerText(answer);
  }
  return question && typeof answer === 'string' ? readAnswerText(answer) : answer;
}

/** Stored answers as the questions of this form take them. */
export function fittedAnswers(model: Model, stored: QuestionnaireAnswers): QuestionnaireAnswers {
  const entries = Object.entries(stored).filter(([name]) => name !== SYSTEM);
  return Object.fromEntries(
    entries.map(([name, answer]) => [name, fittedTo(model.getQuestionByValueName(name), answer)]),
  );
}

export const givenAnswers = (answers: QuestionnaireAnswers): QuestionnaireAnswers =>
  Object.fromEntries(Object.entries(answers).filter(([, answer]) => isGiven(answer)));

/** Only completion takes out what is no longer shown. It ends a form, so a copy is completed. */
function completedCopy(definition: QuestionnaireDefinition, answers: QuestionnaireAnswers): Model {
  const copy = new Model({ ...definition, cookieName: '' });
  copy.onNavigateToUrl.add((_, options) => {
    options.allow = false;
  });
  copy.data = answers;
  copy.doComplete();
  return copy;
}

/** What is to be posted: the answers to the questions that are shown, and the empty text for each that was taken back. */
export function answersToSave(
  definition: QuestionnaireDefinition,
  typed: QuestionnaireAnswers,
  stored: QuestionnaireAnswers,
): QuestionnaireAnswers {
  const completed = completedCopy(definition, typed);
  const answers: QuestionnaireAnswers = completed.data;
  for (const name of Object.keys(givenAnswers(stored))) {
    const question =
      completed.getQuestionByValueName(name) ??
      completed.getQuestionByValueName(name.replace(completed.commentSuffix, ''));
    if (question?.isVisibleInSurvey && !isGiven(typed[name])) answers[name] = '';
  }
  completed.dispose();
  return answers;
}
