import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { ProgressBar } from '../../controls/progress/ProgressBar';
import { ScoreCardContainer, scoreProgress } from './ScoreBoxes';
import { ScoreColourBadge } from './ScoreColourBadge';
import { outOf, type ScoreEntry } from './scoreRecord';

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  minWidth: 0,
});

const Name = ({ children }: { children?: string }) => (
  <Typography noWrap title={children} sx={{ fontWeight: 700 }}>
    {children}
  </Typography>
);

/** A score's name, and a badge in the colour of its result. */
export const ScoreCardTitle = ({ score }: { score: ScoreEntry }) => (
  <Row>
    <Name>{score.name}</Name>
    <ScoreColourBadge color={score.scoreColor} noMargin />
  </Row>
);

/** Shows a score with the points that could be obtained. `valueText` replaces the plain value. */
export function ScoreCard({ score, valueText }: { score: ScoreEntry; valueText?: string }) {
  const { t } = useTranslation();
  const style = { color: score.valueColor };
  return (
    <ScoreCardContainer>
      <ScoreCardTitle score={score} />
      <Row style={{ alignItems: 'baseline', margin: '0.5rem 0' }}>
        <span style={style}>
          <strong style={{ fontSize: '1.9rem' }}>{valueText ?? score.value}</strong>{' '}
          {score.unit === '%' ? '%' : t('points')}
        </span>
        <span>{outOf(`${t('sur')} `, score)}</span>
      </Row>
      <ProgressBar {...scoreProgress(score)} width="100%" />
    </ScoreCardContainer>
  );
}

/** Shows the global score as a gauge. */
export function GlobalScoreCard({ score }: { score: ScoreEntry }) {
  const { t } = useTranslation();
  return (
    <ScoreCardContainer $isGlobalScore>
      <Row>
        <Name>{score.name}</Name>
        <ScoreColourBadge color={score.scoreColor} />
      </Row>
      <div style={{ position: 'relative', display: 'grid', placeItems: 'center', margin: 'auto', padding: '0.5rem 0' }}>
        <ProgressBar {...scoreProgress(score)} variant="circular" />
        <Typography variant="h1" component="strong" sx={{ position: 'absolute' }}>
          {score.value}
        </Typography>
      </div>
      <Typography sx={{ textAlign: 'center' }}>
        {score.value}
        {outOf('/', score)} {t('points')}
      </Typography>
    </ScoreCardContainer>
  );
}
