import { useEffect, useState } from 'react';
import { logError } from '../../core/server/envelope';
import type { ScoreRecord } from './scoreRecord';
import { fetchCustomerScores } from './scoreRequests';

/** A customer's scores: nothing until the answer has come, null when there are none to be had. */
export function useCustomerScores(cmrUid: number | string) {
  const [answer, setAnswer] = useState<{ cmrUid: typeof cmrUid; scores: ScoreRecord | null }>();
  useEffect(() => {
    let isWanted = true;
    const show = (scores: ScoreRecord | null) => isWanted && setAnswer({ cmrUid, scores });
    fetchCustomerScores(cmrUid).then(show, (failure) => {
      logError(failure);
      show(null);
    });
    return () => {
      isWanted = false;
    };
  }, [cmrUid]);
  return answer?.cmrUid === cmrUid ? answer.scores : undefined;
}
