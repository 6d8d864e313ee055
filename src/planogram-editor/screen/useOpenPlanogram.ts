import { useEffect } from 'react';
import { logError } from '../../core/server/envelope';
import { loadPlanogram } from '../services/loadPlanogram';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import { parsePlanoId } from './planoId';

/** The planogram of this id is in the store as long as the screen shows. */
export function useOpenPlanogram(planoId: string | undefined, modeEdit: boolean) {
  const dispatch = useBriselDispatch();
  useEffect(() => {
    dispatch(loadPlanogram(parsePlanoId(planoId), modeEdit)).catch(logError);
    return () => {
      dispatch(briselActions.clearPlanogram());
    };
  }, [dispatch, planoId, modeEdit]);
}
