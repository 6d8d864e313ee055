import Box from '@mui/material/Box';
import { Logo } from '../controls/Logo';
import { LoadingSpinner } from '../controls/progress/LoadingSpinner';

/** Shows until the app knows whether it can sign the user in by itself. */
export function SplashScreen() {
  return (
    <>
      <Box sx={{ position: 'fixed', inset: 0, zIndex: 100, backgroundColor: '#fff' }}>
        <LoadingSpinner />
      </Box>
      <Box sx={{ position: 'fixed', top: '2rem', width: '100%', zIndex: 10000, display: 'flex' }}>
        <Box sx={{ width: '9rem', mx: 'auto', textAlign: 'center' }}>
          <Logo version="black" height="5rem" />
        </Box>
      </Box>
    </>
  );
}
