import { styled } from '@mui/material/styles';
import type { ComponentProps, CSSProperties, MouseEventHandler, PropsWithChildren } from 'react';
import { pressable } from '../lists/pressable';
import { tintUnderMouse } from '../lists/underMouse';

interface FrameProps {
  /** Colour of the stripe along the left edge. */
  $statusColor?: string;
  $bgColor?: string;
  $divider?: boolean;
  $paddingRight?: string;
  /** Leaves the same space at both sides, instead of only that of the stripe. */
  $paddingSides?: boolean;
}

const Frame = styled('div')<FrameProps>(({ $bgColor = 'transparent', $divider, $paddingRight = 0, $paddingSides }) => ({
  position: 'relative',
  display: 'flex',
  alignItems: 'flex-start',
  boxSizing: 'border-box',
  width: '100%',
  minWidth: 0,
  overflow: 'hidden',
  padding: '0.5rem',
  paddingLeft: $paddingSides ? '1rem' : undefined,
  paddingRight: $paddingSides ? '1rem' : $paddingRight,
  borderRadius: 3,
  borderBottom: $divider ? '1px solid var(--btn-border-color)' : undefined,
  background: $bgColor,
  cursor: 'pointer',
  ...tintUnderMouse,
  '&::before': {
    content: '""',
    position: 'absolute',
    top: '10%',
    left: 3,
    width: '0.25rem',
    height: '80%',
    borderRadius: 5,
    background: 'var(--stripe)',
  },
  '& > *': { flex: '1 1 0', minWidth: 0, marginLeft: '0.5rem' },
}));

/** The frame of a list card, with a stripe in the colour of its status. */
export function CardFrame({ onClick, $statusColor = 'transparent', style, ...props }: ComponentProps<typeof Frame>) {
  // Set on the element, because in the style sheet a colour from the configuration could end the rule and begin others.
  return <Frame {...props} style={{ '--stripe': $statusColor, ...style }} {...pressable(onClick)} />;
}

interface PaperCardProps {
  className?: string;
  style?: CSSProperties;
  onClick?: MouseEventHandler<HTMLElement>;
}

const Paper = styled('div')({
  marginBottom: 10,
  borderRadius: 4,
  background: 'var(--box-bg-color)',
  boxShadow: '0 0 13px #523f690d',
});

/** A flat white card. */
export function PaperCard({ onClick, ...props }: PropsWithChildren<PaperCardProps>) {
  return <Paper {...props} {...pressable(onClick)} />;
}
