import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { CSSProperties, ReactNode } from 'react';
import { oneLine } from '../../controls/oneLine';

export interface TitleAreaProps {
  title?: ReactNode;
  subtitle?: string;
  titleAlign?: CSSProperties['textAlign'];
  subtitleAlign?: CSSProperties['textAlign'];
  titleColor?: string;
  /** Shown before the title. */
  logo?: ReactNode;
  centerRegionFitContent?: boolean;
  centerRegionMargin?: string;
}

/** The screen's title and subtitle, in the middle of the bar. */
export function TitleArea({ width = '70vw', ...props }: TitleAreaProps & { width?: string }) {
  const { logo, title, subtitle, centerRegionFitContent, centerRegionMargin = '0 auto' } = props;
  const columnWidth = width === 'auto' ? 'auto' : `calc(${width} - 2rem${logo ? ' - 40px' : ''})`;

  return (
    <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'center', width, minWidth: 0 }}>
      {logo}
      <Box
        sx={{
          margin: centerRegionMargin,
          width: centerRegionFitContent ? 'fit-content' : columnWidth,
          maxWidth: columnWidth === 'auto' ? undefined : columnWidth,
          minWidth: 0,
        }}
      >
        {title && (
          <Typography
            component="h1"
            data-testid="customer-title"
            sx={{
              ...oneLine,
              fontWeight: 'bold',
              textAlign: props.titleAlign ?? 'center',
              color: props.titleColor ?? 'var(--text-primary)',
            }}
          >
            {title}
          </Typography>
        )}
        {subtitle && (
          <Typography
            variant="body2"
            data-testid="customer-subtitle"
            sx={{ ...oneLine, textAlign: props.subtitleAlign ?? 'center', color: 'var(--text-secondary)' }}
          >
            {subtitle}
          </Typography>
        )}
      </Box>
    </Box>
  );
}
