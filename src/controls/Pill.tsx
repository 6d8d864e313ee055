import Typography from '@mui/material/Typography';
import type { CSSProperties, PropsWithChildren } from 'react';
import { textColorOn } from './textColorOn';

interface PillProps {
  text?: string;
  color?: string;
  textColor?: string;
  textBold?: boolean;
  $maxWidth?: string;
  borderRadius?: string;
  style?: CSSProperties;
}

/** A small rounded label, whose text can be read on any fill. */
export function Pill({
  text,
  color = '#000AFF',
  textColor = textColorOn(color),
  textBold,
  $maxWidth = '100%',
  borderRadius = '15px',
  style,
  children,
}: PropsWithChildren<PillProps>) {
  return (
    <Typography
      variant="body2"
      component="span"
      noWrap
      sx={{ display: 'inline-block', boxSizing: 'border-box', margin: '2px 2px 2px 0', padding: '2px 8px' }}
      style={{
        maxWidth: $maxWidth,
        borderRadius,
        background: color,
        color: textColor,
        fontWeight: textBold ? 600 : 400,
        ...style,
      }}
    >
      {text}
      {children}
    </Typography>
  );
}
