import { useRead } from '../../../core/reading/useRead';
import type { CustomerRecord } from '../../../core/records/customer';
import {
  isQuestionnaireMandatory,
  type QuestionnaireRecord,
  questionnaireStatus,
  systemResponse,
} from '../questionnaire';
import { fetchQuestionnaireQuestions, loadCustomerQuestionnaireResponses } from '../questionnaireRequests';
import { questionnaireStatusStyle } from './questionnaireStatusStyle';

export interface QuestionnaireCardProps {
  survey?: QuestionnaireRecord;
  customer: Pick<CustomerRecord, 'cmr-uid'>;
  $divider?: boolean;
  $paddingSides?: boolean;
  hideStatus?: boolean;
}

/** Reads what the card of a questionnaire shows: whether it is mandatory, and how far the customer's answers are. */
export function useQuestionnaireProgress({ survey, customer, hideStatus }: QuestionnaireCardProps) {
  const id = survey?.['id-resource'] ?? '';
  const questions = useRead(id, fetchQuestionnaireQuestions).answer;
  const { answer: responses, failure } = useRead(id && customer['cmr-uid'], (cmrUid) =>
    loadCustomerQuestionnaireResponses(id, cmrUid),
  );
  return {
    isMandatory: isQuestionnaireMandatory(questions ?? []),
    /** Undefined after a failed read, because any status would be a guess. */
    status: hideStatus || failure ? undefined : questionnaireStatusStyle(responses && questionnaireStatus(responses)),
    system: systemResponse(responses ?? []),
  };
}
