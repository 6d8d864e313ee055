import type { SyncOutcome } from './syncSlice';

/** The last run's outcome, which the tablet still knows after a restart. */
export function readSyncOutcome(): SyncOutcome {
  return {
    success: localStorage.getItem('synchro-status') === 'true',
    error: localStorage.getItem('synchro-error') || undefined,
    timeStamp: localStorage.getItem('synchro-time-stamp') || undefined,
  };
}

export function keepSyncOutcome({ success, error = '', timeStamp = '' }: SyncOutcome): void {
  localStorage.setItem('synchro-status', String(success));
  localStorage.setItem('synchro-error', error);
  localStorage.setItem('synchro-time-stamp', timeStamp);
}
