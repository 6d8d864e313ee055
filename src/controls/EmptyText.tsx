import Typography from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';

/** Stands in place of a value that nobody has filled in. */
export function EmptyText({ text, style }: { text?: string; style?: CSSProperties }) {
  const { t } = useTranslation();
  return (
    <Typography component="span" style={{ color: '#bbb', fontSize: 14, fontWeight: 300, ...style }}>
      {text ?? t('not-filled-out')}
    </Typography>
  );
}
