import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';

const Button = styled(ButtonBase)({
  gap: 4,
  minWidth: 44,
  height: 44,
  padding: '0 8px',
  borderRadius: 6,
  color: 'var(--text-secondary)',
  fontSize: '0.875rem',
  fontWeight: 600,
  '& svg': { fontSize: 22 },
  '&[aria-pressed="true"]': { background: 'var(--blue-selection)', color: 'var(--text-link-dark)' },
});

/** A button of the tool bar. The focus stays in the text, so that a phone's keyboard does not close and open again. */
export const ToolButton = (props: ButtonBaseProps) => (
  <Button {...props} onMouseDown={(event) => event.preventDefault()} />
);
