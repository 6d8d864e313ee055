import { keyframes, styled } from '@mui/material/styles';
import { upTo } from '../../core/values/objects';

const appear = keyframes({ from: { opacity: 0 } });
const shimmer = keyframes({ from: { backgroundPositionX: '100%' }, to: { backgroundPositionX: '-100%' } });

const Cover = styled('div')({
  position: 'absolute',
  inset: 0,
  display: 'grid',
  gridTemplateColumns: '2.25rem repeat(5, 1fr)',
  gap: '0.5rem',
  padding: '0.5rem',
  pointerEvents: 'none',
  // The skeleton appears late, so that it does not flash when the week comes at once.
  animation: `${appear} 200ms 100ms both`,
  '& > div': { display: 'grid', gap: '0.5rem' },
  '& span': {
    borderRadius: 4,
    background:
      'linear-gradient(90deg, var(--very-light-grey) 30%, var(--background-color), var(--very-light-grey) 70%) 0 0 / 200%',
    animation: `${shimmer} 1.1s linear infinite`,
  },
});

const bars = (count: number) => upTo(count).map((bar) => <span key={bar} />);

/** The placeholder of the grid while its week loads. */
export const WeekSkeleton = () => (
  <Cover data-testid="week-skeleton">
    <div style={{ gridAutoRows: '0.75rem', alignContent: 'space-around' }}>{bars(8)}</div>
    {upTo(5).map((day) => (
      <div key={day} style={{ gridTemplateRows: '1.25rem' }}>
        {bars(11)}
      </div>
    ))}
  </Cover>
);
