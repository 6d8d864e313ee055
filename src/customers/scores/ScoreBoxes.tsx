import Accordion, { type AccordionProps } from '@mui/material/Accordion';
import AccordionSummary from '@mui/material/AccordionSummary';
import { styled } from '@mui/material/styles';
import { tintUnderMouse } from '../../controls/lists/underMouse';
import { ProgressBar } from '../../controls/progress/ProgressBar';
import { scoreColourVar } from './scoreColours';
import type { ScoreEntry } from './scoreRecord';

/** The white card around one score. */
export const ScoreCardContainer = styled('div')<{ $isGlobalScore?: boolean }>(({ $isGlobalScore }) => ({
  display: $isGlobalScore ? 'flex' : undefined,
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  padding: '0.75rem',
  borderRadius: 5,
  background: '#fff',
  cursor: 'pointer',
  ...tintUnderMouse,
}));

/** The props of a progress bar for a score. A score of 0 takes the bar's background colour. */
export const scoreProgress = ({ scorePercent, scoreColor, name }: ScoreEntry) => ({
  valuePercent: scorePercent ?? 0,
  color: scorePercent ? scoreColourVar(scoreColor) : 'var(--progress-bar-background)',
  label: name,
});

interface ScoreProgressBarProps {
  valuePercent: number;
  color: string;
  width?: string;
  label?: string;
}

/** A thin progress bar, for rows of scores. */
export const ScoreProgressBar = (props: ScoreProgressBarProps) => <ProgressBar {...props} height={4} />;

/** A group of scores that can be folded, without the usual line above it. */
export const ScoreAccordion = styled((props: AccordionProps) => <Accordion disableGutters elevation={0} {...props} />)({
  '&::before': { display: 'none' },
});

export const ScoreAccordionSummary = styled(AccordionSummary)({
  minHeight: 0,
  padding: 0,
  '& .MuiAccordionSummary-content': { flexDirection: 'column', margin: 0, minWidth: 0 },
});
