import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LitigationSummaryCard } from '../../../claims/litigations/cards/LitigationSummaryCard';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { Pagination } from '../../../controls/lists/Pagination';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { SurfaceBox } from '../../../controls/SurfaceBox';
import { cutPage, type Identified } from '../../../core/lists/recordLists';
import { useRead } from '../../../core/reading/useRead';
import { OrderList } from '../../../orders/list/OrderList';
import { ProductCollectionList } from '../../../store-checks/collections/cards/CollectionList';
import type { Dashboard } from '../useDashboard';
import type { PendingList } from '../usePendingList';

const PAGE_SIZE = 20;
const TOP_ID = 'top-customer-detail';

interface PendingListViewProps {
  name: 'orders' | 'collections' | 'litigations';
  dashboard: Dashboard;
}

/** The records that an activity tile counts; each card names its customer. */
export function PendingListView({ name, dashboard: { orders, collections, litigations } }: PendingListViewProps) {
  const { t } = useTranslation();
  switch (name) {
    case 'orders':
      return <Pages list={orders}>{(page) => <OrderList orderList={page} isHomePage />}</Pages>;
    case 'collections':
      return (
        <Pages list={collections}>
          {(page) => <ProductCollectionList collectionList={page} bigCard modeList isHomePage />}
        </Pages>
      );
    case 'litigations':
      if (litigations.total === 0) return <EmptyState icone={ResourceKind.Litigation} label={t('no-litigation')} />;
      return (
        <Pages list={litigations}>
          {(page) =>
            page.map((claim, index) => (
              <LitigationSummaryCard
                key={claim['id-resource']}
                litigation={claim}
                isHomePage
                $divider={index < page.length - 1}
              />
            ))
          }
        </Pages>
      );
  }
}

interface PagesProps<Item extends Identified> {
  list: PendingList<Item>;
  children: (page: Item[]) => ReactNode;
}

/** Shows a list in pages, cut on the device. The records that the tile has read show at once, while the rest loads. */
function Pages<Item extends Identified>({ list, children }: PagesProps<Item>) {
  const [wantedPage, setWantedPage] = useState(0);
  const rest = useRead(list.isPartial && 'rest', list.readWhole);
  const total = list.isPartial ? list.total : list.records.length;
  const { records, page, pageCount } = cutPage(list.records, wantedPage, PAGE_SIZE, total);
  const lacksRecords = list.isPartial && records.length < PAGE_SIZE;

  return (
    <div
      id={TOP_ID}
      style={{ boxSizing: 'border-box', width: '100%', maxWidth: '75rem', margin: '0 auto', padding: '0.5rem' }}
    >
      <SurfaceBox sx={{ padding: '0.5rem' }}>
        {(records.length > 0 || !lacksRecords) && children(records)}
        {lacksRecords &&
          (rest.failure ? <LoadFailure failure={rest.failure} retry={rest.retry} /> : <ListSkeleton count={2} />)}
      </SurfaceBox>
      <Pagination
        curPage={page}
        totalPageNb={pageCount}
        handlePageChange={setWantedPage}
        scrollToTopCustomId={TOP_ID}
        paginationHeight="6rem"
      />
    </div>
  );
}
