import { styled } from '@mui/material/styles';
import { type PropsWithChildren, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useScrollPosition } from '../../shell/screen/useScrollPosition';
import { SearchPagination } from './search/SearchPagination';
import type { CustomerSearchState } from './search/useCustomerSearch';

/** The body of a customers screen. Only the list scrolls: tabs, filters and page buttons stay in sight. */
export const CustomersScreenBody = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  height: 'var(--below-header)',
});

const CustomersListScroller = styled('div')({ flex: '1 1 auto', minHeight: 0, overflow: 'auto' });

interface CustomerResultsProps {
  search: CustomerSearchState;
  /** The customers to show in place of those of the search. They have no pages. */
  shown?: Pick<CustomerSearchState, 'customers' | 'isLoading' | 'failure' | 'load'>;
  scroll: number;
  setScroll: (position: number) => void;
  /** The id of the top of the cards, which is scrolled into view when the page changes. */
  topId?: string;
  /** Shown below the cards. */
  footer?: ReactNode;
}

/** Shows the cards of the customers found (`children`) with page buttons, or says why there are none. */
export function CustomerResults(props: PropsWithChildren<CustomerResultsProps>) {
  const { search, shown = search } = props;
  const { t } = useTranslation();
  const scroller = useRef<HTMLDivElement>(null);
  useScrollPosition(scroller, props.scroll, props.setScroll);
  // Scrolls to the top when new results replace the old ones.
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
