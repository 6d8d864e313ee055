import { styled } from '@mui/material/styles';
import { type PropsWithChildren, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useScrollPosition } from '../../shell/screen/useScrollPosition';
import { SearchPagination } from './search/SearchPagination';
import type { CustomerSearchState } from './search/useCustomerSearch';

/** The list alone scrolls: tabs, filters and pages stay at hand. */
export const CustomersScreenBody = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  height: 'var(--below-header)',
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
  const scroller = useRef<HTMLDivElement>(null);
  useScrollPosition(scroller, props.scroll, props.setScroll);
  // New results begin at their top.
  useLayoutEffect(() => {
    if (search.phase === 'replacing') return () => scroller.current?.scrollTo(0, 0);
  }, [search.phase]);
  const isEmpty = !shown.isLoading && shown.customers.length === 0;

  return (
    <>
      <CustomersListScroller ref={scroller}>
        {shown.failure && <LoadFailure failure={shown.failure} retry={shown.load} />}
        {!isEmpty && props.children}
        {isEmpty && !shown.failure && <EmptyState label={t('no-client')} icone={ResourceKind.Client} />}
        {props.footer}
      </CustomersListScroller>
      {shown === search && <SearchPagination search={search} topId={props.topId} />}
    </>
  );
}
