import NewReleases from '@mui/icons-material/NewReleases';
import { useTranslation } from 'react-i18next';
import { ValidityDates } from '../../../controls/dates/ValidityDates';
import { Pill } from '../../../controls/Pill';
import { formatDayMonthYear } from '../../../core/values/dates';
import type { QuestionnaireRecord } from '../questionnaire';

export function MandatoryMark() {
  const { t } = useTranslation();
  return <NewReleases titleAccess={t('isMandatory')} sx={{ color: 'var(--action)', fontSize: '1.5rem' }} />;
}

/** White could not be read on these. */
const paleColors = ['var(--secondary)', 'var(--light-grey)'];

export const StatusLabel = ({ color, text }: { color: string; text: string }) => (
  <Pill color={color} text={text} textColor={paleColors.includes(color) ? 'var(--text-primary)' : undefined} />
);

export const QuestionnaireValidity = ({ survey, dateBold }: { survey: QuestionnaireRecord; dateBold?: boolean }) => (
  <ValidityDates
    from={formatDayMonthYear(survey['start-date']) ?? undefined}
    to={formatDayMonthYear(survey['end-date']) ?? undefined}
    dateBold={dateBold}
  />
);
