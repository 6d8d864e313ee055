import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { upTo } from '../../core/values/objects';
import { RowList } from './cards';

/** A grey bar where a text will be. */
export const PlaceholderBar = styled('div')({
  marginBlock: 5,
  borderRadius: 4,
  backgroundColor: 'var(--very-light-grey)',
});

/** Stands in for a list while it loads: shows the same row `count` times. */
export function PlaceholderRows({ count, children }: { count: number; children: React.ReactNode }) {
  const { t } = useTranslation();
  return (
    <div role="progressbar" aria-label={t('BRS:loading-in-progress')}>
      <RowList aria-hidden>
        {upTo(count).map((row) => (
          <li key={row} style={{ padding: '0.5rem 1rem' }}>
            {children}
          </li>
        ))}
      </RowList>
    </div>
  );
}
