import Box from '@mui/material/Box';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { Logo } from '../../controls/Logo';

/** The app's name at the left of the bar; it leads home. */
export function HomeLogo({ beforeNavigate }: { beforeNavigate?: () => Promise<unknown> }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const goHome = async () => {
    await beforeNavigate?.();
    await navigate('/');
  };
  return (
    <Box
      component="button"
      type="button"
      aria-label={`Corvia : ${t('home')}`}
      onClick={() => void goHome()}
      sx={{ p: '0.5rem 0', pl: { sm: '1rem' }, minWidth: 160, border: 0, background: 'none', cursor: 'pointer' }}
    >
      <Logo version="corvia" height={40} noClick />
    </Box>
  );
}
