import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { SectionBox } from '../../controls/sections/SectionBox';
import { fetchCustomer } from '../../core/customers/customers';
import { destinationText } from '../../core/customers/directions';
import type { ListResult } from '../../core/lists/recordLists';
import { runWithOverlay } from '../../core/page/overlay';
import { useOnlineStatus } from '../../core/page/useOnlineStatus';
import type { CustomerRecord } from '../../core/records/customer';
import type { HistoryEntry } from '../../core/store/historySlice';
import { MapDialog } from '../../shell/MapDialog';
import { Screen } from '../../shell/screen/Screen';
import { CustomerAddressLink } from '../cards/CustomerAddressLink';
import { CustomerIdentityBlock } from '../cards/CustomerIdentityBlock';

/** One customer. */
export function CustomerSheetScreen() {
  const { t } = useTranslation();
  const { cmr_uid: cmrUid = '' } = useParams();
  const [customer, setCustomer] = useState<CustomerRecord>();
  const entry = useMemo(
    () => ({ title: t('client'), ...(customer && { customerList: { resource: [customer], xTotalCount: 1 } }) }),
    [customer, t],
  );

  const load = async () => {
    const found = await fetchCustomer(cmrUid);
    if (!found) throw new Error(t('no-client'));
    setCustomer(found);
  };
  const restore = ({ customerList }: HistoryEntry) =>
    setCustomer((customerList as ListResult<CustomerRecord> | undefined)?.resource[0]);

  return (
    <Screen title={t('client')} greyBg onFirstLoad={load} breadcrumbsState={entry} restoreFromBreadcrumb={restore}>
      {customer ? (
        <CustomerOverview customer={customer} />
      ) : (
        <LoadFailure failure={new Error(t('no-client'))} retry={() => runWithOverlay(load)} />
      )}
    </Screen>
  );
}

function CustomerOverview({ customer }: { customer: CustomerRecord }) {
  const isOnline = useOnlineStatus() === 'online';
  const [isMapShown, setIsMapShown] = useState(false);
  return (
    <SectionBox style={{ paddingTop: '1rem' }}>
      <CustomerIdentityBlock customer={customer} />
      <CustomerAddressLink customer={customer} isOnline={isOnline} setShowNav={setIsMapShown} />
      <MapDialog destination={destinationText(customer)} show={isMapShown} setShow={setIsMapShown} />
    </SectionBox>
  );
}
