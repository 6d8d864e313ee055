import { subMonths } from 'date-fns/subMonths';
import { fetchLitigations } from '../../claims/litigations/litigationRequests';
import { emptyList, type ListResult } from '../../core/lists/recordLists';
import { toIsoDate } from '../../core/values/dates';
import { fetchOrders } from '../../orders/list/orderListRequests';
import { firstTypeOf } from '../../store-checks/collections/collectionKinds';
import type { CollectionRecord } from '../../store-checks/collections/collectionRecords';
import { fetchCollectionTypes, fetchShelfCollections } from '../../store-checks/collections/collectionRequests';

// Requests for what the last six months have left to validate or to settle. Without `count`, only the first page.

const sixMonthsAgo = () => toIsoDate(subMonths(new Date(), 6));

export const loadPendingOrders = (count?: number) =>
  fetchOrders({ count, status: '0', sort: '-date', condition: `date>=${sixMonthsAgo()}&` });

export const loadPendingLitigations = (count?: number) =>
  fetchLitigations({ count, status: '1', sort: '-date', condition: `lit-start-date>=${sixMonthsAgo()}&` });

/** The user's own checks of the 4P type; none on a shelf without that type. */
export async function loadPendingCollections(
  slfUid: number,
  usrUid: string,
  count?: number,
): Promise<ListResult<CollectionRecord>> {
  const type = firstTypeOf(await fetchCollectionTypes(slfUid, undefined, toIsoDate(new Date())), '4P_MENTREL');
  if (!type) return emptyList;
  return fetchShelfCollections({ typeUid: type['clntp-uid'], status: 0, count, usrUid, since: sixMonthsAgo() });
}
