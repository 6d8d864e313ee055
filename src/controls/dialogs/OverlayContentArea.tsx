import { styled } from '@mui/material/styles';

interface OverlayContentAreaProps {
  $topHeaderHeight?: string;
  $customPadding?: string;
  $greyBg?: boolean;
  $overflow?: string;
}

/** The content of a full-screen layer, below its top bar. Its `ref` is the element that scrolls. */
export const OverlayContentArea = styled('div')<OverlayContentAreaProps>(
  ({ $topHeaderHeight = '70px', $customPadding = 0, $greyBg, $overflow = 'auto' }) => ({
    position: 'fixed',
    inset: `${$topHeaderHeight} 0 0`,
    zIndex: 11,
    display: 'flex',
    flexDirection: 'column',
    boxSizing: 'border-box',
    padding: $customPadding,
    background: $greyBg ? 'var(--background-color)' : '#fff',
    overflow: $overflow,
  }),
);
