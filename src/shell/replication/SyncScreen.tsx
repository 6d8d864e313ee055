import { type ComponentProps, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate, useParams } from 'react-router';
import { notify } from '../../core/page/notify';
import {
  selectSyncError,
  selectSyncProgress,
  selectSyncState,
  selectSyncStatusMessage,
} from '../../core/replication/syncSelectors';
import { appStore, useAppDispatch, useAppSelector } from '../../core/store/appStore';
import { showBottomMenu } from '../../core/store/uiSlice';
import { AuthPage } from '../login/AuthPage';
import { SyncActionButtons, SyncStatusBlock, SyncTitle } from './SyncParts';
import { useSync } from './SyncProvider';

/** Starts the run that its address names, and follows it to its end. */
export function SyncScreen() {
  useAutostart();
  const navigate = useNavigate();
  const { abort, retry } = useSync();
  const state = useAppSelector(selectSyncState());
  const statusMessage = useAppSelector(selectSyncStatusMessage());
  const progress = useAppSelector(selectSyncProgress());
  const error = useAppSelector(selectSyncError());

  return (
    <SyncScreenView
      {...state}
      statusMessage={statusMessage}
      progress={progress}
      error={error}
      onOk={() => navigate(-1)}
      // Without an installed and active database there is nothing to go back to.
      onCancel={() => (state.mode === 'synchro' ? navigate(-1) : navigate('/logout'))}
      onRetry={retry}
      onAbort={abort}
    />
  );
}

function useAutostart() {
  const { autostart } = useParams();
  const { t } = useTranslation();
  const { otsyncAvailable, install, synchronize } = useSync();
  const credentials = useAppSelector((state) => state.auth.tmpCredentials);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of language starts no run
  useEffect(() => {
    if (!otsyncAvailable) {
      notify('error', t('rep-is-not-available'));
      return;
    }
    // Whoever comes back to a run that is still going only looks at it.
    if (selectSyncState()(appStore.getState()).status === 'running') return;
    if (autostart === 'activate') synchronize(true);
    if (autostart === 'synchro') synchronize();
    if (autostart !== 'install') return;
    if (credentials) install(credentials.username, credentials.password);
    else console.warn('autostart install without user and password');
  }, [autostart, credentials]);
}

type SyncScreenViewProps = ComponentProps<typeof SyncStatusBlock> & ComponentProps<typeof SyncActionButtons>;

export function SyncScreenView(props: SyncScreenViewProps) {
  useHiddenMenu();
  return (
    <AuthPage>
      <SyncTitle {...props} />
      <SyncStatusBlock {...props} />
      <SyncActionButtons {...props} />
    </AuthPage>
  );
}

/** The menu comes back as it was. */
function useHiddenMenu() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const { showMenu } = appStore.getState().ui.settings;
    dispatch(showBottomMenu(false));
    return () => {
      dispatch(showBottomMenu(showMenu));
    };
  }, [dispatch]);
}
