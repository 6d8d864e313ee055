import { translator } from '../../../core/translator';
import { QuestionnaireStatus } from '../questionnaire';

const colors: Record<number, string> = {
  [QuestionnaireStatus.NotStarted]: 'var(--info)',
  [QuestionnaireStatus.InProgress]: 'var(--secondary)',
  [QuestionnaireStatus.Finished]: 'var(--success)',
  [QuestionnaireStatus.Cancelled]: 'var(--action)',
};

/** The colour and text of a status. Without one, they say that the status is still being read. */
export function questionnaireStatusStyle(status?: number) {
  const color = status === undefined ? undefined : colors[status];
  return color
    ? { color, text: translator.t(`survey-status-${status}`) }
    : { color: 'var(--light-grey)', text: translator.t('survey-loading-status') };
}
