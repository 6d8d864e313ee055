import { styled } from '@mui/material/styles';

/** The row of buttons that end a form: "cancel" at the left, and at the right the one that the form is for. */
export const ButtonRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  gap: '0.5rem',
  // Keeps the last button at the right, even when long words push it onto a line of its own.
  '& > button:first-of-type + button:last-child': { marginLeft: 'auto' },
});

/** A `ButtonRow` for dialogs: stays in reach under a long text, and above a phone's keyboard. */
export const StickyButtonRow = styled(ButtonRow)({
  position: 'sticky',
  bottom: 0,
  zIndex: 1,
  padding: '0.5rem 1rem',
  borderTop: '1px solid var(--divider)',
  background: '#fff',
});
