import Box from '@mui/material/Box';

interface SidePanelBoxProps {
  id: string;
  open: boolean;
  children: React.ReactNode;
}

/** Holds a panel over the left side of the drawing. Closed, it is only invisible, because the drawing measures it. */
export const SidePanelBox = ({ id, open, children }: SidePanelBoxProps) => (
  <Box
    id={id}
    sx={{
      position: 'absolute',
      top: 0,
      left: 0,
      zIndex: 'drawer',
      boxSizing: 'border-box',
      width: '25rem',
      maxWidth: '100%',
      // A phone is as narrow as the panel, which therefore leaves the gondolas' bases free below it.
      height: { xs: '55%', sm: '100%' },
      padding: { xs: '0.5rem', sm: '1rem' },
      visibility: open ? 'visible' : 'hidden',
    }}
  >
    {children}
  </Box>
);
