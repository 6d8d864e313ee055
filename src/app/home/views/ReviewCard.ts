import { styled } from '@mui/material/styles';

/** A card in the first row of the sector review, with its `h2`. */
export const ReviewCard = styled('section')({
  display: 'flex',
  flex: '1 1 19rem',
  flexDirection: 'column',
  gap: '0.75rem',
  boxSizing: 'border-box',
  minWidth: 0,
  padding: '1rem',
  borderRadius: 5,
  background: '#fff',
  '& h2': { display: 'flex', alignItems: 'center', minHeight: '1.75rem', margin: 0, fontSize: '1rem' },
  '& ul': { margin: 0, padding: 0, listStyle: 'none' },
});
