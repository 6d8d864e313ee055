import { fetchVisit } from '../../../core/customers/customerActivities';
import { useRead } from '../../../core/reading/useRead';
import type { VisitRecord } from '../../../core/records/visit';
import { selectedShelfUid } from '../../../core/store/selectedShelf';
import { VisitStatus } from '../../../customers/activities/visits/visitStatus';
import { buildVisitQuestionnaireResponses, visitResponsesToAnswers } from '../answers/visitAnswers';
import { decodeQuestionnaireDefinition } from '../definition/questionnaireDefinition';
import { buildVisitQuestionnaireDefinition } from '../definition/visitQuestionnaireDefinition';
import {
  fetchQuestionnaire,
  fetchQuestionnaireQuestions,
  fetchVisitQuestionnaireResponses,
  saveVisitQuestionnaireResponses,
} from '../questionnaireRequests';
import { readWithEngine } from './FormArea';
import { useSaving } from './useSaving';

const canEdit = (visit: VisitRecord) => visit['cll-status'] === VisitStatus.InProgress && visit['@can-modify'] === true;

async function readQuestionnaire(surveyId: string, visitId: string) {
  const visit = await fetchVisit(visitId);
  const [{ name, formulairejson }, responses] = await Promise.all([
    fetchQuestionnaire(surveyId),
    fetchVisitQuestionnaireResponses(surveyId, visitId),
  ]);
  // A designed form asks its questions on any day, and each answer needs its question's value type.
  const questions = await fetchQuestionnaireQuestions(surveyId, formulairejson ? undefined : visit['cll-date']);
  const definition = formulairejson
    ? decodeQuestionnaireDefinition(formulairejson.data)
    : await buildVisitQuestionnaireDefinition(questions, canEdit(visit), visit['cll-status']);
  return { visit, name, responses, questions, definition };
}

/** A questionnaire of one visit, which can be answered while that visit is in progress. */
export function useVisitQuestionnaire(surveyId: string, visitId: string, cmrUid: string) {
  const reading = useRead(surveyId, () => readWithEngine(readQuestionnaire(surveyId, visitId)));
  const { visit, name, definition, responses = [], questions = [] } = reading.answer ?? {};

  const { form, closing } = useSaving(
    `visit ${visitId}/questionnaire ${surveyId}`,
    visit !== undefined && canEdit(visit),
    async (answers, isCompleted) => {
      const [dtbId = '', uid = ''] = visitId.split(',');
      const shelf = String(selectedShelfUid() ?? '');
      const records = buildVisitQuestionnaireResponses(responses, questions, answers, shelf, cmrUid, dtbId, uid);
      if (isCompleted || records.length > 0) await saveVisitQuestionnaireResponses(surveyId, visitId, records);
    },
  );

  const storedAnswers = visitResponsesToAnswers(responses, questions);
  return { visit, name, closing, form: { ...form, reading, definition, storedAnswers } };
}
