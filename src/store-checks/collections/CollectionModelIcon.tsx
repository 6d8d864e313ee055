import type { CSSProperties } from 'react';
import { CollectionIcon, kindSquare } from '../../controls/pictures/RecordKindIcon';

const badge: CSSProperties = {
  display: 'inline-flex',
  alignItems: 'center',
  justifyContent: 'center',
  flexShrink: 0,
  boxSizing: 'border-box',
  background: 'var(--collections-color)',
  color: '#fff',
  fontSize: '0.75rem',
  fontWeight: 600,
};

const FourPBadge = ({ style }: { style: CSSProperties }) => (
  <span aria-hidden style={{ ...badge, ...style, padding: 0 }}>
    <span style={{ color: '#0098FE' }}>4</span>P
  </span>
);

/** The mark of a check by product, or of one by family. */
export function CollectionModelIcon({ is4P, isRound }: { is4P: boolean; isRound?: boolean }) {
  const style = isRound ? { width: '2rem', height: '2rem', padding: '0.4rem', borderRadius: '50%' } : kindSquare;
  return is4P ? <FourPBadge style={style} /> : <CollectionIcon style={style} />;
}
