import { type ComponentType, useState } from 'react';
import { kindSquare, RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { SurfaceBox } from '../../controls/SurfaceBox';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { fetchCustomerInfo } from '../../core/customers/customers';
import { destinationText } from '../../core/customers/directions';
import { listOfOne } from '../../core/lists/recordLists';
import { useRead } from '../../core/reading/useRead';
import type { CustomerInfoRecord, CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { hasDraft } from '../../core/store/drafts';
import { MapDialog } from '../../shell/directions/MapDialog';
import { ChainLogo } from '../cards/ChainLogo';
import { CustomerDetailsEditor, CustomerDetailsGmsPanel, ProspectDetailsPanel } from '../details/CustomerDetailsPanels';
import { type ConsentProps, type DetailsPanelProps, detailsDraft } from '../details/editing/useDetailsEdit';
import { SheetMenu } from './SheetMenu';
import { SheetPage } from './SheetPage';
import type { CustomerSheet } from './useCustomerSheet';
import { useCustomerSubtitle } from './useCustomerSubtitle';

const forms = { Pharmacy: CustomerDetailsEditor, GMS: CustomerDetailsGmsPanel };

function formOf(customer: CustomerRecord, { customerDetailForm }: AppConfig['customer']) {
  const form = customerDetailForm ? forms[customerDetailForm] : undefined;
  return (customer.prospect ? ProspectDetailsPanel : form) as
    | ComponentType<DetailsPanelProps & ConsentProps>
    | undefined;
}

/** The page with all details of the customer, to read and edit. */
export function DetailsPage({ sheet, customer }: { sheet: CustomerSheet; customer: CustomerRecord }) {
  const config = useAppSelector((state) => state.user.config.customer);
  const [isWanted, setIsEditing] = useState(() => hasDraft(detailsDraft(customer['cmr-uid'])));
  const [isMapShown, setIsMapShown] = useState(false);
  const info = useCustomerInfo(customer['cmr-uid']);
  const Form = formOf(customer, config);
  const canEdit = config.canModify && customer['@can-modify'] !== false && info !== undefined;
  const isEditing = isWanted && canEdit;

  return (
    <SheetPage
      sheet={sheet}
      title={customer.name ?? ''}
      subtitle={useCustomerSubtitle(customer)}
      logo={
        customer.prospect ? (
          <RecordKindIcon kind={ResourceKind.Client} style={kindSquare} />
        ) : (
          <ChainLogo customer={customer} />
        )
      }
      hideBackButton={isEditing}
      buttons={!isEditing && <SheetMenu sheet={sheet} edit={canEdit ? () => setIsEditing(true) : undefined} />}
    >
      {Form && (
        <SurfaceBox sx={{ padding: '0.5rem 1rem' }}>
          <Form
            customerObj={customer}
            isProspect={Boolean(customer.prospect)}
            cmrInfosDate={info}
            isEditingDetails={isEditing}
            setIsEditingDetails={setIsEditing}
            setShowNav={setIsMapShown}
          />
        </SurfaceBox>
      )}
      <MapDialog destination={destinationText(customer)} show={isMapShown} setShow={setIsMapShown} />
    </SheetPage>
  );
}

/**
 * Reads the record with the customer's consent: undefined until it is read, null when there is none. Must not be
 * written before it is read.
 */
function useCustomerInfo(cmrUid: number): CustomerInfoRecord | null | undefined {
  const { answer } = useRead(cmrUid, async (uid) => listOfOne(await fetchCustomerInfo(uid)), 'customerInfoList');
  return answer && (answer.resource[0] ?? null);
}
