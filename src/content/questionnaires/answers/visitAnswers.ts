import {
  type QuestionnaireAnswers,
  type QuestionnaireResponseRecord,
  type QuestionRecord,
  RESPONSE_REL,
  SYSTEM,
} from '../questionnaire';
import { questionKind } from '../valueTypes';
import { answerText } from './answerText';
import { julianDay, julianDayToDate } from './julianDay';

type Responses = readonly QuestionnaireResponseRecord[];
type Questions = readonly QuestionRecord[];

/** The question to an answer: "response,12" answers "question,12". */
const questionOf = (questions: Questions, name: string | undefined) =>
  questions.find(({ id }) => id.replace('question', 'response') === name);

function encodeVisitAnswerValue(text: string, vltUid: number | undefined): string | number | undefined {
  const kind = questionKind(vltUid);
  if (kind === 'yes-no') return text === 'true' ? 1 : 0;
  if (kind !== 'date') return text;
  if (!text) return undefined;
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  return julianDay(year, month, day);
}

/** The answer that a record holds; undefined when it holds none, but "false" to a yes-or-no question. */
export function decodeVisitAnswerValue(record: QuestionnaireResponseRecord, vltUid: number | undefined) {
  switch (questionKind(vltUid)) {
    case 'yes-no':
      return String(record.value === 1);
    case 'text':
      return record.va;
    case 'date':
      return julianDayToDate(Number(record.value));
    default:
      return record.value;
  }
}

export function visitResponsesToAnswers(responses: Responses, questions: Questions): QuestionnaireAnswers {
  return Object.fromEntries(
    responses.map((record) => [
      String(record.id),
      decodeVisitAnswerValue(record, questionOf(questions, record.id)?.['vlt-uid']),
    ]),
  );
}

/** The field that holds an answer, `va` or `value`. An answer that was cleared has neither. */
function codedAnswer(text: string, vltUid: number | undefined) {
  if (text === '') return {};
  return questionKind(vltUid) === 'text' ? { va: text } : { value: encodeVisitAnswerValue(text, vltUid) };
}

/**
 * The records to post, one for each answer.
 * @param shelf `slf-uid` as text, empty when none is selected
 */
export function buildVisitQuestionnaireResponses(
  responses: Responses,
  questions: Questions,
  answers: QuestionnaireAnswers,
  shelf: string,
  cmrUid: string,
  visitDtbId: string,
  visitUid: string,
): QuestionnaireResponseRecord[] {
  return Object.entries(answers).flatMap(([name, answer]) => {
    const stored = responses.find(({ id }) => id === name);
    const question = questionOf(questions, name);
    const vltUid = question?.['vlt-uid'];
    const text = answerText(answer);
    // A yes-or-no record cannot say that there is no answer, so a cleared one is not sent.
    const isUntold = text === '' && questionKind(vltUid) === 'yes-no';
    // The question is not asked on this day, so its value type is unknown, and the record would be stored wrongly.
    const isOnlyStored = !question && stored && text === answerText(stored.value);
    if (name === SYSTEM || isUntold || isOnlyStored) return [];

    const { value: _value, va: _va, ...kept } = stored ?? { 'vlt-uid': vltUid };
    return {
      'slf-uid': shelf,
      'cmr-uid': cmrUid,
      'cll-dtb-id': Number(visitDtbId),
      'cll-uid': Number(visitUid),
      ...kept,
      '@rel': RESPONSE_REL,
      name,
      'cllob-uid': Number(name.split(',')[1]),
      'cllob-dtb-id': 0,
      action: text,
      ...codedAnswer(text, vltUid),
    };
  });
}
