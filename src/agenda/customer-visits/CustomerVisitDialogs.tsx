import { useTranslation } from 'react-i18next';
import { notify } from '../../core/page/notify';
import type { VisitRecord } from '../../core/records/visit';
import type { ActivityCreationProps } from '../../customers/activities/activityKind';
import type { AddVisitDialogProps } from '../../customers/directory/AddVisit';
import { VisitCreationModal } from '../visit-form/VisitCreationModal';

/** The dialog that creates a visit from a customer's sheet. */
export function SheetVisitDialog({ host, close }: ActivityCreationProps<VisitRecord>) {
  const { t } = useTranslation();
  return (
    <VisitCreationModal
      cmr_uid={host.cmrUid}
      customer={host.customer}
      readOnlyCustomer
      visitCreationCallback={() => notify('success', t('visit-create-success'))}
      closeModal={close}
    />
  );
}

/** The dialog that creates a visit from a customer's card or row. */
export function AddVisitDialog({ customer, onCreated, close }: AddVisitDialogProps) {
  const { t } = useTranslation();
  const tell = (visit: VisitRecord) => {
    onCreated?.(visit);
    notify('success', t('success-create-viste'));
  };
  return (
    <VisitCreationModal
      cmr_uid={String(customer['cmr-uid'])}
      customer={customer}
      visitCreationCallback={tell}
      closeModal={close}
    />
  );
}
