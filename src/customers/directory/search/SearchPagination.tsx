import { Pagination } from '../../../controls/lists/Pagination';
import { useAppSelector } from '../../../core/store/appStore';
import type { CustomerSearchState } from './useCustomerSearch';

/** The pages of the customers found. `topId` names the element that a new page brings into view. */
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
