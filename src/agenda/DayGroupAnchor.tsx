import { styled } from '@mui/material/styles';

/** One day in the list of events: scrolled to, it stops below the top bar, and so does the last one. */
export const DayGroupAnchor = styled('div')<{ $isTablet: boolean; $isLast?: boolean }>(({ $isTablet, $isLast }) => ({
  scrollMarginTop: $isTablet ? 90 : 125,
  minHeight: $isLast ? `calc(100vh - ${$isTablet ? 150 : 227}px)` : undefined,
}));
