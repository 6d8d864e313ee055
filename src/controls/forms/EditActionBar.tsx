import { styled } from '@mui/material/styles';
import type { PropsWithChildren } from 'react';

/** The bar for the buttons of a form that fills the screen. Fixed at the bottom, in reach of the thumb. */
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

/** An `EditActionBar`, and the room that keeps the end of the form above it. */
export const FormEndBar = ({ children }: PropsWithChildren) => (
  <>
    <div style={{ height: 70 }} />
    <EditActionBar>{children}</EditActionBar>
  </>
);
