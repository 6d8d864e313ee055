import TuneIcon from '@mui/icons-material/Tune';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';

interface FilterToggleProps {
  label: string;
  isOpen: boolean;
  /** How many filters hold a value; 0 shows no badge. */
  filled: number;
}

/** The button for the filters of a list. The area around it takes its click, and opens them. */
export function FilterToggle({ label, isOpen, filled }: FilterToggleProps) {
  const isActive = filled > 0;
  return (
    <ButtonBase
      aria-label={isActive ? `${label} ${filled}` : label}
      aria-expanded={isOpen}
      sx={{
        display: 'flex',
        gap: '0.4rem',
        width: isActive ? '4rem' : '2rem',
        height: '2rem',
        borderRadius: '8px',
        backgroundColor: isActive ? 'var(--blue-selection)' : '#fff',
        // The finger's target is larger than the drawn box.
        '&::after': { content: '""', position: 'absolute', inset: '-6px' },
      }}
    >
      <TuneIcon sx={{ color: 'var(--primary)' }} />
      {isActive && (
        <Box
          component="span"
          data-test-id="total-filter"
          sx={{
            width: 20,
            height: 20,
            borderRadius: '50%',
            fontSize: 12,
            lineHeight: '20px',
            color: '#fff',
            backgroundColor: 'var(--action)',
          }}
        >
          {filled}
        </Box>
      )}
    </ButtonBase>
  );
}
