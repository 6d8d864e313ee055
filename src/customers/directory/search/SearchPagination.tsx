import { Pagination } from '../../../controls/lists/Pagination';
import { useAppSelector } from '../../../core/store/appStore';
import type { CustomerSearchState } from './useCustomerSearch';

/**
 * The page buttons of a customer search. `topId` is the id of the element that is scrolled into view when the page
 * changes.
 */
export function SearchPagination({ search, topId }: { search: CustomerSearchState; topId?: string }) {
  const pageSize = useAppSelector((state) => state.ui.settings.elementsPerPage);
  return (
    <Pagination
      curPage={search.page}
      totalPageNb={Math.ceil(search.total / pageSize)}
      handlePageChange={search.showPage}
      scrollToTopCustomId={topId}
      paginationHeight="auto"
    />
  );
}
