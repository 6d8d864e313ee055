import { useEffect, useState } from 'react';
import { logError } from '../../core/server/envelope';
import type { ScoreRecord } from './scoreRecord';
import { fetchCustomerScores } from './scoreRequests';

/** Nothing until the answer has come, null when there are none to be had. */
export type CustomerScores = ScoreRecord | null | undefined;

/** A customer's scores. Without a customer nothing is asked. */
export function useCustomerScores(cmrUid: number | string | undefined): CustomerScores {
  const [answer, setAnswer] = useState<{ cmrUid: typeof cmrUid; scores: ScoreRecord | null }>();
  useEffect(() => {
    if (cmrUid === undefined) return;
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
  return answer && answer.cmrUid === cmrUid ? answer.scores : undefined;
}
