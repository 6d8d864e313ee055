import { fetchVisit } from '../../../core/customers/customerActivities';
import { useRead } from '../../../core/reading/useRead';
import type { VisitRecord } from '../../../core/records/visit';
import { VisitStatus } from '../../../customers/activities/visits/visitStatus';
import { visitResponsesToAnswers } from '../answers/visitAnswers';
import { decodeQuestionnaireDefinition } from '../definition/questionnaireDefinition';
import { buildVisitQuestionnaireDefinition } from '../definition/visitQuestionnaireDefinition';
import { readWithEngine } from './FormArea';
import { useSaving } from './useSaving';
import { answerDraftName, readVisitAnswers, saveVisitAnswers } from './visitAnswerSaving';

const canEdit = (visit: VisitRecord) => visit['cll-status'] === VisitStatus.InProgress && visit['@can-modify'] === true;

async function readQuestionnaire(surveyId: string, visitId: string) {
  const visit = await fetchVisit(visitId);
  const { name, formulairejson, responses, questions } = await readVisitAnswers(surveyId, visit);
  const definition = formulairejson
    ? decodeQuestionnaireDefinition(formulairejson.data)
    : await buildVisitQuestionnaireDefinition(questions, canEdit(visit), visit['cll-status']);
  return { visit, name, responses, questions, definition };
}

/** Reads a questionnaire of a visit, and saves its answers while the visit is in progress. */
export function useVisitQuestionnaire(surveyId: string, visitId: string, cmrUid: string) {
  const reading = useRead(surveyId, () => readWithEngine(readQuestionnaire(surveyId, visitId)));
  const { visit, name, definition, responses = [], questions = [] } = reading.answer ?? {};

  const { form, closing } = useSaving(
    answerDraftName(visitId, surveyId),
    visit !== undefined && canEdit(visit),
    (answers, isCompleted) =>
      saveVisitAnswers(
        surveyId,
        { 'id-resource': visitId, 'cmr-uid': cmrUid },
        { responses, questions },
        answers,
        isCompleted,
      ),
  );

  const storedAnswers = visitResponsesToAnswers(responses, questions);
  return { visit, name, closing, form: { ...form, reading, definition, storedAnswers } };
}
