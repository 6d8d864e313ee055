import type { CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';

/** Stands in place of a value that nobody has filled in. */
export function EmptyText({ text, style }: { text?: string; style?: CSSProperties }) {
  const { t } = useTranslation();
  return (
    <span style={{ color: '#bbb', fontSize: 14, fontWeight: 300, lineHeight: '1.25rem', ...style }}>
      {text ?? t('not-filled-out')}
    </span>
  );
}
