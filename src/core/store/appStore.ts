import { combineSlices, configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { authReducer } from './authSlice';
import { historyReducer } from './historySlice';
import { norvaneReducer } from './norvaneSlice';
import { uiReducer } from './uiSlice';
import { userReducer } from './userSlice';

/** The slices that are loaded with their feature. It declares them here and hands them to `rootReducer.inject`. */
// biome-ignore lint/suspicious/noEmptyInterface: features add their slices by declaration merging
export interface LaterSlices {}

export const rootReducer = combineSlices({
  user: userReducer,
  auth: authReducer,
  breadcrumbs: historyReducer,
  ui: uiReducer,
  norvane: norvaneReducer,
}).withLazyLoadedSlices<LaterSlices>();

/** The state that outlives a screen. Lists, filters, typed text and open dialogs belong to their screen. */
export const appStore = configureStore({
  reducer: rootReducer,
  // Failures travel in actions, and the screen history is large: both checks would only cost time.
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
});

export type RootState = ReturnType<typeof appStore.getState>;
export type AppDispatch = typeof appStore.dispatch;

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
