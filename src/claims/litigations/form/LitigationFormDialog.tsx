import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { AddMediaControl } from '../../../content/media/adding/AddMediaControl';
import type { ActivityCreationProps } from '../../../customers/activities/activityKind';
import { CustomerCard } from '../../../customers/cards/CustomerCard';
import { type LitigationRecord, litigationPath } from '../litigationRecord';
import { keepIn, WaitingPhotos } from '../photos/FormPhotos';
import { ClaimFields } from './ClaimFields';
import { FormDialog } from './formPieces';
import { newClaim, useLitigationCreation } from './useLitigationForms';

/** Milliseconds before the claim's screen opens: the keyboard closes, and the screen behind saves its longer list. */
const CLOSING = 200;

/** The dialog that creates a claim without leaving the customer's sheet or the visit. */
export function LitigationFormDialog({ host, close }: ActivityCreationProps<LitigationRecord>) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const { pathname } = window.location;
  const form = useLitigationCreation({
    ...newClaim(host.cmrUid, { 'lit-invoice-ref': '', 'lit-discount-ref': '' }),
    end: (created) => {
      close();
      if (!created) return;
      setTimeout(() => {
        const isStillThere = window.location.pathname === pathname;
        if (isStillThere) void navigate(litigationPath(created, host.cmrUid));
      }, CLOSING);
    },
  });

  return (
    <FormDialog title={t('litigation-creation')} maxWidth="65%" close={close} form={form} text="create">
      <CustomerCard customer={host.customer} disableLink hideMapBtn />
      <ClaimFields {...form} />
      {/* No button adds photos here, but a draft from the form screen may have some, or one still in preview. */}
      {form.photos.length > 0 && <WaitingPhotos form={form} />}
      {!form.isLocked && <AddMediaControl draftOf={form.draftName} hideMediaButton onSubmit={keepIn(form)} />}
    </FormDialog>
  );
}
