import type { VisitRecord } from '../../../core/records/visit';
import type { Id } from '../../../core/server/urls';
import { draftNamed, idsOfDrafts } from '../../../core/store/drafts';
import { selectedShelfUid } from '../../../core/store/selectedShelf';
import { buildVisitQuestionnaireResponses } from '../answers/visitAnswers';
import type { QuestionnaireAnswers, QuestionnaireResponseRecord, QuestionRecord } from '../questionnaire';
import {
  fetchQuestionnaire,
  fetchQuestionnaireQuestions,
  fetchVisitQuestionnaireResponses,
  saveVisitQuestionnaireResponses,
} from '../questionnaireRequests';

/** The group of drafts that hold the answers typed in a visit's questionnaires and not saved yet. */
const answerDrafts = (visitId: string) => `visit ${visitId}/questionnaire`;

export const answerDraftName = (visitId: string, surveyId: string) => `${answerDrafts(visitId)} ${surveyId}`;

interface StoredAnswers {
  questions: QuestionRecord[];
  responses: QuestionnaireResponseRecord[];
}

/** Reads a questionnaire, the questions that it asks on the visit's day, and the answers that the server holds. */
export async function readVisitAnswers(surveyId: string, visit: VisitRecord) {
  const [{ name, formulairejson }, responses] = await Promise.all([
    fetchQuestionnaire(surveyId),
    fetchVisitQuestionnaireResponses(surveyId, visit['id-resource']),
  ]);
  // Reads all questions of a designed form: it asks them on any day, and each answer needs its question's value type.
  const questions = await fetchQuestionnaireQuestions(surveyId, formulairejson ? undefined : visit['cll-date']);
  return { name, formulairejson, responses, questions };
}

/** Saves the answers to a visit's questionnaire. When there are none, sends only a completed form. */
export async function saveVisitAnswers(
  surveyId: string,
  visit: { 'id-resource': string; 'cmr-uid': Id },
  { responses, questions }: StoredAnswers,
  answers: QuestionnaireAnswers,
  isCompleted = false,
): Promise<void> {
  const visitId = visit['id-resource'];
  const [dtbId = '', uid = ''] = visitId.split(',');
  const shelf = String(selectedShelfUid() ?? '');
  const customer = String(visit['cmr-uid']);
  const records = buildVisitQuestionnaireResponses(responses, questions, answers, shelf, customer, dtbId, uid);
  if (isCompleted || records.length > 0) await saveVisitQuestionnaireResponses(surveyId, visitId, records);
}

/**
 * Saves the answers that were typed in a visit's questionnaires and left there. A validated visit takes none any more.
 */
export async function saveTypedAnswers(visit: VisitRecord): Promise<void> {
  for (const surveyId of idsOfDrafts(answerDrafts(visit['id-resource']))) {
    const draft = draftNamed<QuestionnaireAnswers>(answerDraftName(visit['id-resource'], surveyId));
    await draft.send(async (answers = {}) =>
      saveVisitAnswers(surveyId, visit, await readVisitAnswers(surveyId, visit), answers),
    );
  }
}
