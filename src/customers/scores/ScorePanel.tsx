import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { ScoreAccordion, ScoreAccordionSummary, ScoreProgressBar, scoreProgress } from './ScoreBoxes';
import { ScoreCard } from './ScoreCards';
import { ScoreColourBadge } from './ScoreColourBadge';
import { outOf, type ScorePart } from './scoreRecord';
import type { CustomerScores } from './useCustomerScores';

/** A line with one part of the perfect-store score. */
function ScoreRow({ score }: { score: ScorePart }) {
  const { t } = useTranslation();
  return (
    <div style={{ display: 'flex', alignItems: 'center', padding: '0.5rem 0', background: '#fff' }}>
      <div style={{ display: 'flex', alignItems: 'center', width: '60%' }}>
        <ScoreColourBadge color={score.scoreColor} />
        <Typography noWrap title={score.name} sx={{ fontWeight: 700 }}>
          {score.name}
        </Typography>
      </div>
      <div style={{ width: '25%', fontSize: '0.7rem' }}>
        {`${score.value ?? 0}${outOf('\u00a0/\u00a0', score)}`}
        <ScoreProgressBar {...scoreProgress(score)} />
      </div>
      <div style={{ width: '15%', textAlign: 'end' }}>
        <strong>{score.value}</strong> {t('pts')}
      </div>
    </div>
  );
}

/** A customer's perfect-store scores: the global one, and its parts when unfolded. */
export function CustomerScorePanel({ scores }: { scores: CustomerScores }) {
  const { t } = useTranslation();
  if (scores === undefined) return <ListSkeleton count={2} />;
  if (scores === null) {
    return (
      <div>
        <Typography sx={{ fontWeight: 700 }}>{t('perfectstore')}</Typography>
        <Typography>{t('no-data')}</Typography>
      </div>
    );
  }
  return (
    <ScoreAccordion>
      <ScoreAccordionSummary>
        <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
          {t('perfectstore')}
        </Typography>
        <div style={{ borderRadius: 5, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.12)' }}>
          <ScoreCard score={scores.score ?? {}} />
        </div>
      </ScoreAccordionSummary>
      {scores.scores_part?.map((part) => (
        <Fragment key={part.uid ?? part.name}>
          <ScoreRow score={part} />
          <Divider />
        </Fragment>
      ))}
    </ScoreAccordion>
  );
}
