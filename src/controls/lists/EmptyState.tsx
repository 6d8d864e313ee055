/*
 * Fills the place of an empty list with a sentence above a white glyph on a square. Both come from
 * `lookOf`, so a caller names a shared kind or passes a look of its own. `label` takes precedence
 * over the kind's translated sentence, and `isSmall` tightens the square and the spacing together.
 */
import Box from '@mui/material/Box';
import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { lookOf, type RecordKind } from '../pictures/recordKinds';

interface EmptyStateProps {
  icone: RecordKind;
  /** The text to show; the kind's own when missing. */
  label?: string;
  isSmall?: boolean;
  typography?: TypographyProps['variant'];
  /** Replaces the text's own style. */
  style?: CSSProperties;
}

/** Stands in for a list without records. */
export function EmptyState({ icone, label, isSmall, typography = 'subtitle1', style }: EmptyStateProps) {
  const { t } = useTranslation();
  const { Glyph, noneText } = lookOf(icone);
  // The square's padding counts inside this side: 5rem leaves 4rem for the glyph, while 7rem
  // leaves 6rem, of which the glyph takes at most 5rem.
  const side = isSmall ? '5rem' : '7rem';
  // A given `style` is not merged: centring, colour and padding are lost unless the caller repeats
  // them.
  const textStyle = style ?? { textAlign: 'center', color: '#646c7d', padding: isSmall ? '0.5rem 0' : '1rem 0' };
  return (
    <Box
      sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', boxSizing: 'border-box', width: '100%' }}
      style={{ background: '#fff', padding: isSmall ? '0 0 1rem' : '0.5rem 0 1.5rem' }}
    >
      <Typography variant={typography} component="p" style={textStyle}>
        {label ?? t(noneText)}
      </Typography>
      <Box
        sx={{ display: 'grid', placeItems: 'center', boxSizing: 'border-box', padding: '0.5rem', borderRadius: '7px' }}
        style={{ width: side, height: side, background: 'var(--text-disabled)', color: '#fff' }}
      >
        <Glyph style={{ width: '100%', height: '100%', maxWidth: '5rem' }} />
      </Box>
    </Box>
  );
}
