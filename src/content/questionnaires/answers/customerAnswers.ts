import { toDateTimeText, toIsoDate } from '../../../core/values/dates';
import {
  type QuestionnaireAnswers,
  type QuestionnaireResponseRecord,
  QuestionnaireStatus,
  RESPONSE_REL,
  SYSTEM,
  systemResponse,
} from '../questionnaire';
import { answerText, readAnswerText } from './answerText';

type Responses = readonly QuestionnaireResponseRecord[];

/**
 * Reads a stored answer. "[1, 2]" may answer a text question and stays a text: as a list it would go back as "[1,2]".
 */
function storedAnswer(text: string): unknown {
  const answer = readAnswerText(text);
  return answerText(answer) === text ? answer : text;
}

export function customerResponsesToAnswers(responses: Responses): QuestionnaireAnswers {
  if (!Array.isArray(responses)) return {};
  return Object.fromEntries(responses.map(({ name, action }) => [String(name), storedAnswer(answerText(action))]));
}

/**
 * The records to post: one for each answer, then the one named "System" for the questionnaire as a whole.
 * @param status when it is missing, the stored status stays
 * @param shelf `slf-uid` as text, empty when none is selected
 */
export function buildCustomerQuestionnaireResponses(
  responses: Responses,
  answers: QuestionnaireAnswers,
  status: QuestionnaireStatus | undefined,
  shelf: string,
  finishing = false,
): QuestionnaireResponseRecord[] {
  const entries = Object.entries(answers).filter(([name]) => name !== SYSTEM);
  const records = entries.map(([name, answer]) => ({
    'slf-uid': shelf,
    ...responses.find((response) => response.name === name),
    '@rel': RESPONSE_REL,
    name,
    action: answerText(answer),
  }));

  const stored = systemResponse(responses);
  const given = Object.fromEntries(entries.filter(([, answer]) => answer !== ''));
  const system: QuestionnaireResponseRecord = stored
    ? { ...stored, action: JSON.stringify(given) }
    : { '@rel': RESPONSE_REL, name: SYSTEM, action: '', 'slf-uid': shelf };
  if (status !== undefined) system.status = status;
  if (finishing) system['finish-timestamp'] = toDateTimeText(new Date());
  return [...records, system];
}

/** The record that starts a questionnaire. It has to be posted alone. */
export function buildStartResponse(questionnaireId: string, shelf: string): QuestionnaireResponseRecord {
  const uid = questionnaireId.split(',')[1];
  const now = new Date();
  return {
    name: SYSTEM,
    '@rel': RESPONSE_REL,
    id: `response,${uid}`,
    'id-resource': uid,
    status: QuestionnaireStatus.InProgress,
    'slf-uid': shelf,
    'planning-timestamp': toDateTimeText(now),
    'creation-date': toIsoDate(now),
  };
}
