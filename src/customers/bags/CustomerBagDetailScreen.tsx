import { styled } from '@mui/material/styles';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { AddLinkButton, outlinedPill } from '../../controls/buttons/AddLinkButton';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { notify } from '../../core/page/notify';
import type { CustomerRecord } from '../../core/records/customer';
import { PrivateListScreen, RemoveEntryButton } from '../../shell/private-lists/PrivateListScreen';
import { useOpenList } from '../../shell/private-lists/useOpenList';
import { AddCustomerToBagDialog } from './adding/AddCustomerToBagDialog';
import { addCustomerToBag, customersOfBag, fetchCustomerBag, removeCustomerFromBag } from './customerBagRequests';
import { GridRow, ListBox } from './listRows';

const ActionRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  alignItems: 'center',
  gap: '0.5rem 1rem',
  padding: '1rem 0',
});

/** Shows one of the user's customer lists. Customers are added and removed here. */
export function CustomerBagDetailScreen() {
  const { t } = useTranslation();
  const { id_resource: id = '' } = useParams();
  const open = useOpenList(`customer-bag/${id}`, () => fetchCustomerBag(id));
  const customers = useMemo(() => customersOfBag(open.answer), [open.answer]);
  const [isAdding, setIsAdding] = useState(false);

  const add = async (customer: CustomerRecord) => {
    await open.change((bag) => addCustomerToBag(bag, customer, true));
    notify('success', t('customer-add-confirmed'));
  };

  return (
    <PrivateListScreen title={t('customer-bag-detail')} open={open} entries={customers} listName="customerList">
      {(page) => (
        <>
          <ActionRow>
            <AddLinkButton
              title={t('add-customer-to-list')}
              onClick={() => setIsAdding(true)}
              noMargin
              style={{ ...outlinedPill, marginTop: 0, background: '#fff' }}
            />
            {customers.length > 0 && `${customers.length} ${t('customers')}`}
          </ActionRow>
          {customers.length > 0 ? (
            <ListBox>
              {page.map(({ 'cmr-uid': cmrUid, name, city, code }) => (
                <GridRow key={cmrUid}>
                  <div style={{ fontSize: 16, fontWeight: 700, color: 'var(--text-primary)' }}>{name}</div>
                  <span>{city}</span>
                  <span>{code}</span>
                  <RemoveEntryButton
                    name={name}
                    remove={() => open.remove((bag) => removeCustomerFromBag(bag, cmrUid))}
                  />
                </GridRow>
              ))}
            </ListBox>
          ) : (
            <EmptyState label={t('no-client')} icone={ResourceKind.Client} />
          )}
          <AddCustomerToBagDialog $isOpen={isAdding} closeModal={() => setIsAdding(false)} confirmAddCustomer={add} />
        </>
      )}
    </PrivateListScreen>
  );
}
