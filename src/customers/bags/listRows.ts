import { styled } from '@mui/material/styles';
import { underMouse } from '../../controls/lists/underMouse';

export const ListBox = styled('ul')({
  containerType: 'inline-size',
  margin: 0,
  padding: '0.25rem 0',
  borderRadius: '0.5rem',
  background: '#fff',
  listStyle: 'none',
});

/** A row with a list's name, two facts and a menu button. */
export const GridRow = styled('li')({
  position: 'relative',
  display: 'grid',
  gridTemplateColumns: 'auto minmax(0, 1fr) 2.75rem',
  alignItems: 'center',
  columnGap: '1rem',
  minHeight: '3.5rem',
  padding: '0.25rem 1rem',
  color: 'var(--text-secondary)',
  fontSize: 14,
  ...underMouse({ background: 'color-mix(in srgb, var(--primary) 3%, transparent)' }),
  '&:not(:last-child)::after': {
    content: '""',
    position: 'absolute',
    inset: 'auto 1rem 0',
    borderBottom: '1px solid var(--divider)',
  },
  // Puts date and number below the name when the list is narrow.
  '& > div': { gridColumn: '1 / 3' },
  '& > button': { gridArea: '1 / 3 / 3 / 4' },
  '& > span': { whiteSpace: 'nowrap' },
  '@container (min-width: 42rem)': {
    gridTemplateColumns: 'minmax(0, 1fr) 11rem 7rem 2.5rem',
    '& > div, & > button': { gridArea: 'auto' },
  },
});
