import type { SyncMode } from './syncSlice';

interface SyncTexts {
  title: string;
  success: string;
  error: string;
}

/** Keys of the texts that name a run and its end. */
export const syncTexts: Record<SyncMode, SyncTexts> = {
  install: { title: 'download-db-title', success: 'db-download-success', error: 'db-download-error' },
  activation: { title: 'activate-db-title', success: 'db-activation-success', error: 'db-activation-error' },
  synchro: { title: 'synchro-db-title', success: 'db-synchro-success', error: 'db-synchro-error' },
};

export interface SyncTask {
  /** Gets a new database. Without him the one that is there is brought up to date. */
  owner?: { user: string; password: string };
  /** The run has to activate the database, or it has failed. */
  activation: boolean;
}

/** A task on its way, and what the host has told about it. */
export interface SyncRun extends SyncTask {
  newDatabase?: boolean;
  databaseActivated?: boolean;
  databaseClosed?: boolean;
}

export function modeOf({ owner, activation }: SyncTask): SyncMode {
  if (owner) return 'install';
  return activation ? 'activation' : 'synchro';
}

/** The host reports an end also for runs that did not do what they were for: gives the key of the text that says so. */
export function faultOf({ owner, activation, newDatabase, databaseActivated, databaseClosed }: SyncRun) {
  if (databaseClosed) return 'rep-db-is-closed';
  if (owner && !newDatabase) return 'rep-no_new_db-available';
  if (activation && !newDatabase && !databaseActivated) return 'db-activation-error';
  return undefined;
}
