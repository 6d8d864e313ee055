import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAskOnce } from '../../../core/reading/useAskOnce';
import type { UserRecord } from '../../../core/records/user';
import { type LitigationRecord, litigationDisplayCode } from '../litigationRecord';
import { claimFrame } from '../screenPieces';
import { useLitigationScreen } from '../useLitigationScreen';

export type OpenClaim = ReturnType<typeof useOpenClaim>;

/** The state that the claim screens of both editions share. */
export function useOpenClaim(id: string, canChange: (claim: LitigationRecord) => boolean, cmrUid?: string) {
  const { t } = useTranslation();
  const screen = useLitigationScreen(id, canChange, cmrUid);
  const askUser = useAskOnce<Pick<UserRecord, 'first-name' | 'last-name'>>();
  const [typedComments] = useState(() => new Map<string, () => Promise<void>>());
  const claim = screen.litigation.answer;
  return {
    ...screen,
    askUser,
    /** By draft name, the functions that send the comments being written. An empty comment is dropped instead. */
    typedComments,
    /** Props for `Screen`: its titles, top bar and history. */
    frame: {
      title: t('litigation'),
      screenTitle: claim && `${t('litigation')}\u00a0\u00a0${litigationDisplayCode(claim)}`,
      ...claimFrame(screen.customer.answer),
      ...screen.history,
    },
  };
}
