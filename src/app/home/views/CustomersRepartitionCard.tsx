import { keyframes, styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { ScoreColourBadge } from '../../../customers/scores/ScoreColourBadge';
import { scoreColourVar } from '../../../customers/scores/scoreColours';
import type { ScoreBand } from '../../../customers/scores/scoreRecord';
import { ReviewCard } from './ReviewCard';

const Line = styled('li')({ display: 'flex', alignItems: 'center', minHeight: '2rem', fontSize: '0.875rem' });

/** A card that says how many customers have a score of each colour. */
export function CustomersRepartitionCard({ datas }: { datas: ScoreBand[] }) {
  const { t } = useTranslation();
  return (
    <ReviewCard>
      <h2>{t('customers-repartition')}</h2>
      <div style={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '1rem' }}>
        <ul>
          {datas.map(({ name, color, nbCustomers }) => (
            <Line key={name}>
              <ScoreColourBadge color={color} />
              <strong style={{ flex: 1, marginRight: '0.75rem' }}>{name}</strong> {nbCustomers}
            </Line>
          ))}
        </ul>
        <CustomersDonutChart datas={datas} />
      </div>
    </ReviewCard>
  );
}

const Donut = styled('svg')({
  flexShrink: 0,
  width: 'max(120px, 13vw)',
  transform: 'rotate(-90deg)',
  '@media (prefers-reduced-motion: no-preference)': {
    '& circle': {
      animation: `${keyframes({ from: { strokeDasharray: '0 100', strokeDashoffset: 0 } })} 1s 0.1s backwards`,
    },
  },
});

/** A ring chart, open up to 60 % of its radius. Its slices are dashes of circles whose path is 100 long. */
function CustomersDonutChart({ datas }: { datas: ScoreBand[] }) {
  const slices = datas.filter(({ nbCustomers }) => nbCustomers > 0);
  const countOf = (bands: ScoreBand[]) => bands.reduce((sum, { nbCustomers }) => sum + Number(nbCustomers), 0);
  const shareOf = (bands: ScoreBand[]) => (countOf(bands) * 100) / countOf(slices);
  return (
    // Hidden from screen readers, because the lines beside it say the same.
    <Donut viewBox="-50 -50 100 100" aria-hidden>
      {slices.map((slice, place) => (
        <circle
          key={slice.name}
          r={40}
          fill="none"
          stroke={scoreColourVar(slice.color)}
          strokeWidth={20}
          pathLength={100}
          strokeDasharray={`${shareOf([slice])} 100`}
          strokeDashoffset={-shareOf(slices.slice(0, place))}
        >
          <title>{`${slice.name} : ${slice.nbCustomers}`}</title>
        </circle>
      ))}
    </Donut>
  );
}
