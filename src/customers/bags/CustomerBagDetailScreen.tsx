import DeleteIcon from '@mui/icons-material/Delete';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { AddLinkButton } from '../../controls/buttons/AddLinkButton';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { Pagination } from '../../controls/lists/Pagination';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useShortPages } from '../../controls/private-lists/useShortPages';
import { notify } from '../../core/page/notify';
import { runWithOverlay } from '../../core/page/overlay';
import type { CustomerRecord } from '../../core/records/customer';
import { Screen } from '../../shell/screen/Screen';
import { AddCustomerToBagDialog } from './adding/AddCustomerToBagDialog';
import type { CustomerBagEntry } from './customerBagRecord';
import { GridRow, ListBox } from './listRows';
import { useCustomerBag } from './useCustomerBag';

const listTop = 'cutomer-list-scroll-top';

const ActionRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  alignItems: 'center',
  gap: '0.5rem 1rem',
  padding: '1rem 0',
});

/** One of the user's lists: its customers, who come and go here. */
export function CustomerBagDetailScreen() {
  const { t } = useTranslation();
  const { id_resource: id = '' } = useParams();
  const { bag, customers, failure, load, add, remove } = useCustomerBag(id);
  const { pageRecords, page, pageCount, showPage } = useShortPages(customers);
  const [isAdding, setIsAdding] = useState(false);
  const title = t('customer-bag-detail');
  const entry = useMemo(
    () => ({ title, customerList: { resource: customers, xTotalCount: customers.length, page } }),
    [title, customers, page],
  );

  const addCustomer = async (customer: CustomerRecord) => {
    await add(customer);
    notify('success', t('customer-add-confirmed'));
  };
  const removeCustomer = async (cmrUid: number) => {
    try {
      await remove(cmrUid);
      notify('success', t('delete-confirmed'));
    } catch (reason) {
      notify('error', reason);
    }
  };

  return (
    <Screen
      title={title}
      screenTitle={bag?.name ?? ''}
      subtitle={bag?.note}
      hideBottomMenu
      hideSettings
      greyBg
      onFirstLoad={load}
      breadcrumbsState={entry}
    >
      {failure && <LoadFailure failure={failure} retry={() => runWithOverlay(load)} />}
      {bag && (
        <section id={listTop} style={{ scrollMarginTop: 'var(--header-height)' }}>
          <ActionRow>
            <AddLinkButton
              title={t('add-customer-to-list')}
              onClick={() => setIsAdding(true)}
              noMargin
              style={{ border: '1px solid var(--btn-border-color)', borderRadius: 22, background: '#fff' }}
            />
            {customers.length > 0 && `${customers.length} ${t('customers')}`}
          </ActionRow>
          {customers.length > 0 ? (
            <CustomerTable customers={pageRecords} remove={removeCustomer} />
          ) : (
            <EmptyState label={t('no-client')} icone={ResourceKind.Client} />
          )}
          <Pagination
            curPage={page}
            totalPageNb={pageCount}
            handlePageChange={showPage}
            scrollToTopCustomId={listTop}
          />
        </section>
      )}
      <AddCustomerToBagDialog
        $isOpen={isAdding}
        closeModal={() => setIsAdding(false)}
        confirmAddCustomer={addCustomer}
      />
    </Screen>
  );
}

interface CustomerTableProps {
  customers: CustomerBagEntry[];
  remove: (cmrUid: number) => unknown;
}

function CustomerTable({ customers, remove }: CustomerTableProps) {
  const { t } = useTranslation();
  return (
    <ListBox>
      {customers.map((customer) => (
        <GridRow key={customer['cmr-uid']}>
          <div style={{ fontSize: 16, fontWeight: 700, color: 'var(--text-primary)' }}>{customer.name}</div>
          <span>{customer.city}</span>
          <span>{customer.code}</span>
          <IconButton
            aria-label={`${t('delete')} : ${customer.name}`}
            onClick={() => remove(customer['cmr-uid'])}
            sx={{ width: 44, height: 44, color: 'var(--action)' }}
          >
            <DeleteIcon />
          </IconButton>
        </GridRow>
      ))}
    </ListBox>
  );
}
