import SettingsOutlined from '@mui/icons-material/SettingsOutlined';
import IconButton from '@mui/material/IconButton';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';

export function SettingsLink({ style }: { style?: React.CSSProperties }) {
  const { t } = useTranslation();
  return (
    <IconButton
      component={Link}
      to="/settings"
      aria-label={t('session:settings')}
      style={style}
      sx={{ width: 44, height: 44, color: 'var(--primary)' }}
    >
      <SettingsOutlined />
    </IconButton>
  );
}
