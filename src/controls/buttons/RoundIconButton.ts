import { styled } from '@mui/material/styles';
import { underMouse } from '../lists/underMouse';

/** A round button for an icon. Uses the browser's own button, because a list may have many. */
export const RoundIconButton = styled('button')({
  position: 'relative',
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  width: 44,
  height: 44,
  padding: 0,
  border: 0,
  borderRadius: '50%',
  background: 'none',
  color: 'var(--text-tertiary)',
  cursor: 'pointer',
  ...underMouse({ background: 'rgba(0, 0, 0, 0.04)' }),
  '&:disabled': { background: 'none', color: 'var(--text-disabled)', cursor: 'default' },
});
