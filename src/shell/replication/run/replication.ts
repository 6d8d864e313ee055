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
import { faultOf, modeOf, type SyncRun, type SyncTask, syncTexts } from './syncRun';
import { selectSyncState } from './syncSelectors';
import { synchroAborting, synchroEnded, synchroRunning } from './syncSlice';

/** How long a host that was told to stop is waited for: one that has not confirmed it by then may never do so. */
const STOPPED_WITHIN_MS = 15_000;

const currentStatus = () => selectSyncState()(appStore.getState()).status;

const isItsScreenShown = () => window.location.pathname.startsWith('/synchronisation/');

/** Drives the tablet's local database, and follows what the host tells about it. */
export function createReplication(host: HostBridge) {
  /** The latest task that the user gave, for another try. */
  let lastTask: SyncTask = { activation: false };
  /** The run that is going. One that the host begins by itself has no task of the user's, and must do nothing special. */
  let run: SyncRun = { activation: false };

  /** Starts nothing while another run is still going: the user then only looks at that one. */
  const start = (task: SyncTask) => {
    if (currentStatus() !== 'stopped') return;
    lastTask = task;
    run = { ...task };
    appStore.dispatch(synchroRunning(modeOf(task)));
    if (task.owner) void host.Install(task.owner.user, task.owner.password);
    else void host.Synchronise();
  };

  const synchronize = (activation = false) => start({ activation });

  /** Forgets the run, and gives it for what is left to do. */
  const finish = (error?: string): SyncRun => {
    const ended = run;
    run = { activation: false };
    const outcome = { success: error === undefined, error, timeStamp: new Date().toISOString() };
    appStore.dispatch(synchroEnded(outcome));
    keepSyncOutcome(outcome);
    // The screen below still shows what the database held before. Any other keeps its search and its place.
    if (isItsScreenShown()) appStore.dispatch(deleteBreadcrumbs());
    return ended;
  };

  const leave = (reason: string) => {
    notify('error', reason);
    apiClient.go('/logout');
  };

  /** Only a sign-in tells whether the new database still waits for its activation. */
  const activate = async ({ owner }: SyncRun) => {
    if (owner) {
      const loggedOut = untilLogout();
      try {
        await loginWithPassword(owner.user, owner.password);
        return;
      } catch (failure) {
        // Back on the sign-in page already, the user is signed in there, which starts the activation too.
        if (currentStatus() !== 'stopped' || loggedOut.aborted) return;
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
    const ended = finish();
    if (ended.newDatabase) {
      notify('success', translator.t('db-download-success'));
      await activate(ended);
      return;
    }
    if (ended.databaseActivated) notify('success', translator.t('db-activation-success'));
    // Before the first sign-in there is no user yet whose records could be read.
    if (!appStore.getState().auth.token) return;
    await runWithOverlay(() => loadUserContext(false));
  };

  const fail = (reason: string) => {
    const isAwaited = currentStatus() === 'running';
    const failed = finish(reason);
    const text = translator.t(syncTexts[modeOf(failed)].error);
    if (failed.activation) leave(text);
    else if (isAwaited && !isItsScreenShown()) notify('error', reason ? `${text} : ${reason}` : text);
  };

  return {
    install: (user: string, password: string) => start({ owner: { user, password }, activation: false }),
    synchronize,
    /** The run goes on until the host says that it has ended. */
    abort: () => {
      const aborted = run;
      appStore.dispatch(synchroAborting());
      void host.CancelSync();
      setTimeout(() => {
        if (run === aborted) finish('');
      }, STOPPED_WITHIN_MS);
    },
    retry: () => start(lastTask),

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
