import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAskOnce } from '../../../core/reading/useAskOnce';
import type { UserRecord } from '../../../core/records/user';
import { type LitigationRecord, litigationDisplayCode } from '../litigationRecord';
import { claimFrame } from '../screenPieces';
import { useLitigationScreen } from '../useLitigationScreen';

export type OpenClaim = ReturnType<typeof useOpenClaim>;

/** What the claim screens of both editions hold. */
export function useOpenClaim(id: string, canChange: (claim: LitigationRecord) => boolean, cmrUid?: string) {
  const { t } = useTranslation();
  const screen = useLitigationScreen(id, canChange, cmrUid);
  const askUser = useAskOnce<Pick<UserRecord, 'first-name' | 'last-name'>>();
  const [typedComments] = useState(() => new Map<string, () => Promise<void>>());
  const claim = screen.litigation.answer;
  return {
    ...screen,
    askUser,
    /** Sends the comments that are being written, each under the name of its draft. An empty one is given up. */
    typedComments,
    /** For `Screen`. */
    frame: {
      title: t('litigation'),
      screenTitle: claim && `${t('litigation')}\u00a0\u00a0${litigationDisplayCode(claim)}`,
      ...claimFrame(screen.customer.answer),
      ...screen.history,
    },
  };
}
