import { styled } from '@mui/material/styles';

/** The right area of the bar. */
export const BarEnd = styled('div')({
  display: 'flex',
  flexGrow: 1,
  alignItems: 'center',
  justifyContent: 'flex-end',
  gap: '0.25rem',
});
