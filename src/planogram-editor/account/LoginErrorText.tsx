import Typography from '@mui/material/Typography';

export const LoginErrorText = ({ children }: { children: string }) => (
  <Typography
    role="alert"
    variant="body2"
    sx={{ marginBlock: '0.75rem', color: 'var(--action)', overflowWrap: 'anywhere' }}
  >
    {children}
  </Typography>
);
