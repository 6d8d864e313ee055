import Typography from '@mui/material/Typography';
import { type ReactNode, useContext } from 'react';
import { SheetTitleId } from '../../controls/sheets/SheetTitleBars';

export function PopoverTitle({ children }: { children: ReactNode }) {
  return (
    <Typography
      id={useContext(SheetTitleId)}
      variant="subtitle1"
      component="h2"
      sx={{ mb: '1rem', textAlign: 'center', fontWeight: 600, color: 'var(--primary)' }}
    >
      {children}
    </Typography>
  );
}
