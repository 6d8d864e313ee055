import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StampedConfirmDialog } from '../../controls/dialogs/ConfirmDialogs';
import { useAppSelector } from '../../core/store/appStore';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';
import { shouldOfferStart } from './reminderRules';
import type { RunningVisit } from './useRunningVisit';
import { startVisit } from './visitWorkflow';

/** Offers to start a visit whose time has come. A screen renders it once, whichever of its pages is open. */
export function StartReminder({ running: { visit, rights } }: { running: RunningVisit }) {
  const { t } = useTranslation();
  const minutes = useAppSelector((state) => state.user.config.visit);
  const [isOffered, setIsOffered] = useState(false);

  // Only opens the question, never closes it: a second test right after the first says no.
  useEffect(() => {
    if (visit && rights.canRun && shouldOfferStart(visit, minutes)) setIsOffered(true);
  }, [visit, rights.canRun, minutes]);

  if (!visit) return null;
  return (
    <StampedConfirmDialog
      $open={isOffered && rights.canRun && Number(visit['cll-status']) === VisitStatus.Planned}
      setOpen={setIsOffered}
      href={visit['@href']}
      title={t('do-you-want-start-visit')}
      cancelBtnText={t('no')}
      confirmBtnText={t('yes')}
      confirmAction={() => {
        setIsOffered(false);
        void startVisit(visit).then(() => localStorage.removeItem(visit['@href']));
      }}
    />
  );
}
