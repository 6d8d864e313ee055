import type { SyncMode } from './syncSlice';

interface SyncTexts {
  title: string;
  success: string;
  error: string;
}

/** The keys of the texts for the title of a run and for its end. */
export const syncTexts: Record<SyncMode, SyncTexts> = {
  install: { title: 'download-db-title', success: 'db-download-success', error: 'db-download-error' },
  activation: { title: 'activate-db-title', success: 'db-activation-success', error: 'db-activation-error' },
  synchro: { title: 'synchro-db-title', success: 'db-synchro-success', error: 'db-synchro-error' },
};

export interface SyncTask {
  /** The user for whom a new database is installed. Without one, the existing database is synchronised. */
  owner?: { user: string; password: string };
  /** Makes the run count as failed unless it activates the database. */
  activation: boolean;
}

/** A task that is running, and what the host has reported about it. */
export interface SyncRun extends SyncTask {
  newDatabase?: boolean;
  databaseActivated?: boolean;
  databaseClosed?: boolean;
}

export function modeOf({ owner, activation }: SyncTask): SyncMode {
  if (owner) return 'install';
  return activation ? 'activation' : 'synchro';
}

/**
 * The text key for a run that ended without doing its task, which the host does not report as a failure; or undefined.
 */
export function faultOf({ owner, activation, newDatabase, databaseActivated, databaseClosed }: SyncRun) {
  if (databaseClosed) return 'rep-db-is-closed';
  if (owner && !newDatabase) return 'rep-no_new_db-available';
  if (activation && !newDatabase && !databaseActivated) return 'db-activation-error';
  return undefined;
}
