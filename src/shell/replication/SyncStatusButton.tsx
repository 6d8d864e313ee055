/*
 * Draws a link to the synchronisation whose icon joins two sources: the state that
 * `useAutoSyncState` keeps reading from the host, and the failure of the last run from the store.
 */
import CloudDoneIcon from '@mui/icons-material/CloudDone';
import CloudOffIcon from '@mui/icons-material/CloudOff';
import SyncIcon from '@mui/icons-material/Sync';
import SyncProblemIcon from '@mui/icons-material/SyncProblem';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { BarIconButton } from '../../controls/buttons/TouchIconButton';
import { useAppSelector } from '../../core/store/appStore';
import { type AutoSyncState, useAutoSyncState } from './autoSync';
import { selectHasSyncFailed } from './run/syncSelectors';

/**
 * Needs an icon for each `AutoSyncState`, as the lookup below has no fallback.
 */
const autoSyncIcons = { manual: SyncIcon, connected: CloudDoneIcon, disconnected: CloudOffIcon };

const autoSyncStateIcon = (state: AutoSyncState) => autoSyncIcons[state];

/** Shows whether the tablet synchronises by itself, or that the last run failed. Leads to a synchronisation by hand. */
export function SyncStatusButton() {
  const { t } = useTranslation();
  const state = useAutoSyncState();
  const hasFailed = useAppSelector(selectHasSyncFailed());
  // A failure hides the automatic state: "connected" after a failed run shows the problem icon,
  // and only the test id still says "auto-sync-connected". The capital letter makes JSX treat the
  // variable as a component.
  const Icon = hasFailed ? SyncProblemIcon : autoSyncStateIcon(state);
  return (
    <BarIconButton
      component={Link}
      to="/synchronisation/synchro"
      aria-label={hasFailed ? `${t('synchronize')} : ${t('db-synchro-error')}` : t('synchronize')}
      data-testid={`auto-sync-${state}`}
    >
      <Icon sx={{ fontSize: '1.75rem' }} />
    </BarIconButton>
  );
}
