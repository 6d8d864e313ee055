import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate, useParams } from 'react-router';
import { notify } from '../../core/page/notify';
import { useOnChange } from '../../core/page/useOnChange';
import { useAppSelector } from '../../core/store/appStore';
import { AuthPage } from '../login/AuthPage';
import { useGoBack } from '../screen/useGoBack';
import { selectSyncError, selectSyncProgress, selectSyncState, selectSyncStatusMessage } from './run/syncSelectors';
import { SyncActionButtons, SyncStatusBlock, SyncTitle } from './SyncParts';
import { useSync } from './SyncProvider';

/** The screen that starts the run named in its address, and shows it to its end. */
export function SyncScreen() {
  useAutostart();
  const navigate = useNavigate();
  const goBack = useGoBack();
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
      onOk={goBack}
      // Without an installed and active database there is nothing to go back to.
      onCancel={() => (state.mode === 'synchro' ? goBack() : navigate('/logout'))}
      onRetry={retry}
      onAbort={abort}
    />
  );
}

function useAutostart() {
  const { autostart } = useParams();
  const { t } = useTranslation();
  const navigate = useNavigate();
  const { otsyncAvailable, install, synchronize } = useSync();
  const credentials = useAppSelector((state) => state.auth.tmpCredentials);

  // Depends on these two alone, because a change of language must not start a run.
  useOnChange([autostart, credentials], () => {
    if (!otsyncAvailable) {
      notify('error', t('rep-is-not-available'));
      return;
    }
    if (autostart === 'activate') synchronize(true);
    if (autostart === 'synchro') synchronize();
    if (autostart !== 'install') return;
    if (credentials) {
      install(credentials.username, credentials.password);
      return;
    }
    // A reload forgets the credentials. An earlier run's outcome says nothing about this one, so the user must sign in.
    console.warn('autostart install without user and password');
    void navigate('/', { replace: true });
  });
}

type SyncScreenViewProps = ComponentProps<typeof SyncStatusBlock> & ComponentProps<typeof SyncActionButtons>;

const SyncScreenView = (props: SyncScreenViewProps) => (
  <AuthPage>
    <SyncTitle {...props} />
    <SyncStatusBlock {...props} />
    <SyncActionButtons {...props} />
  </AuthPage>
);
