/*
 * Joins four groups of reducers into one slice and builds the editor's store from it. The actions,
 * the reducer and the typed hooks all derive from that slice.
 */
import { configureStore, createSlice } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { contentReducers } from './contentReducers';
import { type BriselState, initialBriselState } from './editorState';
import { planogramReducers } from './planogramReducers';
import { selectionReducers } from './selectionReducers';
import { sessionReducers } from './sessionReducers';

/**
 * All groups work on the same state and share one set of names: if two used the same name, the
 * later group would silently win.
 */
const briselReducers = { ...sessionReducers, ...planogramReducers, ...selectionReducers, ...contentReducers };

const briselSlice = createSlice({ name: 'brs', initialState: initialBriselState, reducers: briselReducers });

export const briselActions = briselSlice.actions;
export const briselReducer = briselSlice.reducer;

export const briselStore = configureStore({
  reducer: briselReducer,
  // Turned off, because these checks of development would walk through every mass at every drag.
  middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
});

/**
 * Covers thunks too, because the default middleware stays in place, so functions such as
 * validatePlanogram can be dispatched.
 */
export type BriselDispatch = typeof briselStore.dispatch;

export const useBriselDispatch = useDispatch.withTypes<BriselDispatch>();
export const useBriselSelector = useSelector.withTypes<BriselState>();
