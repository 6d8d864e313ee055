import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { CardFrame } from '../../../controls/cards/CardFrame';
import { Pill } from '../../../controls/Pill';
import { formatDayMonthYear } from '../../../core/values/dates';
import { formatTime } from '../../../core/values/spokenDates';
import { MandatoryMark, QuestionnaireValidity } from './CardPieces';
import { type QuestionnaireCardProps, useQuestionnaireProgress } from './useQuestionnaireProgress';

const QuestionnaireCardRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  rowGap: '0.25rem',
  containerType: 'inline-size',
});

/** The least width for a card in one line. In less room the dates go below the name, and if needed the status too. */
const wide = '@container (min-width: 56rem)';

const column = (share: number) => ({ minWidth: 0, order: 1, [wide]: { order: 0, flex: `${share} 1 0` } });

/** A line such as "Commencé le 10/05/2024 à 09:05". Renders nothing without a timestamp. */
function Moment({ text, timestamp }: { text: string; timestamp?: string }) {
  const { t } = useTranslation();
  if (!timestamp) return null;
  // Not every browser reads a time without its leading zeros.
  const moment = timestamp.replace(/\b\d\b/g, '0$&').replace(' ', 'T');
  return (
    <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
      {`${t(text)} ${formatDayMonthYear(moment)} ${t('at')} ${formatTime(moment)}`}
    </Typography>
  );
}

interface Props extends QuestionnaireCardProps {
  paddingRight?: string;
  /** Also shows when the questionnaire was started and finished. */
  isLargeCard?: boolean;
}

export function QuestionnaireCard(props: Props) {
  const { survey, isLargeCard, hideStatus, $divider, $paddingSides, paddingRight } = props;
  const { isMandatory, status, system } = useQuestionnaireProgress(props);
  if (!survey) return null;
  const validityShare = (isLargeCard ? 27 : 32) + (hideStatus ? 10 : 0);

  return (
    <CardFrame $statusColor={status?.color} $paddingRight={paddingRight} {...{ $divider, $paddingSides }}>
      <QuestionnaireCardRow>
        <Typography
          noWrap
          sx={{ flex: '1 1 auto', fontWeight: 700, pr: 1, [wide]: { flex: `${isLargeCard ? 35 : 45} 1 0` } }}
        >
          {survey.name}
        </Typography>
        <Box sx={{ ...column(validityShare), width: '100%' }}>
          <QuestionnaireValidity survey={survey} dateBold />
        </Box>
        {isLargeCard && (
          <Box sx={column(hideStatus ? 38 : 28)}>
            <Moment text="start-at" timestamp={system?.['planning-timestamp']} />
            <Moment text="end-at" timestamp={system?.['finish-timestamp']} />
          </Box>
        )}
        <Box sx={{ ...column(17), order: 0, display: 'flex', alignItems: 'center', justifyContent: 'end', gap: 0.5 }}>
          {isMandatory && <MandatoryMark />}
          {status && <Pill {...status} />}
        </Box>
      </QuestionnaireCardRow>
    </CardFrame>
  );
}
