import { styled } from '@mui/material/styles';

/** The buttons of a form that fills the screen: always in reach of the thumb. */
export const EditActionBar = styled('div')({
  position: 'fixed',
  inset: 'auto 0 0',
  zIndex: 12,
  display: 'flex',
  justifyContent: 'space-between',
  gap: '0.5rem',
  padding: '0.25rem 1rem',
  borderTop: '1px solid var(--divider)',
  background: '#fff',
});

/** Keeps the end of the form above the bar. */
export const BarRoom = styled('div')({ height: 70 });
