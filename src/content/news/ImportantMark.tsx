import ErrorIcon from '@mui/icons-material/Error';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';

export function ImportantMark() {
  const { t } = useTranslation();
  return (
    <Typography
      sx={{ display: 'flex', alignItems: 'center', gap: 0.5, mb: 1, color: 'var(--action)', fontWeight: 700 }}
    >
      <ErrorIcon sx={{ fontSize: 20 }} />
      {t('important')}
    </Typography>
  );
}
