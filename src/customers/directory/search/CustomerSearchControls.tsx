import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { lowScreen } from '../../../controls/breakpoints';
import { SearchBox } from '../../../controls/filters/SearchBox';
import { useAppSelector } from '../../../core/store/appStore';
import type { CustomerBags } from '../../bags/useCustomerBags';
import { AdvancedFilterButton } from '../AdvancedFilterButton';
import { CustomerBagMenu } from './CustomerBagMenu';
import { CustomerFilterChips } from './CustomerFilterChips';
import { CustomerSortChip } from './CustomerSortChip';
import { customerSearchFormElements } from './customerFilterForm';
import type { CustomerSearchState } from './useCustomerSearch';

interface CustomerSearchControlsProps {
  search: CustomerSearchState;
  lists: CustomerBags;
  /** Shown at the right of the search box. */
  action?: ReactNode;
  /** Shows only the value of a filter on its chip, without its name. */
  shortChips?: boolean;
  zIndex?: number;
}

/** Puts all controls on one line when the screen is low. */
const Lines = styled('div')({ [lowScreen]: { display: 'flex', gap: '0.5rem' } });

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0 0.5rem',
  minHeight: 44,
  [lowScreen]: { flex: '0 0 55%', minWidth: 0, flexWrap: 'nowrap', whiteSpace: 'nowrap' },
});

/** Stays on one line, and scrolls sideways on a phone. */
const FilterRow = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: 44,
  overflowX: 'auto',
  scrollbarWidth: 'none',
  '& > *': { flexShrink: 0 },
});

/**
 * The controls above a list of customers: search by name, own lists, further filters, sort order, and chips for the
 * filters in use.
 */
export function CustomerSearchControls(props: CustomerSearchControlsProps) {
  const { search, lists, action, shortChips, zIndex } = props;
  const { t } = useTranslation();
  const displayStoreScore = useAppSelector((state) => state.user.config.perfectStore.showModule);

  // Leaves out name and list, which show in the search box and on a chip of their own.
  const chips = <CustomerFilterChips search={search} except={['name', 'customerBag']} isShort={shortChips} />;

  return (
    <>
      <Lines>
        <Row>
          <SearchBox
            value={search.filter.name}
            onSearch={search.searchName}
            loading={search.phase !== 'settled'}
            placeholder={t('search-by-name')}
            width="420px"
            height="2rem"
          />
          {action}
        </Row>
        <FilterRow>
          <CustomerBagMenu
            lists={lists}
            customerBag={search.filter.customerBag}
            setCustomerBag={search.chooseBag}
            zIndex={zIndex}
          />
          <AdvancedFilterButton
            advancedSearchFormElements={customerSearchFormElements(search.filter, lists)}
            onSubmitResearch={(_, values) => search.applyFilter(values)}
            clearAdvancedResearchData={() => search.applyFilter({})}
            chipComponent={chips}
            whiteBg
            zIndex={zIndex}
          />
          <div style={{ marginLeft: 'auto' }}>
            <CustomerSortChip
              sort={search.sort}
              setSort={search.changeSort}
              displayStoreScore={displayStoreScore}
              zIndex={zIndex}
            />
          </div>
        </FilterRow>
      </Lines>
      {chips}
    </>
  );
}
