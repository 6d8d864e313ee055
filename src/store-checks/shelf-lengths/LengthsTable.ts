import { styled } from '@mui/material/styles';

/** A table with names at the left and figures at the right, under a head that stays in view. */
export const LengthsTable = styled('table')({
  width: '100%',
  borderSpacing: 0,
  color: 'var(--text-primary)',
  fontSize: '0.875rem',
  '& th, & td': { padding: '0 1rem', borderBottom: '1px solid var(--divider)', textAlign: 'right' },
  '& tr > :first-of-type:where(th)': { textAlign: 'left' },
  '& tbody th': { fontWeight: 500 },
  '& thead > tr > *': { position: 'sticky', top: 0, zIndex: 1, height: 44, background: '#fff', fontWeight: 700 },
  '& label': { marginLeft: 'auto' },
});
