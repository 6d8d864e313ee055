import CloudOff from '@mui/icons-material/CloudOff';
import Storefront from '@mui/icons-material/Storefront';
import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';

const Notice = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '1rem',
  padding: '2rem 1rem',
  textAlign: 'center',
});

export const EmptyListNotice = ({ label }: { label: string }) => (
  <Notice>
    <Typography variant="subtitle1" component="p" sx={{ color: '#646c7d' }}>
      {label}
    </Typography>
    <Box sx={{ padding: '1rem', borderRadius: '7px', backgroundColor: 'var(--text-disabled)' }}>
      <Storefront sx={{ display: 'block', fontSize: '5rem', color: 'white' }} />
    </Box>
  </Notice>
);

/** Stands in for something that could not be loaded. Leave out `retry` where another try would change nothing. */
export function LoadFailureNotice({ text, retry }: { text?: string; retry?: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice role="alert">
      <CloudOff sx={{ fontSize: '2.5rem', color: 'var(--text-tertiary)' }} />
      <Typography>{text ?? t('general:load-failed')}</Typography>
      {retry && (
        <BriselButton variant="outlined" onClick={retry}>
          {t('general:retry')}
        </BriselButton>
      )}
    </Notice>
  );
}
