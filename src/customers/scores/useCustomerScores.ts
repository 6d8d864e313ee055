import { useRead } from '../../core/reading/useRead';
import { logError } from '../../core/server/envelope';
import type { ScoreRecord } from './scoreRecord';
import { fetchCustomerScores } from './scoreRequests';

/** A customer's scores: undefined while they load, null when there are none or the request failed. */
export type CustomerScores = ScoreRecord | null | undefined;

async function fetchScoresOrNone(cmrUid: number | string): Promise<ScoreRecord | null> {
  try {
    return await fetchCustomerScores(cmrUid);
  } catch (failure) {
    logError(failure);
    return null;
  }
}

/** Reads a customer's scores. Sends no request without a customer. */
export const useCustomerScores = (cmrUid: number | string | undefined): CustomerScores =>
  useRead(cmrUid, fetchScoresOrNone).answer;
