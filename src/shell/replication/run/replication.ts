import type { HostBridge } from '../../../core/connection/hostBridge';
import { notify } from '../../../core/page/notify';
import { runWithOverlay } from '../../../core/page/overlay';
import { apiClient } from '../../../core/server/apiClient';
import { DatabaseNotActiveError } from '../../../core/session/loginErrors';
import { loginWithPassword } from '../../../core/session/session';
import { untilLogout } from '../../../core/session/untilLogout';
import { loadUserContext } from '../../../core/session/userContext';
import { appStore } from '../../../core/store/appStore';
import { deleteBreadcrumbs } from '../../../core/store/historySlice';
import { translator } from '../../../core/translator';
import type { SyncMessage } from './syncMessages';
import { keepSyncOutcome } from './syncOutcome';
import { showProgress } from './syncProgress';
import { faultOf, modeOf, type SyncRun, type SyncTask } from './syncRun';
import { synchroAborting, synchroEnded, synchroRunning } from './syncSlice';

/** Drives the tablet's local database, and follows what the host tells about it. */
export function createReplication(host: HostBridge) {
  let run: SyncRun = { activation: false };

  const start = (task: SyncTask) => {
    run = { ...task };
    appStore.dispatch(synchroRunning(modeOf(task)));
    if (task.owner) void host.Install(task.owner.user, task.owner.password);
    else void host.Synchronise();
  };

  const synchronize = (activation = false) => start({ activation });

  const finish = (error?: string) => {
    const outcome = { success: error === undefined, error, timeStamp: new Date().toISOString() };
    appStore.dispatch(synchroEnded(outcome));
    keepSyncOutcome(outcome);
  };

  const leave = (reason: string) => {
    notify('error', reason);
    apiClient.go('/logout');
  };

  /** Only a sign-in tells whether the new database still waits for its activation. */
  const activate = async (installed: SyncRun) => {
    if (installed.owner) {
      const loggedOut = untilLogout();
      try {
        await loginWithPassword(installed.owner.user, installed.owner.password);
        return;
      } catch (failure) {
        // Back on the sign-in page already, the user is signed in there, which starts the activation too.
        if (run !== installed || loggedOut.aborted) return;
        if (!(failure instanceof DatabaseNotActiveError)) {
          leave(translator.t('db-activation-error'));
          return;
        }
      }
    }
    synchronize(true);
  };

  const end = async () => {
    const fault = faultOf(run);
    if (fault) {
      const reason = translator.t(fault);
      finish(reason);
      leave(reason);
      return;
    }
    finish();
    if (run.newDatabase) {
      notify('success', translator.t('db-download-success'));
      await activate(run);
      return;
    }
    if (run.databaseActivated) notify('success', translator.t('db-activation-success'));
    // Before the first sign-in there is no user yet whose records could be read.
    if (!appStore.getState().auth.token) return;
    await runWithOverlay(async () => {
      appStore.dispatch(deleteBreadcrumbs());
      await loadUserContext(false);
    });
  };

  const fail = (reason: string) => {
    appStore.dispatch(deleteBreadcrumbs());
    if (run.activation) leave(translator.t('db-activation-error'));
    finish(reason);
  };

  return {
    install: (user: string, password: string) => start({ owner: { user, password }, activation: false }),
    synchronize,
    /** The run goes on until the host says that it has ended. */
    abort: () => {
      appStore.dispatch(synchroAborting());
      void host.CancelSync();
    },
    retry: () => start({ owner: run.owner, activation: run.activation }),

    handle: async (message: SyncMessage) => {
      switch (message.type) {
        case 'RepMsgNewDatabase':
          run.newDatabase = true;
          break;
        case 'RepMsgActivated':
          run.databaseActivated = true;
          return end();
        case 'RepMsgDatabaseClosed':
          run.databaseClosed = true;
          return end();
        case 'RepMsgEnded':
          return end();
        case 'RepMsgUserStop':
        case 'RepMsgAborted':
        case 'RepMsgMaxConnexionReached':
          fail(message.prompt);
          break;
        default:
          showProgress(message);
      }
    },
  };
}
