import Box from '@mui/material/Box';
import Container from '@mui/material/Container';
import type { CSSProperties, ReactNode } from 'react';
import { useIsLargeUp } from '../../controls/breakpoints';

export interface ScreenContentProps {
  /** Grey page background instead of white. */
  greyBg?: boolean;
  /** White centre column on large screens. */
  whiteCenter?: boolean;
  fullWidth?: boolean;
  /** Set when an element of the content stays under the top bar while the page scrolls, at `--sticky-top`. */
  hasStickyBar?: boolean;
  disablePaddingLeftRight?: boolean;
  minHeight?: string | number;
  maxHeight?: string | number;
  customPaddingLeft?: string | number;
  customPaddingRight?: string | number;
  style?: CSSProperties;
  children?: ReactNode;
}

/** The page under the top bar: a centred column that scrolls. */
export function ScreenContent(props: ScreenContentProps) {
  const { minHeight, maxHeight, disablePaddingLeftRight } = props;
  const isLarge = useIsLargeUp();
  const heights = { minHeight: minHeight ?? 'auto', maxHeight: maxHeight ?? 'none' };
  const sidePaddings = disablePaddingLeftRight
    ? { paddingLeft: 0, paddingRight: 0 }
    : {
        ...(props.customPaddingLeft !== undefined && { paddingLeft: props.customPaddingLeft }),
        ...(props.customPaddingRight !== undefined && { paddingRight: props.customPaddingRight }),
      };

  return (
    <Box
      sx={{
        display: 'flex',
        flexDirection: 'column',
        // The box is as high as its content, so that the main area scrolls, whose position screens keep.
        flex: '1 0 auto',
        ...(props.hasStickyBar ? { '--sticky-top': 'var(--header-height)' } : { overflowY: 'auto' }),
        backgroundColor: props.greyBg ? 'var(--background-color)' : '#fff',
        ...heights,
      }}
    >
      <Container
        maxWidth={props.fullWidth ? false : 'lg'}
        style={{
          maxWidth: props.fullWidth ? '100vw' : undefined,
          backgroundColor: props.whiteCenter && isLarge ? '#fff' : 'inherit',
          ...sidePaddings,
          ...props.style,
        }}
      >
        <Box sx={{ mx: 'auto', ...heights }}>{props.children}</Box>
      </Container>
    </Box>
  );
}
