import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { ShowMoreButton } from './ShowMoreButton';

interface SectionHeaderProps {
  title: string;
  icon?: ReactNode;
  /** Says under the title what the section is about. */
  message?: string;
  count?: number;
  showCount?: boolean;
  showMoreText?: string;
  onClickShowMore?: () => void;
  marginTop?: string | number;
  marginBottom?: string | number;
}

/** The head of a section on an overview page. */
export function SectionHeader(props: SectionHeaderProps) {
  const { title, icon, message, count = 0, showCount, showMoreText, onClickShowMore } = props;
  const { marginTop = 0, marginBottom = 0 } = props;
  return (
    <div
      style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', padding: '0.25rem 0', marginTop, marginBottom }}
    >
      {icon}
      <div style={{ minWidth: 0 }}>
        <Typography component="h2" sx={{ fontSize: 18, fontWeight: 700, color: 'var(--text-primary)' }}>
          {title}
        </Typography>
        <Typography sx={{ fontSize: '0.875rem', lineHeight: '1rem', color: 'var(--text-secondary)' }}>
          {message}
        </Typography>
      </div>
      {showCount && (
        <Typography style={count ? { color: 'var(--text-tertiary)' } : { color: '#bbb', fontWeight: 300 }}>
          ({count})
        </Typography>
      )}
      {showMoreText && <ShowMoreButton text={showMoreText} section={title} onClick={onClickShowMore} />}
    </div>
  );
}
