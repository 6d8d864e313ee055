import { styled } from '@mui/material/styles';

/** The chips above a list, which stay in sight while it scrolls. The `Screen` around them needs `hasStickyBar`. */
export const StickyFilterBar = styled('div')({
  position: 'sticky',
  top: 'var(--sticky-top, 0)',
  zIndex: 2,
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.5rem',
  padding: '0.5rem 0',
  background: 'var(--background-color)',
});
