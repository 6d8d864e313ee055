import { styled } from '@mui/material/styles';

/** Twelfths of the row that a tile takes, from each breakpoint on. */
export type TileWidths = Partial<Record<'xs' | 'sm' | 'md' | 'lg', number>>;

export const MediaGridContainer = styled('ul')<{ $widths: TileWidths }>(({ theme, $widths }) => ({
  display: 'grid',
  gap: 12,
  margin: 0,
  padding: 6,
  listStyle: 'none',
  ...Object.fromEntries(
    Object.entries($widths).map(([breakpoint, twelfths]) => [
      theme.breakpoints.up(breakpoint as keyof TileWidths),
      { gridTemplateColumns: `repeat(${Math.floor(12 / twelfths)}, minmax(0, 1fr))` },
    ]),
  ),
}));

/** The frame of the picture in a tile that can be ticked, or is still loading. */
export const MediaTileFrame = styled('div')(({ theme }) => ({
  width: '100%',
  height: 150,
  [theme.breakpoints.up('sm')]: { height: 200 },
}));

/** A round badge at the top right of a tile, made for its place in the selection. */
export const MediaSelectionBadge = styled('span')({
  position: 'absolute',
  top: 5,
  right: 5,
  zIndex: 1,
  display: 'grid',
  placeItems: 'center',
  width: 20,
  height: 20,
  borderRadius: '50%',
  background: 'var(--primary)',
  color: '#fff',
  fontSize: '0.75rem',
});
