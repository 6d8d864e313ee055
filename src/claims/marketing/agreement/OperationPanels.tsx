import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import { useIsExtraLarge, useIsTablet } from '../../../controls/breakpoints';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { toArray } from '../../../core/server/envelope';
import { ActionPill } from '../ActionPill';
import { ContractPictures } from '../documents/ContractPictures';
import { OperationDocuments } from '../documents/OperationDocuments';
import { OperationPicture } from '../documents/OperationPicture';
import { itemOf } from '../marketingRecords';
import { ContractComment, ContractOptions, UnsavedVolumesNotice } from './ContractControls';
import { ContractCreationBar } from './ContractCreationBar';
import { ContractProductVolumeSection } from './ContractProductVolumeSection';
import { ContractStatusSteps } from './ContractStatusSteps';
import { OperationDetailsPanel } from './OperationDetailsPanel';
import { ServiceDatesError } from './ServiceDates';
import type { OperationScreen } from './useOperationScreen';

const ContractPanel = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  padding: '1rem',
  borderRadius: 8,
  color: 'var(--text-primary)',
  background: '#fff',
});

const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 3fr) minmax(0, 2fr)',
  alignItems: 'start',
  gap: '1rem',
  padding: '1rem 0',
});

const Fact = ({ label, text }: { label: string; text: string }) => (
  <div>
    <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
      {label}
    </Typography>
    <Typography sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>{text}</Typography>
  </div>
);

function OperationSummary({ screen }: { screen: OperationScreen }) {
  const { t } = useTranslation();
  const { operation, operationRead, contract } = screen;
  return (
    <>
      {operationRead.failure && <LoadFailure failure={operationRead.failure} retry={operationRead.retry} />}
      {!operation && operationRead.isLoading && <ListSkeleton count={2} />}
      {operation && (
        <>
          <div>
            <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 700 }}>
              {operation.name}
            </Typography>
            <ActionPill mkoct={contract} />
          </div>
          <Fact label={t('product-family')} text={operation['prdfa-name'] || t('no-family')} />
          <Fact label={t('description')} text={operation.note || t('no-description')} />
        </>
      )}
    </>
  );
}

/** The screen's sections: two columns on a tablet, one on a phone. */
export function OperationPanels({ screen }: { screen: OperationScreen }) {
  const { offer, agreement, contract, operation, documents, pictures, cmrUid } = screen;
  const isTablet = useIsTablet();
  const isBigScreen = useIsExtraLarge();
  const [selectedAction, setSelectedAction] = useState(offer?.mkoItems[0]?.['mkoit-uid']);
  const [openDocument, setOpenDocument] = useState<MediaRecord>();
  const action = toArray(operation?.items).find((one) =>
    offer ? one['mkoit-uid'] === selectedAction : one['mka-uid'] === itemOf(contract)?.['mka-uid'],
  );

  const notice = agreement && screen.hasUnsavedVolumes && <UnsavedVolumesNotice retry={agreement.sendVolumes} />;
  const steps = agreement?.isEditing && contract && <ContractStatusSteps agreement={agreement} mkoct={contract} />;
  const picture = <OperationPicture document={documents.list.resource[0]} name={operation?.name} />;
  const creationBar = offer && (
    <ContractCreationBar offer={offer} cmrUid={cmrUid} selected={selectedAction} select={setSelectedAction} />
  );
  const datesAndDocuments = (
    <>
      {contract && <ServiceDatesError mkoct={contract} />}
      <OperationDocuments documents={documents} open={openDocument} setOpen={setOpenDocument} />
    </>
  );
  const work = (
    <>
      {operation && <ContractProductVolumeSection action={action} agreement={agreement} mkoct={contract} />}
      {agreement && contract && (
        <>
          <ContractComment agreement={agreement} mkoct={contract} owner={screen.owner} />
          <ContractPictures
            pictures={pictures}
            mkoct={contract}
            cmrUid={cmrUid}
            isEditing={agreement.isEditing}
            isCovered={openDocument !== undefined}
          />
        </>
      )}
    </>
  );

  if (!isTablet) {
    return (
      <>
        {notice}
        {steps && <div style={{ margin: '1rem' }}>{steps}</div>}
        {picture}
        <ContractPanel>
          <OperationSummary screen={screen} />
          <OperationDetailsPanel screen={screen} />
          {datesAndDocuments}
        </ContractPanel>
        <ContractPanel style={{ marginTop: '0.5rem' }}>{work}</ContractPanel>
        {creationBar}
      </>
    );
  }
  return (
    <>
      {notice}
      <Columns>
        <ContractPanel>
          {picture}
          <OperationSummary screen={screen} />
          {datesAndDocuments}
          {work}
        </ContractPanel>
        <ContractPanel>
          {creationBar}
          {steps && (
            <div style={{ display: 'flex', alignItems: 'center' }}>
              {steps}
              {isBigScreen && <ContractOptions screen={screen} />}
            </div>
          )}
          <OperationDetailsPanel screen={screen} />
        </ContractPanel>
      </Columns>
    </>
  );
}
