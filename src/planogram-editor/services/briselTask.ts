import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { asError } from '../../core/values/asError';
import { briselNotify } from '../controls/BriselToast';
import { briselActions } from '../store/briselStore';
import type { BriselState } from '../store/editorState';
import { briselTranslate } from '../texts/briselI18n';

/** An asynchronous task that reads and changes the store. */
export type BriselTask<Result = void> = ThunkAction<Promise<Result>, BriselState, unknown, UnknownAction>;

/** A task's access to the store, which ends with its planogram: another one may be open when the task ends. */
export interface OwnStore {
  /** The state when the task began. */
  begun: BriselState;
  /** The current state; undefined once the task's planogram has been closed. */
  now: () => BriselState | undefined;
  /** Dispatches an action; does nothing once the task's planogram has been closed. */
  change: (action: UnknownAction) => void;
}

/** Makes a task that belongs to the planogram that is open, or being opened, when the task begins. */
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

/** Makes a `planogramTask` that shows the loading overlay until it ends, so that the user starts nothing else. */
export const underOverlay = <Result>(run: (store: OwnStore) => Promise<Result>): BriselTask<Result> =>
  planogramTask(async (store) => {
    store.change(briselActions.setLoading(true));
    try {
      return await run(store);
    } catch (failure) {
      // A user who was about to leave stays, and hears of the failure.
      store.change(briselActions.setLeaving(false));
      throw failure;
    } finally {
      store.change(briselActions.setLoading(false));
    }
  });

/**
 * Tells the user of a failure.
 * @param key of a text with a place for the reason, `{{error}}`
 */
export const notifyFailure = (key: string, error: unknown) =>
  briselNotify('error', briselTranslate(key, { error: asError(error).message }));
