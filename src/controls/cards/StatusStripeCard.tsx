import { styled } from '@mui/material/styles';
import type { ComponentProps } from 'react';
import { pressable } from '../lists/pressable';

interface StripeProps {
  $statusColor?: string;
  $bgColor?: string;
  $divider?: boolean;
  $padding?: string;
  $margin?: string;
}

const Card = styled('div')<StripeProps>(({ $bgColor, $divider, $padding = '0 0.25rem', $margin }) => ({
  position: 'relative',
  display: 'grid',
  gridTemplateColumns: '1rem minmax(0, 1fr)',
  alignItems: 'center',
  boxSizing: 'border-box',
  width: '100%',
  margin: $margin,
  padding: $padding,
  borderRadius: 3,
  borderBottom: $divider ? '1px solid var(--btn-border-color)' : undefined,
  background: $bgColor,
  cursor: 'pointer',
  '& > *': { gridColumn: 2 },
  '&::before': {
    content: '""',
    // The stripe stands beside all rows of the content, however many there are.
    gridRow: '1 / span 20',
    width: '0.25rem',
    height: '95%',
    margin: '0 0.25rem',
    borderRadius: '1rem',
    background: 'var(--stripe)',
  },
}));

/** A list card with a rounded stripe in its status colour along the whole left edge. */
export function StatusStripeCard({
  onClick,
  $statusColor = 'var(--info)',
  style,
  ...props
}: ComponentProps<typeof Card>) {
  // Set on the element, because in the style sheet a colour from the configuration could end the rule and begin others.
  return <Card {...props} style={{ '--stripe': $statusColor, ...style }} {...pressable(onClick)} />;
}
