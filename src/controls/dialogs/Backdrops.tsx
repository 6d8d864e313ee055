import Backdrop, { type BackdropProps } from '@mui/material/Backdrop';
import { styled } from '@mui/material/styles';

const Cover = styled('div')({
  position: 'fixed',
  inset: 0,
  transition: 'opacity 0.5s ease-in-out',
  touchAction: 'none',
});

interface OverlayBackdropProps {
  $show?: boolean;
  clicked?: () => void;
  zIndex?: number;
  transparent?: boolean;
  color?: string;
}

/** Covers the whole screen and swallows every tap. */
export function OverlayBackdrop({ $show, clicked, zIndex = 1000, transparent, color }: OverlayBackdropProps) {
  if (!$show) return null;
  const background = transparent ? 'transparent' : (color ?? 'var(--backdrop-bg-color)');
  return <Cover onClick={clicked} style={{ zIndex, background }} />;
}

/** Dims the page behind an open speed dial, whose own buttons stay above it. */
export function SpeedDialBackdrop({
  open,
  onClick,
  zIndex,
}: Pick<BackdropProps, 'open' | 'onClick'> & { zIndex: number }) {
  return <Backdrop open={open} onClick={onClick} sx={{ zIndex }} />;
}
