import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Pill } from '../../../controls/Pill';
import { MandatoryMark, QuestionnaireValidity } from './CardPieces';
import { type QuestionnaireCardProps, useQuestionnaireProgress } from './useQuestionnaireProgress';

const QuestionnaireCardColumn = styled('div')<{ $paddingSides?: boolean }>(({ $paddingSides }) => ({
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-around',
  padding: $paddingSides ? '0 1rem' : undefined,
}));

/** The card of a questionnaire for narrow columns. */
export function CompactQuestionnaireCard(props: QuestionnaireCardProps) {
  const { survey, $divider, $paddingSides } = props;
  const { isMandatory, status } = useQuestionnaireProgress(props);
  if (!survey) return null;
  return (
    <QuestionnaireCardColumn $paddingSides={$paddingSides} data-testid={survey.name}>
      <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: 1, py: 1 }}>
        <div style={{ minWidth: 0 }}>
          <Typography variant="h3" component="p" sx={{ fontWeight: 700, overflowWrap: 'anywhere' }}>
            {survey.name}
          </Typography>
          <QuestionnaireValidity survey={survey} />
          {status && <Pill {...status} />}
        </div>
        {isMandatory && <MandatoryMark />}
      </Box>
      {$divider && <Divider />}
    </QuestionnaireCardColumn>
  );
}
