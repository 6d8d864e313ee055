import { styled } from '@mui/material/styles';

/** The right area of the bar, as wide as the left one where both have room, so that the title stands in the middle. */
export const BarEnd = styled('div')({
  display: 'flex',
  flex: '1 1 0',
  alignItems: 'center',
  justifyContent: 'flex-end',
  gap: '0.25rem',
});
