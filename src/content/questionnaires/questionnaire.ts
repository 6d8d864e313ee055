/** A form that the head office wants filled: about a customer (type 3), or at each visit (type 2). */
export interface QuestionnaireRecord {
  'id-resource': string;
  /** "/questionnaire/<id-resource>": behind the path of a customer or a visit, the address of its screen. */
  '@href': string;
  name: string;
  type?: number;
  /** The questionnaire's own state, 1 while in use; not how far a customer's answers are. */
  status?: number;
  priority?: number;
  'start-date'?: string;
  'end-date'?: string;
  /** The designed form, in base64. Never in lists. */
  formulairejson?: { data?: string };
}

export interface QuestionRecord {
  /** Always "question,<cllob-uid>". */
  id: string;
  'id-resource'?: string;
  name: string;
  /** 0 for a required question. */
  type?: number;
  'cllob-uid': number;
  'cllob-dtb-id'?: number;
  /** The value type; above 500 the number of a value list. */
  'vlt-uid'?: number;
  priority?: number;
  'priority-text'?: string;
  /** XML that names the question on which this one depends, and the answer that shows it. */
  'param-xml'?: string;
  'start-date'?: string;
  'end-date'?: string;
}

/** One stored answer, or the record named "System", which tells how far a customer's questionnaire is. */
export interface QuestionnaireResponseRecord {
  '@rel'?: string;
  /** Always "response,<cllob-uid>" on a visit. */
  id?: string;
  /** On a visit, the `id-resource` of the question. */
  'id-resource'?: string;
  name?: string;
  /** The answer as text; on "System" all answers, as one JSON object. */
  action?: string;
  status?: number;
  /** When the questionnaire was started, such as "2026-03-14 9:5:3". `finish-timestamp` is its end. */
  'planning-timestamp'?: string;
  'finish-timestamp'?: string;
  'creation-date'?: string;
  'slf-uid'?: string | number;

  // The following fields are set only on a visit.
  'cmr-uid'?: string | number;
  'cll-dtb-id'?: number;
  'cll-uid'?: number;
  'cllob-uid'?: number;
  'cllob-dtb-id'?: number;
  'vlt-uid'?: number;
  /** The answer in the coding of its value type. */
  value?: string | number;
  /** The answer to a text question, in place of `value`. */
  va?: string;
}

/** The answers in a form, by the names of their questions. An empty text stands for an answer that was cleared. */
export type QuestionnaireAnswers = Record<string, unknown>;

/** How far a customer's questionnaire is. */
export enum QuestionnaireStatus {
  NotStarted = 0,
  InProgress = 1,
  Finished = 2,
  Cancelled = 3,
}

/** The name of the question, and of the answer, that stand for a customer's questionnaire as a whole. */
export const SYSTEM = 'System';

export const RESPONSE_REL = 'questionnaire-response';

export const isQuestionRequired = (question: QuestionRecord) => question.type === 0;

/** True for a questionnaire that must be finished before a visit of the customer can be validated. */
export const isQuestionnaireMandatory = (questions: readonly QuestionRecord[]) =>
  questions.some((question) => question.name === SYSTEM && isQuestionRequired(question));

export const systemResponse = (responses: readonly QuestionnaireResponseRecord[]) =>
  responses.find(({ name }) => name === SYSTEM);

export const questionnaireStatus = (responses: readonly QuestionnaireResponseRecord[]): QuestionnaireStatus =>
  Number(systemResponse(responses)?.status ?? QuestionnaireStatus.NotStarted);

declare module '../../core/lists/listNews' {
  interface ListRecords {
    questionnaireList: QuestionnaireRecord;
    visitSurveyList: QuestionnaireRecord;
  }
}
