import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { tintUnderMouse } from '../../controls/lists/underMouse';
import { oneLine } from '../../controls/oneLine';
import { lookOf, type ResourceKind } from '../../controls/pictures/recordKinds';
import type { ReadState } from '../../core/reading/useRead';

interface KpiTileProps {
  name: string;
  value?: number | null;
  valueText?: string;
  /** Chooses the icon. */
  kind: ResourceKind;
  color: string;
  /** The read that brings the value. */
  read?: ReadState;
  /** The screen that a tap opens; without it, a tap calls `onClick`. */
  to?: string;
  onClick?: () => void;
}

const TILE_HEIGHT = 85;

const KpiTileFrame = styled('button')({
  display: 'grid',
  gridTemplate: 'auto 1fr / minmax(0, 1fr) auto',
  columnGap: '0.5rem',
  boxSizing: 'border-box',
  height: TILE_HEIGHT,
  padding: '0.75rem',
  border: '1px solid var(--divider)',
  borderRadius: 5,
  background: '#fff',
  color: 'var(--text-primary)',
  fontSize: '0.875rem',
  textAlign: 'start',
  textDecoration: 'none',
  cursor: 'pointer',
  ...tintUnderMouse,
  '& > strong': { ...oneLine, lineHeight: '22px' },
  '& > svg': { boxSizing: 'border-box', width: 22, height: 22, padding: 3, borderRadius: 3, color: '#fff' },
  '& > span': { gridColumn: 'span 2', alignSelf: 'end', color: 'var(--text-secondary)', lineHeight: '1rem' },
  '& > span > strong': { fontSize: '1.5rem', color: 'var(--text-primary)' },
});

const KpiTileLink = KpiTileFrame.withComponent(Link);

/** A tile with one figure of the dashboard. When that could not be read, the tile says so, and a tap reads it again. */
export function KpiTile({ name, value, valueText, kind, color, read, to, onClick }: KpiTileProps) {
  const { t } = useTranslation();
  if (read?.isLoading) return <Skeleton aria-busy variant="rounded" height={TILE_HEIGHT} />;

  const { Glyph } = lookOf(kind);
  const content = (
    <>
      <strong>{name}</strong> <Glyph style={{ background: color }} />
      {read?.failure ? (
        <span style={{ color: 'var(--error)' }}>
          {t('read-failed')}. <u>{t('retry')}</u>
        </span>
      ) : (
        <span>
          <strong>{value}</strong> {valueText}
        </span>
      )}
    </>
  );
  if (to && !read?.failure) return <KpiTileLink to={to}>{content}</KpiTileLink>;
  return (
    <KpiTileFrame type="button" onClick={read?.failure ? read.retry : onClick}>
      {content}
    </KpiTileFrame>
  );
}
