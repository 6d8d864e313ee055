import { useRead } from '../../core/reading/useRead';
import { useAppSelector } from '../../core/store/appStore';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { fetchVisitCoverage } from '../../customers/analyses/analysisRequests';
import { fetchSectorScores } from '../../customers/scores/scoreRequests';
import { loadPendingCollections, loadPendingLitigations, loadPendingOrders } from './pendingRequests';
import { usePendingList } from './usePendingList';

export type Dashboard = ReturnType<typeof useDashboard>;

/** What a tile opens. */
export type HomeViewName = 'orders' | 'collections' | 'litigations' | 'sectorReview' | 'report';

/** The figures of the tiles. Each is read by itself, so that none waits for another or fails with it. */
export function useDashboard(usrUid: string) {
  const config = useAppSelector((state) => state.user.config);
  const slfUid = useSelectedShelfUid();
  // A browser opens only six connections to a server: the longest chain asks first, the slowest answer last.
  const collections = usePendingList(
    config.collection.showModule && slfUid,
    (shelf, count) => loadPendingCollections(shelf, usrUid, count),
    'collectionList',
  );
  const orders = usePendingList(config.order.showModule && slfUid, (_, count) => loadPendingOrders(count), 'orderList');
  const litigations = usePendingList(
    config.litigation.showModule && slfUid,
    (_, count) => loadPendingLitigations(count),
    'litigationList',
  );
  const sector = useRead(config.collection.showModule && usrUid, fetchSectorScores);
  const coverage = useRead(usrUid, fetchVisitCoverage);

  return {
    config,
    hasShelf: slfUid !== undefined,
    reportAddress: config.kpiSector.showModule ? config.kpiSector.powerBIUrl : '',
    collections,
    orders,
    litigations,
    sector,
    coverage,
  };
}
