import Check from '@mui/icons-material/Check';
import EditOutlined from '@mui/icons-material/EditOutlined';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { DeleteEntry, MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { ClaimFields } from '../form/ClaimFields';
import { FormDialog } from '../form/formPieces';
import { useLitigationChange } from '../form/useLitigationForms';
import { isDeletable, isEditable, isTextEditable, type LitigationRecord } from '../litigationRecord';
import { CustomerOfScreen } from '../screenPieces';
import { ClosingDialog } from './ClosingDialog';
import { DeletionDialog } from './Deletion';
import type { OpenClaim } from './useOpenClaim';

interface ClaimProps {
  screen: OpenClaim;
  claim: LitigationRecord;
}

/** The menu that edits, closes or deletes a claim, each in a dialog. */
export function ClaimMenu({ screen, claim }: ClaimProps) {
  const { t } = useTranslation();
  const [dialog, setDialog] = useState<'edit' | 'closing' | 'deletion'>();
  const close = () => setDialog(undefined);
  const entry = { disabled: !isEditable(claim), $divider: true };
  const edit = () => setDialog(isTextEditable(claim) ? 'edit' : undefined);

  return (
    <>
      <MoreActionsButton>
        {(run) => (
          <>
            <MenuEntry {...entry} icon={<EditOutlined />} text={t('edit')} onClick={run(edit)} />
            <MenuEntry {...entry} icon={<Check />} text={t('enclose')} onClick={run(() => setDialog('closing'))} />
            <DeleteEntry disabled={!isDeletable(claim)} onClick={run(() => setDialog('deletion'))} />
          </>
        )}
      </MoreActionsButton>
      {dialog === 'edit' && <LitigationEditPanel screen={screen} claim={claim} close={close} />}
      <ClosingDialog screen={screen} isOpen={dialog === 'closing'} close={close} />
      <DeletionDialog screen={screen} kind="claim" confirmText="delete" isOpen={dialog === 'deletion'} close={close} />
    </>
  );
}

function LitigationEditPanel({ screen, claim, close }: ClaimProps & { close: () => void }) {
  const { t } = useTranslation();
  const form = useLitigationChange(claim, 'claim', close);
  return (
    <FormDialog title={t('change')} maxWidth="28rem" close={close} form={form} text="edit">
      <CustomerOfScreen screen={screen} />
      <ClaimFields {...form} rows={5} />
    </FormDialog>
  );
}
