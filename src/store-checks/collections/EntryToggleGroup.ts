import { styled } from '@mui/material/styles';
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup';

/** A few choices side by side, all equally wide. */
export const EntryToggleGroup = styled(ToggleButtonGroup)({
  display: 'flex',
  background: '#fff',
  '& .MuiToggleButton-root': {
    flex: '1 1 0',
    gap: '0.25rem 0.5rem',
    minWidth: 0,
    minHeight: 48,
    padding: '0.5rem 0.25rem',
    fontWeight: 400,
    '&:not(.Mui-disabled)': { color: 'var(--text-primary)' },
    '&.Mui-selected, &.Mui-selected:hover': { background: 'var(--blue-selection)', fontWeight: 600 },
  },
});
