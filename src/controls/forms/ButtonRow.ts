import { styled } from '@mui/material/styles';

/** The buttons that end a form: the way out at the left, what it is for at the right. */
export const ButtonRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  gap: '0.5rem',
});
