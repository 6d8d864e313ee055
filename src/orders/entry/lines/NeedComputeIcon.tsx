import SyncIcon from '@mui/icons-material/Sync';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';

/** Stands beside an amount that waits for the server's pricing. */
export const NeedComputeIcon = memo(function NeedComputeIcon() {
  const { t } = useTranslation();
  return (
    <SyncIcon
      titleAccess={t('provisional')}
      style={{ fontSize: '1.125rem', verticalAlign: 'middle', color: 'var(--icon-need-compute)' }}
    />
  );
});
