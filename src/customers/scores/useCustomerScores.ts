import { useRead } from '../../core/reading/useRead';
import { logError } from '../../core/server/envelope';
import type { ScoreRecord } from './scoreRecord';
import { fetchCustomerScores } from './scoreRequests';

/** Nothing until the answer has come, null when there are none to be had. */
export type CustomerScores = ScoreRecord | null | undefined;

async function fetchScoresOrNone(cmrUid: number | string): Promise<ScoreRecord | null> {
  try {
    return await fetchCustomerScores(cmrUid);
  } catch (failure) {
    logError(failure);
    return null;
  }
}

/** A customer's scores. Without a customer nothing is asked. */
export const useCustomerScores = (cmrUid: number | string | undefined): CustomerScores =>
  useRead(cmrUid, fetchScoresOrNone).answer;
