import { createSelector } from '@reduxjs/toolkit';
import { reducerWithSync } from './syncSlice';

const readSync = reducerWithSync.selector((state) => state.otsync);
const readState = createSelector([readSync], ({ mode, status, success }) => ({ mode, status, success }));

/** Each call gives a selector: `useAppSelector(selectSyncState())`. */
export const selectSyncState = () => readState;
export const selectSyncStatusMessage = () => reducerWithSync.selector((state) => state.otsync.statusMessage);
export const selectSyncProgress = () => reducerWithSync.selector((state) => state.otsync.progress);
export const selectSyncError = () => reducerWithSync.selector((state) => state.otsync.error);
/** Whether what waits on this tablet may not have reached the server. False before the first run. */
export const selectHasSyncFailed = () =>
  reducerWithSync.selector(({ otsync }) => otsync.status === 'stopped' && !otsync.success && Boolean(otsync.timeStamp));
export const selectSyncTimeStamp = () => reducerWithSync.selector((state) => state.otsync.timeStamp);
