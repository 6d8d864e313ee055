import ArrowDownward from '@mui/icons-material/ArrowDownward';
import ArrowUpward from '@mui/icons-material/ArrowUpward';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import type { Comparison } from './previousValues';

const Hint = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: '0.35rem',
  minHeight: 22,
  color: 'var(--text-secondary)',
  fontSize: '0.8125rem',
  fontWeight: 400,
});

const arrows = { up: ArrowUpward, down: ArrowDownward };

export function TrendArrow({ arrow }: Pick<Comparison, 'arrow'>) {
  const Arrow = arrow && arrows[arrow];
  return Arrow ? <Arrow style={{ fontSize: '1.1em' }} /> : null;
}

/** The difference in parentheses, as in "(+2)" or "(-1)". */
export const differenceText = ({ diffStr, arrow }: Comparison) => `(${arrow === 'up' ? '+' : ''}${diffStr})`;

/** The value of the previous check, under a field. Keeps its room while it is hidden. */
export function PreviousValueHint({ $show = true, ...comparison }: Comparison & { $show?: boolean }) {
  const { t } = useTranslation();
  const { str, diffStr, arrow, isStressed } = comparison;
  if (!$show) return <Hint />;
  return (
    <Hint>
      {t('prev-value')} <span style={isStressed ? { color: 'var(--text-primary)', fontWeight: 600 } : {}}>{str}</span>
      {diffStr && (
        <span style={{ display: 'inline-flex', alignItems: 'center', gap: 2 }}>
          {` ${differenceText(comparison)}`}
          <TrendArrow arrow={arrow} />
        </span>
      )}
    </Hint>
  );
}
