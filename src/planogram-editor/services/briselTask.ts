import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { asError } from '../../core/values/asError';
import { briselNotify } from '../controls/BriselToast';
import { briselActions } from '../store/briselStore';
import type { BriselState } from '../store/editorState';
import { briselTranslate } from '../texts/briselI18n';

/** Something that takes a while, and reads and changes the store on its way. */
export type BriselTask<Result = void> = ThunkAction<Promise<Result>, BriselState, unknown, UnknownAction>;

/** The overlay keeps the user from starting anything else until the task ends, however it ends. */
export const underOverlay =
  <Result>(task: BriselTask<Result>): BriselTask<Result> =>
  async (dispatch) => {
    dispatch(briselActions.setLoading(true));
    try {
      return await dispatch(task);
    } finally {
      dispatch(briselActions.setLoading(false));
    }
  };

/** @param key a text with a place for the reason */
export const notifyFailure = (key: string, error: unknown) =>
  briselNotify('error', briselTranslate(key, { error: asError(error).message }));
