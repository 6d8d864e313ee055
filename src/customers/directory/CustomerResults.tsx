import { styled } from '@mui/material/styles';
import { type PropsWithChildren, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { Pagination } from '../../controls/lists/Pagination';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useAppSelector } from '../../core/store/appStore';
import { useScrollPosition } from '../../shell/screen/useScrollPosition';
import type { CustomerSearchState } from './search/useCustomerSearch';

/** The list alone scrolls: tabs, filters and pages stay at hand. */
export const CustomersScreenBody = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  height: 'calc(100dvh - var(--header-height))',
});

const CustomersListScroller = styled('div')({ flex: '1 1 auto', minHeight: 0, overflow: 'auto' });

interface CustomerResultsProps {
  search: CustomerSearchState;
  /** What is on display. Other customers than those of the search have no pages. */
  shown?: Pick<CustomerSearchState, 'customers' | 'isLoading' | 'failure' | 'load'>;
  scroll: number;
  setScroll: (position: number) => void;
  /** Id of the top of the cards, which a new page brings into view. */
  topId?: string;
  /** Under the cards. */
  footer?: ReactNode;
}

/** The cards of the customers found, which are the children, with their pages; or why there are none. */
export function CustomerResults(props: PropsWithChildren<CustomerResultsProps>) {
  const { search, shown = search } = props;
  const { t } = useTranslation();
  const pageSize = useAppSelector((state) => state.ui.settings.elementsPerPage);
  const scroller = useRef<HTMLDivElement>(null);
  useScrollPosition(scroller, props.scroll, props.setScroll);
  // New results begin at their top.
  useLayoutEffect(() => {
    if (search.isReplacing) return () => scroller.current?.scrollTo(0, 0);
  }, [search.isReplacing]);
  const isEmpty = !shown.isLoading && shown.customers.length === 0;

  return (
    <>
      <CustomersListScroller ref={scroller}>
        {shown.failure && <LoadFailure failure={shown.failure} retry={shown.load} />}
        {!isEmpty && props.children}
        {isEmpty && !shown.failure && <EmptyState label={t('no-client')} icone={ResourceKind.Client} />}
        {props.footer}
      </CustomersListScroller>
      {shown === search && (
        <Pagination
          curPage={search.page}
          totalPageNb={Math.ceil(search.total / pageSize) || 1}
          handlePageChange={search.showPage}
          scrollToTopCustomId={props.topId}
          paginationHeight="auto"
        />
      )}
    </>
  );
}
