import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MainListScreen } from '../../shell/screen/MainListScreen';
import { useCustomerBags } from '../bags/useCustomerBags';
import { CustomerResults, CustomersScreenBody } from './CustomerResults';
import { CustomerCardGrid } from './list/CustomerCardGrid';
import { CustomerBagMenu } from './search/CustomerBagMenu';
import { CustomerFilterChips } from './search/CustomerFilterChips';
import { customerSearchFormElements } from './search/customerFilterForm';
import { searchDirectory } from './search/customerQuery';
import { useCustomerSearch } from './search/useCustomerSearch';
import { rememberVisited } from './visitedCustomers';

const MOST_CONSULTED = 5;

/** The customers screen of the Mentrel edition: a grid of cards, filtered from the top bar and by the user's lists. */
export function MentrelCustomersScreen() {
  const { t } = useTranslation();
  const search = useCustomerSearch(searchDirectory);
  const lists = useCustomerBags();
  const [scroll, setScroll] = useState(0);
  const entry = useMemo(() => ({ ...search.saved, scroll }), [search.saved, scroll]);
  const chips = <CustomerFilterChips search={search} except={['customerBag']} />;

  return (
    <MainListScreen
      title={t('clients')}
      load={search.load}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={(left) => {
        search.restore(left);
        setScroll(left.scroll);
      }}
      greyBg={false}
      showAdvancedSearch
      advancedSearchFormElements={customerSearchFormElements(search.filter, lists)}
      onSubmitResearch={(_, values) => search.applyFilter(values)}
      clearAdvancedResearchData={() => search.applyFilter({})}
      chipComponent={chips}
      areasSizes={['4rem', 'auto', '4rem']}
    >
      <CustomersScreenBody>
        <div style={{ flexShrink: 0, padding: '0 0.75rem' }}>
          {chips}
          <div style={{ padding: '0.5rem 0' }}>
            <CustomerBagMenu lists={lists} customerBag={search.filter.customerBag} setCustomerBag={search.chooseBag} />
          </div>
        </div>
        <CustomerResults search={search} scroll={scroll} setScroll={setScroll}>
          <CustomerCardGrid
            customers={search.customers}
            isLoading={search.isLoading}
            onConsulted={({ code }) => rememberVisited(code, MOST_CONSULTED)}
          />
        </CustomerResults>
      </CustomersScreenBody>
    </MainListScreen>
  );
}
