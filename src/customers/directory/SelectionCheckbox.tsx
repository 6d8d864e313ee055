import Checkbox, { checkboxClasses } from '@mui/material/Checkbox';
import { styled } from '@mui/material/styles';

/** The checkbox of lists from which several entries are chosen. */
export const SelectionCheckbox = styled(Checkbox)({
  flexShrink: 0,
  width: 44,
  height: 44,
  color: 'var(--text-disabled)',
  '&:hover': { background: 'none' },
  [`&.${checkboxClasses.checked}, &.${checkboxClasses.indeterminate}`]: { color: 'var(--text-primary)' },
});
