import { useCallback, useEffect } from 'react';
import { logError } from '../../core/server/envelope';
import { loadPlanogram } from '../services/loadPlanogram';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import { parsePlanoId } from './planoId';

/** Loads a planogram into the store, and removes it when the screen closes. Returns a function that tries once more. */
export function useOpenPlanogram(planoId: string | undefined, modeEdit: boolean) {
  const dispatch = useBriselDispatch();
  const open = useCallback(() => {
    dispatch(loadPlanogram(parsePlanoId(planoId), modeEdit)).catch(logError);
  }, [dispatch, planoId, modeEdit]);

  useEffect(() => {
    open();
    return () => {
      dispatch(briselActions.clearPlanogram());
    };
  }, [dispatch, open]);
  return open;
}
