import Box from '@mui/material/Box';
import CircularProgress from '@mui/material/CircularProgress';
import { useTranslation } from 'react-i18next';

/** The turning circle in the middle of the page, above everything. */
export function LoadingSpinner() {
  const { t } = useTranslation();
  return (
    <Box
      sx={{
        position: 'absolute',
        top: 0,
        left: 0,
        zIndex: 100000,
        display: 'flex',
        alignItems: 'center',
        justifyContent: 'center',
        width: '100vw',
        height: '100dvh',
      }}
    >
      <CircularProgress aria-label={t('loading')} sx={{ color: '#ccc' }} />
    </Box>
  );
}
