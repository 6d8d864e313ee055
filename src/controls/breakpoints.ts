import type { Breakpoint, Theme } from '@mui/material/styles';
import useMediaQuery from '@mui/material/useMediaQuery';

const useIsAtLeast = (breakpoint: Breakpoint) =>
  useMediaQuery((theme: Theme) => theme.breakpoints.up(breakpoint), { noSsr: true });

/** True from 600 pixels of width on: the one switch between the layouts of phone and tablet. */
export const useIsTablet = () => useIsAtLeast('sm');
export const useIsLargeUp = () => useIsAtLeast('lg');
export const useIsExtraLarge = () => useIsAtLeast('xl');

/** Media query for phones of 360 pixels, which are narrower than the usual ones. */
export const narrowPhone = '@media (max-width: 389px)';

/** Media query for a phone held sideways: what surrounds a list must leave room for the list. */
export const lowScreen = '@media (min-width: 600px) and (max-height: 480px)';
