import { apiClient } from '../../core/server/apiClient';
import { resourceList } from '../../core/server/envelope';
import { unlessNotFound } from '../../core/server/failureKinds';
import { inTurn } from '../../core/server/inTurn';
import { requiredRecord } from '../../core/server/requiredRecord';
import { buildQueryString, type Id, pathPart, type QueryParameters } from '../../core/server/urls';
import { selectedShelfUid } from '../../core/store/selectedShelf';
import { toDate } from '../../core/values/dates';
import { isDateInRange } from '../../core/values/validity';
import {
  type QuestionnaireRecord,
  type QuestionnaireResponseRecord,
  type QuestionRecord,
  RESPONSE_REL,
} from './questionnaire';

type Responses = QuestionnaireResponseRecord[];

async function fetchQuestionnaires(cmrUid: Id, choice: QueryParameters): Promise<QuestionnaireRecord[]> {
  const query = buildQueryString({ 'cmr-uid': pathPart(cmrUid), ...choice, sort: 'priority' });
  return resourceList(await apiClient.apiGet(`questionnaire${query}`));
}

/** Reads the questionnaires about a customer; with a `status`, only those of the selected shelf. */
export const fetchCustomerQuestionnaires = (cmrUid: Id, status?: number, count?: number) =>
  fetchQuestionnaires(cmrUid, {
    status,
    count: count || undefined,
    type: 3,
    'slf-uid': status === undefined ? undefined : selectedShelfUid(),
  });

/** Reads the surveys for a visit; with a `date`, only those that are valid on that day. */
export const fetchVisitQuestionnaires = (cmrUid: Id, status?: number, count?: number, date?: string) =>
  fetchQuestionnaires(cmrUid, { status, count: count || undefined, date: date || undefined, type: 2 });

const pathOf = (...parts: Id[]) => `questionnaire/${parts.map(pathPart).join('/')}${buildQueryString()}`;

export const fetchQuestionnaire = async (id: string): Promise<QuestionnaireRecord> =>
  requiredRecord(await apiClient.apiGet(pathOf(id)));

/** Reads the questions of a questionnaire; with a `date`, only those that are asked on that day. */
export async function fetchQuestionnaireQuestions(id: string, date?: string): Promise<QuestionRecord[]> {
  const questions = resourceList<QuestionRecord>(await apiClient.apiGet(pathOf(id, 'question')));
  if (!date) return questions;
  return questions.filter((one) => isDateInRange(toDate(date), one['start-date'], one['end-date'], true, true));
}

/** Reads answers after those that are still being saved, so that a form and its card do not show older ones. */
const fetchResponses = (path: string) =>
  inTurn(path, () => unlessNotFound(apiClient.apiGet(path).then(resourceList<QuestionnaireResponseRecord>)));

/** Reads a customer's answers; undefined when the server has no record of them yet. */
export const fetchCustomerQuestionnaireResponses = (id: string, cmrUid: Id) =>
  fetchResponses(pathOf(id, 'response', cmrUid));

/**
 * Like `fetchCustomerQuestionnaireResponses`, but gives an empty list when the server has no record of the answers yet.
 */
export const loadCustomerQuestionnaireResponses = async (id: string, cmrUid: Id) =>
  (await fetchCustomerQuestionnaireResponses(id, cmrUid)) ?? [];

export const fetchVisitQuestionnaireResponses = async (id: string, visitId: string) =>
  (await fetchResponses(pathOf(id, 'response-callreport', visitId))) ?? [];

/**
 * Saves answers, and returns all that are stored now. Posting twice does no harm: an answer replaces the earlier one.
 */
async function saveResponses(id: string, path: string, records: Responses): Promise<Responses> {
  const resource = records.map((record) => ({ ...record, '@rel': RESPONSE_REL }));
  const body = { resource: { '@rel': 'response', '@href': `/questionnaire/${id}/response`, resource } };
  return inTurn(path, async () => resourceList(await apiClient.apiPostRepeatable(path, body)));
}

export const saveCustomerQuestionnaireResponses = (id: string, cmrUid: Id, records: Responses) =>
  saveResponses(id, pathOf(id, 'response', cmrUid), records);

export const saveVisitQuestionnaireResponses = (id: string, visitId: string, records: Responses) =>
  saveResponses(id, pathOf(id, 'response-callreport', visitId), records);
