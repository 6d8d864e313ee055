import { ProgressBar } from '../../../controls/progress/ProgressBar';
import { formatDecimal } from '../../../core/values/amounts';
import { ScoreCardContainer, scoreProgress } from '../../scores/ScoreBoxes';
import { ScoreCardTitle } from '../../scores/ScoreCards';
import type { ScorePart } from '../../scores/scoreRecord';
import type { CustomerScores } from '../../scores/useCustomerScores';
import { NoScores, PerfectStoreSkeleton, ScoreGrid, scoreBorder, shownParts } from './PerfectStoreSummary';

/** A card with one part of the score, which this client stores in hundredths of a percent. */
function PerfectStoreScoreTile({ score }: { score: ScorePart }) {
  const progress = scoreProgress(score);
  return (
    <ScoreCardContainer style={{ cursor: 'default' }}>
      <ScoreCardTitle score={score} />
      <div style={{ color: score.valueColor }}>
        <strong style={{ fontSize: '1.9rem' }}>{formatDecimal(String((score.value ?? 0) / 100))}</strong>%
      </div>
      <ProgressBar {...progress} valuePercent={progress.valuePercent / 100} width="100%" />
    </ScoreCardContainer>
  );
}

interface CustomerPerfectStoreScoresProps {
  scores: CustomerScores;
  addBorder?: boolean;
}

/** A customer's perfect-store scores, for the client that rates in percent and wants no global score. */
export function CustomerPerfectStoreScores({ scores, addBorder }: CustomerPerfectStoreScoresProps) {
  if (scores === undefined) return <PerfectStoreSkeleton />;
  if (scores === null) return <NoScores isSmall />;
  if ((scores.score?.value ?? '') === '') return null;
  return (
    <ScoreGrid>
      {scores.scores_part?.slice(0, shownParts).map((part) => (
        <div key={part.uid ?? part.name} style={addBorder ? scoreBorder : undefined}>
          <PerfectStoreScoreTile score={part} />
        </div>
      ))}
    </ScoreGrid>
  );
}
