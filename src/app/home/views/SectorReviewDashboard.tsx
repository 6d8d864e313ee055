import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { ProgressBar } from '../../../controls/progress/ProgressBar';
import { scoreProgress } from '../../../customers/scores/ScoreBoxes';
import { ScoreCard } from '../../../customers/scores/ScoreCards';
import { ScoreColourBadge } from '../../../customers/scores/ScoreColourBadge';
import { scoreColourVar } from '../../../customers/scores/scoreColours';
import type { ScoreEntry, ScoreRecord } from '../../../customers/scores/scoreRecord';
import { CustomersRepartitionCard } from './CustomersRepartitionCard';
import { NotableCustomersCard } from './NotableCustomersCard';
import { ReviewCard } from './ReviewCard';

const FirstRow = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.75rem' });

/** A grid of scores, four to a row where there is room. */
const ThemeScoresGrid = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(max(11.5rem, 22%), 1fr))',
  gap: '0.75rem',
  marginTop: '0.75rem',
});

/** The sector review: the perfect-store scores of all the user's customers together. */
export function SectorReviewDashboard({ datas }: { datas: ScoreRecord }) {
  const { score, repartition_customers: repartition, top_customers: tops, flop_customers: flops } = datas;
  return (
    <div style={{ padding: '0.75rem' }}>
      <FirstRow>
        {score && <SectorScoreCard datas={score} />}
        {repartition && <CustomersRepartitionCard datas={repartition} />}
        {tops && flops && <NotableCustomersCard dataTopCustomers={tops} dataFlopCustomers={flops} />}
      </FirstRow>
      <ThemeScoresGrid>
        {datas.scores_them?.map((theme) => (
          <ScoreCard key={`${theme.scorePart} ${theme.name}`} score={theme} />
        ))}
      </ThemeScoresGrid>
    </div>
  );
}

function SectorScoreCard({ datas: { value, scoreColor } }: { datas: ScoreEntry }) {
  const { t } = useTranslation();
  const caption = t('total-score-sector');
  const scorePercent = Math.min(value ?? 0, 100);
  return (
    <ReviewCard
      style={{
        justifyContent: 'space-between',
        boxShadow: `inset 6px 0 0 ${scoreColourVar(scoreColor)}`,
        paddingLeft: '1.5rem',
      }}
    >
      <h2>
        <ScoreColourBadge color={scoreColor} isGlobalScore />
        {t('global-score')}
      </h2>
      <div>
        <strong style={{ fontSize: '3rem' }}>{value}</strong> pts
      </div>
      <div style={{ display: 'grid', gap: '0.5rem', fontSize: '0.875rem', color: 'var(--text-secondary)' }}>
        {caption}
        <ProgressBar {...scoreProgress({ name: caption, scorePercent, scoreColor })} />
      </div>
    </ReviewCard>
  );
}
