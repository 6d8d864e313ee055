import NewReleases from '@mui/icons-material/NewReleases';
import { useTranslation } from 'react-i18next';
import { ValidityDates } from '../../../controls/dates/ValidityDates';
import { formatDayMonthYear } from '../../../core/values/dates';
import type { QuestionnaireRecord } from '../questionnaire';

export function MandatoryMark() {
  const { t } = useTranslation();
  return <NewReleases titleAccess={t('isMandatory')} sx={{ color: 'var(--action)', fontSize: '1.5rem' }} />;
}

export const QuestionnaireValidity = ({ survey, dateBold }: { survey: QuestionnaireRecord; dateBold?: boolean }) => (
  <ValidityDates
    from={formatDayMonthYear(survey['start-date']) ?? undefined}
    to={formatDayMonthYear(survey['end-date']) ?? undefined}
    dateBold={dateBold}
  />
);
