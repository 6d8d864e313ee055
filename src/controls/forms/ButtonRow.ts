import { styled } from '@mui/material/styles';

/** The buttons that end a form: the way out at the left, what it is for at the right. */
export const ButtonRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  gap: '0.5rem',
  // Also where long words send the second to a line of its own.
  '& > button:first-of-type + button:last-child': { marginLeft: 'auto' },
});

/** In a dialog: they stay in reach under a long text, and above a phone's keyboard. */
export const StickyButtonRow = styled(ButtonRow)({
  position: 'sticky',
  bottom: 0,
  zIndex: 1,
  padding: '0.5rem 1rem',
  borderTop: '1px solid var(--divider)',
  background: '#fff',
});
