import CloudDoneIcon from '@mui/icons-material/CloudDone';
import CloudOffIcon from '@mui/icons-material/CloudOff';
import SyncIcon from '@mui/icons-material/Sync';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { BarIconButton } from '../../controls/buttons/TouchIconButton';
import { type AutoSyncState, useAutoSyncState } from './autoSync';

const autoSyncIcons = { manual: SyncIcon, connected: CloudDoneIcon, disconnected: CloudOffIcon };

const autoSyncStateIcon = (state: AutoSyncState) => autoSyncIcons[state];

/** Shows whether the tablet keeps itself up to date, and leads to a synchronisation by hand. */
export function SyncStatusButton() {
  const { t } = useTranslation();
  const state = useAutoSyncState();
  const Icon = autoSyncStateIcon(state);
  return (
    <BarIconButton
      component={Link}
      to="/synchronisation/synchro"
      aria-label={t('synchronize')}
      data-testid={`auto-sync-${state}`}
    >
      <Icon sx={{ fontSize: '1.75rem' }} />
    </BarIconButton>
  );
}
