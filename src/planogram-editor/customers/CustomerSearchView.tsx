import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import type { CustomerRecord } from '../../core/records/customer';
import { BriselPagination } from '../layout/BriselPagination';
import { RowList } from '../layout/cards';
import { EmptyListNotice, LoadFailureNotice } from '../layout/listNotices';
import { PlaceholderRows } from '../layout/PlaceholderRows';
import { BriselCustomerCard, BriselCustomerCardSkeleton } from './BriselCustomerCard';
import { CustomerFilters } from './CustomerFilters';
import { rememberVisitedCustomer } from './customerSearchRequests';
import type { CustomerSearchState } from './useCustomerSearch';

const TOP_ID = 'cutomer-list-scroll-top';

const BriselTabList = styled(Tabs)({
  minHeight: 44,
  borderBottom: '1px solid var(--divider)',
  '& .MuiTabs-indicator': { backgroundColor: 'var(--red-logo)' },
  '& .MuiTab-root': {
    minWidth: 0,
    minHeight: 44,
    padding: '0 0.75rem',
    fontSize: 14,
    fontWeight: 'bold',
    color: 'var(--primary)',
  },
});

const rowLook = {
  display: 'block',
  width: '100%',
  font: 'inherit',
  '&:hover': { backgroundColor: '#f7f7f7' },
  '&[aria-current=true]': { backgroundColor: 'var(--text-link-light)' },
};

interface CustomerSearchViewProps {
  search: CustomerSearchState;
  /** Called with the customer that is tapped. Without `pick` a tap opens the customer's screen. */
  pick?: (customer: CustomerRecord) => void;
  selectedCmr?: CustomerRecord;
}

/** Two tabs, the shelf's customers and the last consulted ones, for the search screen and the picker. */
export function CustomerSearchView(props: CustomerSearchViewProps) {
  const { t } = useTranslation();
  const { search } = props;
  const isSearching = search.tab === 'customers';

  return (
    <Box id={TOP_ID} sx={{ padding: { xs: '0.5rem', sm: '0.5rem 1rem' } }}>
      <BriselTabList
        value={search.tab}
        onChange={(_event, tab) => search.chooseTab(tab)}
        sx={{ marginBottom: isSearching ? 0 : '0.75rem' }}
      >
        <Tab value="customers" label={t('app:customers')} />
        <Tab value="lastConsulted" label={t('customer:last-consulted')} />
      </BriselTabList>
      {isSearching && <CustomerFilters search={search} />}
      <CustomerRows {...props} />
      {isSearching && <BriselPagination {...search.pagination} scrollToTopCustomId={TOP_ID} />}
    </Box>
  );
}

function CustomerRows({ search, pick, selectedCmr }: CustomerSearchViewProps) {
  const { t } = useTranslation();
  const { answer: customers, failure, retry } = search.customers;

  if (failure) return <LoadFailureNotice retry={retry} />;
  if (!customers) {
    return (
      <PlaceholderRows count={24}>
        <BriselCustomerCardSkeleton />
      </PlaceholderRows>
    );
  }
  if (customers.length === 0) return <EmptyListNotice label={t('customer:no-customer')} />;
  return (
    <RowList>
      {customers.map((customer) => (
        <li key={customer['cmr-uid']}>
          <ButtonBase
            {...(!pick && customer['@href'] && { component: Link, to: customer['@href'] })}
            aria-current={customer['cmr-uid'] === selectedCmr?.['cmr-uid']}
            onClick={() => {
              rememberVisitedCustomer(customer.code);
              pick?.(customer);
            }}
            sx={rowLook}
          >
            <BriselCustomerCard customer={customer} />
          </ButtonBase>
        </li>
      ))}
    </RowList>
  );
}
