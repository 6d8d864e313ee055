import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { pressable } from '../../../controls/lists/pressable';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { upTo } from '../../../core/values/objects';
import { GlobalScoreCard, ScoreCard } from '../../scores/ScoreCards';
import type { CustomerScores } from '../../scores/useCustomerScores';

/** The number of parts that an overview shows. */
export const shownParts = 12;

export const ScoreGrid = styled('div')(({ theme }) => ({
  flex: 1,
  display: 'grid',
  gridTemplateColumns: 'repeat(4, minmax(0, 1fr))',
  gap: '0.5rem',
  [theme.breakpoints.down('md')]: { gridTemplateColumns: 'repeat(auto-fill, minmax(min(100%, 11rem), 1fr))' },
}));

export const scoreBorder = { border: '1px solid rgba(0, 0, 0, 0.12)', borderRadius: '.25rem' };

const Summary = styled('div')(({ theme }) => ({
  display: 'flex',
  gap: '0.5rem',
  borderRadius: '.25rem',
  // Puts the global score first on narrow screens, which the parts fill.
  [theme.breakpoints.down('md')]: { flexDirection: 'column-reverse' },
}));

interface PerfectStoreSummaryProps {
  scores: CustomerScores;
  /** Opens the page with all parts and their themes. */
  showAll: () => void;
  /** Draws a border around each card. */
  addBorder?: boolean;
}

/** A customer's perfect-store scores on the overview: the parts, and the global score. */
export function PerfectStoreSummary({ scores, showAll, addBorder }: PerfectStoreSummaryProps) {
  const { t } = useTranslation();
  if (scores === undefined) return <PerfectStoreSkeleton />;
  if (scores === null) return <NoScores isSmall />;
  const { score, scores_part: parts = [] } = scores;
  // Shows nothing for a store without a global score, because its rating is incomplete.
  if (!score || (score.value ?? '') === '') return null;

  const border = addBorder ? scoreBorder : undefined;
  return (
    <Summary {...pressable(showAll)} title={t('perfectstore-detail')}>
      <ScoreGrid>
        {parts.slice(0, shownParts).map((part) => (
          <div key={part.uid ?? part.name} style={border}>
            <ScoreCard score={part} />
          </div>
        ))}
      </ScoreGrid>
      <div style={{ minWidth: '12rem', ...border }}>
        <GlobalScoreCard score={score} />
      </div>
    </Summary>
  );
}

export function NoScores({ isSmall }: { isSmall?: boolean }) {
  const { t } = useTranslation();
  return <EmptyState icone={ResourceKind.PerfectStore} label={t('no-data')} isSmall={isSmall} />;
}

const SkeletonGrid = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'repeat(6, 1fr)',
  gap: '1rem',
  margin: '1rem 1rem 0',
  '& > :first-of-type': { gridArea: '1 / 6 / span 2' },
  [theme.breakpoints.down('md')]: {
    gridTemplateColumns: '1fr 1fr',
    '& > :first-of-type': { gridArea: 'auto / span 2' },
  },
}));

const tenCards = upTo(10);

/** The placeholder of the summary while the scores load. */
export const PerfectStoreSkeleton = () => (
  <SkeletonGrid>
    <Skeleton variant="rounded" height={234} />
    {tenCards.map((card) => (
      <Skeleton key={card} variant="rounded" height={109} />
    ))}
  </SkeletonGrid>
);
