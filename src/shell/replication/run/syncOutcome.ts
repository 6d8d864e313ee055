import { rememberOnDevice } from '../../../core/store/rememberOnDevice';
import type { SyncOutcome } from './syncSlice';

/** Reads the outcome of the last run, which the tablet still knows after a restart. */
export function readSyncOutcome(): SyncOutcome {
  return {
    success: localStorage.getItem('synchro-status') === 'true',
    error: localStorage.getItem('synchro-error') || undefined,
    timeStamp: localStorage.getItem('synchro-time-stamp') || undefined,
  };
}

export function keepSyncOutcome({ success, error = '', timeStamp = '' }: SyncOutcome): void {
  rememberOnDevice('synchro-status', String(success));
  rememberOnDevice('synchro-error', error);
  rememberOnDevice('synchro-time-stamp', timeStamp);
}
