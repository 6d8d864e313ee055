import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { pressable } from '../../controls/lists/pressable';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { notify } from '../../core/page/notify';
import type { CustomerRecord } from '../../core/records/customer';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { upTo } from '../../core/values/objects';
import { CustomerListCard } from '../directory/list/CustomerListCard';

interface SelectableCustomersProps {
  list: {
    customers: CustomerRecord[];
    isLoading: boolean;
    failure?: Error;
    load: () => unknown;
  };
  /** The chosen customer. */
  value?: CustomerRecord;
  pick: (customer: CustomerRecord) => void;
}

const Entry = styled('div')<{ $isChosen?: boolean }>(({ $isChosen }) => ({
  padding: '0 1rem',
  background: $isChosen ? 'var(--text-link-light)' : '#fff',
  cursor: 'pointer',
}));

const placeholders = upTo(24);

/** A list of customers. A click chooses one, if he belongs to the selected shelf. */
export function SelectableCustomers({ list, value, pick }: SelectableCustomersProps) {
  const { customers, isLoading, failure, load } = list;
  const { t } = useTranslation();
  const slfUid = useSelectedShelfUid();

  const choose = (customer: CustomerRecord) => {
    if (slfUid !== undefined && customer['mtl-cmr-shelf']?.includes(slfUid)) pick(customer);
    else notify('warning', t('wrong-shelf-customer'));
  };

  if (failure) return <LoadFailure failure={failure} retry={load} />;
  if (isLoading) {
    return placeholders.map((place) => (
      <Entry key={place}>
        <CustomerListCard $divider />
      </Entry>
    ));
  }
  if (customers.length === 0) return <EmptyState label={t('no-client')} icone={ResourceKind.Client} />;
  return customers.map((customer, place) => (
    <Entry
      key={customer['cmr-uid']}
      $isChosen={customer['cmr-uid'] === value?.['cmr-uid']}
      {...pressable(() => choose(customer))}
    >
      <CustomerListCard
        customer={customer}
        $divider={place < customers.length - 1}
        hideActionButton
        disableLink
        hideMapBtn
        hideCheckBox
      />
    </Entry>
  ));
}
