import ErrorIcon from '@mui/icons-material/ErrorOutlined';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { EditableNote } from '../../../controls/forms/EditableNote';
import { CollapsibleSection } from '../../../controls/sections/CollapsibleSection';
import { fullName } from '../../../core/values/people';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import { ContractMenu } from '../ContractMenu';
import { ContractStatus, type MarketingContractRecord } from '../marketingRecords';
import { Person } from './infoRows';
import { canComment, type OpenAgreement } from './OpenAgreement';
import type { OperationScreen } from './useOperationScreen';

export function ContractOptions({ screen: { agreement, contract } }: { screen: OperationScreen }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const moveOn = useMoveOn();
  if (!contract || !agreement?.canDelete || Number(contract.status) > ContractStatus.ToValidate) return null;
  return <ContractMenu mkoct={contract} text={t('delete')} isDrawer={!isTablet} onDeleted={moveOn} />;
}

interface ContractCommentProps {
  agreement: OpenAgreement;
  mkoct: MarketingContractRecord;
  owner: OperationScreen['owner'];
}

export function ContractComment({ agreement, mkoct, owner }: ContractCommentProps) {
  const { t } = useTranslation();
  const canEdit = canComment(mkoct);
  return (
    <CollapsibleSection title={t('comment')} hideCount>
      {mkoct.note && fullName(owner) && <Person id={mkoct['usr-uid']} name={fullName(owner)} />}
      <EditableNote
        note={mkoct.note}
        draftName={agreement.commentDraftName}
        save={(note) => agreement.save({ note })}
        overlay="see-through"
        canEdit={canEdit}
        label={t('comment')}
        maxlength={255}
      />
      {!canEdit && !mkoct.note && <Typography variant="body2">{t('no-comment')}</Typography>}
    </CollapsibleSection>
  );
}

/** Stays in view while the user scrolls through a long list of products. */
const Notice = styled('div')({
  position: 'sticky',
  top: 'var(--sticky-top)',
  zIndex: 3,
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  padding: '0.25rem 1rem',
  borderBottom: '1px solid var(--action)',
  color: 'var(--action)',
  background: 'linear-gradient(var(--StatusNokLight) 0 0), #fff',
});

export function UnsavedVolumesNotice({ retry }: { retry: () => Promise<void> }) {
  const { t } = useTranslation();
  const [isSending, setIsSending] = useState(false);
  const send = async () => {
    setIsSending(true);
    await retry();
    setIsSending(false);
  };
  return (
    <Notice role="alert">
      <ErrorIcon />
      <Typography variant="body2" sx={{ flex: 1, fontWeight: 600 }}>
        {t('volumes-not-saved')}
      </Typography>
      <AppButton variant="outlined" disabled={isSending} onClick={send} style={{ paddingInline: '1rem' }}>
        {t('retry')}
      </AppButton>
    </Notice>
  );
}
