import { createSelector } from '@reduxjs/toolkit';
import { reducerWithSync } from './syncSlice';

const readSync = reducerWithSync.selector((state) => state.otsync);
const readState = createSelector([readSync], ({ mode, status, success }) => ({ mode, status, success }));

/** Returns a selector, like all functions here: `useAppSelector(selectSyncState())`. */
export const selectSyncState = () => readState;
export const selectSyncStatusMessage = () => reducerWithSync.selector((state) => state.otsync.statusMessage);
export const selectSyncProgress = () => reducerWithSync.selector((state) => state.otsync.progress);
export const selectSyncError = () => reducerWithSync.selector((state) => state.otsync.error);
/**
 * True when the last run failed, so that changes on this tablet may not be on the server. False before the first run.
 */
export const selectHasSyncFailed = () =>
  reducerWithSync.selector(({ otsync }) => otsync.status === 'stopped' && !otsync.success && Boolean(otsync.timeStamp));
export const selectSyncTimeStamp = () => reducerWithSync.selector((state) => state.otsync.timeStamp);
