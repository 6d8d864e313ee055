import { useRead } from '../../core/reading/useRead';
import { useAppSelector } from '../../core/store/appStore';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { fetchVisitCoverage } from '../../customers/analyses/analysisRequests';
import { fetchSectorScores } from '../../customers/scores/scoreRequests';
import { loadPendingCollections, loadPendingLitigations, loadPendingOrders } from './pendingRequests';
import { usePendingList } from './usePendingList';

export type Dashboard = ReturnType<typeof useDashboard>;

/** The views that the tiles open. */
export type HomeViewName = 'orders' | 'collections' | 'litigations' | 'sectorReview' | 'report';

/** Reads the figures of the tiles, each by itself, so that none waits for another or fails with it. */
export function useDashboard(usrUid: string) {
  const config = useAppSelector((state) => state.user.config);
  const slfUid = useSelectedShelfUid();
  // A browser opens only six connections to a server: the longest chain of requests comes first, the slowest last.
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
