import { styled } from '@mui/material/styles';
import { useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { Pagination } from '../../controls/lists/Pagination';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useAppSelector } from '../../core/store/appStore';
import { useScrollPosition } from '../../shell/screen/useScrollPosition';
import type { CustomerBagRecord } from '../bags/customerBagRecord';
import { CustomerListGrid, customerListTopId } from './list/CustomerListGrid';
import { PlanningBar } from './PlanningBar';
import type { Directory } from './useDirectory';
import { usePlanningSelection } from './usePlanningSelection';
import { rememberVisited } from './visitedCustomers';

interface DirectoryListProps {
  directory: Directory;
  bags: CustomerBagRecord[];
  reloadBags: () => unknown;
}

const CustomersListScroller = styled('div')({ flex: '1 1 auto', minHeight: 0, overflow: 'auto' });

/** The customers on display with their pages, and the choice of those to visit. */
export function DirectoryList({ directory, bags, reloadBags }: DirectoryListProps) {
  const { t } = useTranslation();
  const { search, isShowingVisited } = directory;
  const { customers, isLoading, failure, load } = directory.shown;
  const selection = usePlanningSelection();
  const pageSize = useAppSelector((state) => state.ui.settings.elementsPerPage);
  const scroller = useRef<HTMLDivElement>(null);
  useScrollPosition(scroller, directory.scroll, directory.setScroll);
  // New results begin at their top.
  useLayoutEffect(() => {
    if (search.isReplacing) return () => scroller.current?.scrollTo(0, 0);
  }, [search.isReplacing]);
  const isEmpty = !isLoading && customers.length === 0;

  return (
    <>
      <CustomersListScroller ref={scroller}>
        {failure && <LoadFailure failure={failure} retry={load} />}
        {!isEmpty && (
          <CustomerListGrid
            loading={isLoading}
            cmrList={customers}
            lastEightVisited={rememberVisited}
            listBag={bags}
            callbackUpdate={reloadBags}
            isPS={directory.tab === 'perfectStore'}
            selected={selection.selected}
            handleSelect={selection.toggle}
            handleSelectAllClick={(isSelected) =>
              selection.toggleAll(
                customers.map((customer) => String(customer['cmr-uid'])),
                isSelected,
              )
            }
          />
        )}
        {isEmpty && !failure && <EmptyState label={t('no-client')} icone={ResourceKind.Client} />}
        <PlanningBar count={selection.selected.length} cancel={selection.clear} />
      </CustomersListScroller>
      {!isShowingVisited && (
        <Pagination
          curPage={search.page}
          totalPageNb={Math.ceil(search.total / pageSize) || 1}
          handlePageChange={search.showPage}
          scrollToTopCustomId={customerListTopId}
          paginationHeight="auto"
        />
      )}
    </>
  );
}
