import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { asError } from '../../core/values/asError';
import { briselNotify } from '../controls/BriselToast';
import { briselActions } from '../store/briselStore';
import type { BriselState } from '../store/editorState';
import { briselTranslate } from '../texts/briselI18n';

/** Something that takes a while, and reads and changes the store on its way. */
export type BriselTask<Result = void> = ThunkAction<Promise<Result>, BriselState, unknown, UnknownAction>;

/** The store as a task may use it: by the time that it ends, another planogram may be open. */
export interface OwnStore {
  /** As the task found it. */
  begun: BriselState;
  /** Nothing once the task's planogram has gone. */
  now: () => BriselState | undefined;
  /** Does nothing once the task's planogram has gone. */
  change: (action: UnknownAction) => void;
}

/** A task that belongs to the planogram that is open, or being opened, as it begins. */
export const planogramTask =
  <Result>(run: (store: OwnStore) => Promise<Result>): BriselTask<Result> =>
  (dispatch, getState) => {
    const begun = getState();
    const isOpen = () => getState().opening === begun.opening;
    return run({
      begun,
      now: () => (isOpen() ? getState() : undefined),
      change: (action) => {
        if (isOpen()) dispatch(action);
      },
    });
  };

/** The overlay keeps the user from starting anything else until the task ends, however it ends. */
export const underOverlay = <Result>(run: (store: OwnStore) => Promise<Result>): BriselTask<Result> =>
  planogramTask(async (store) => {
    store.change(briselActions.setLoading(true));
    try {
      return await run(store);
    } catch (failure) {
      // Whoever was about to leave stays, and hears of it.
      store.change(briselActions.setLeaving(false));
      throw failure;
    } finally {
      store.change(briselActions.setLoading(false));
    }
  });

/** @param key a text with a place for the reason */
export const notifyFailure = (key: string, error: unknown) =>
  briselNotify('error', briselTranslate(key, { error: asError(error).message }));
