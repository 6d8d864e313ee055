import CheckIcon from '@mui/icons-material/Check';
import { useTranslation } from 'react-i18next';
import { type Step, StepButtons, stepState } from '../../controls/buttons/StepButtons';
import { StampedConfirmDialog } from '../../controls/dialogs/ConfirmDialogs';
import { useQuestion } from '../../controls/dialogs/useQuestion';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';
import { ReadFailureBand } from '../events/ReadFailureBand';
import type { RunningVisit } from './useRunningVisit';
import { prepareValidation, startVisit, validateVisit } from './visitWorkflow';

/** The buttons that start and then validate the visit. Says so when they are grey because the customer was not read. */
export function VisitSteps({ running }: { running: RunningVisit }) {
  const { t } = useTranslation();
  const { visit, rights, activities, customerFailure } = running;
  const validation = useQuestion(() => visit && validateVisit(visit));
  if (!visit) return null;

  const status = Number(visit['cll-status']);
  const isStarted = status >= VisitStatus.InProgress;
  const isValidated = status > VisitStatus.InProgress;
  const steps: Step[] = [
    {
      state: stepState(status === VisitStatus.Planned, isStarted, rights.canRun),
      label: t('visit-cmr'),
      hidesLabel: isStarted,
      icon: isStarted && <CheckIcon />,
      onClick: () => void startVisit(visit),
    },
    {
      state: stepState(status === VisitStatus.InProgress, isValidated, rights.canRun),
      label: t(isValidated ? 'visit-validated' : 'validate-visit'),
      icon: isValidated && <CheckIcon />,
      onClick: () => void prepareValidation(visit, activities).then((isReady) => isReady === true && validation.ask()),
    },
  ];

  return (
    <>
      <div style={{ display: 'flex', justifyContent: 'center', padding: '0.75rem 0' }}>
        <StepButtons buttonList={steps} />
      </div>
      {customerFailure && (
        <ReadFailureBand failure={new Error(t('cant-open-customer-detail'))} retry={running.retryCustomer} />
      )}
      <StampedConfirmDialog
        {...validation.question}
        title={t('confirm-validate-visit')}
        text={t('be-careful-this-step-cant-be-undone')}
      />
    </>
  );
}
