import { emptyList, type ListResult } from '../../core/lists/recordLists';
import { toIsoDate } from '../../core/values/dates';
import { collectionModels, firstTypeOf } from './collectionKinds';
import type { CollectionRecord, CollectionTypeRecord } from './collectionRecords';
import { fetchCollectionTypes, fetchCustomerCollections } from './collectionRequests';

/** A customer's store checks, and the types of check on offer there today. The history entry keeps both. */
interface CustomerCollections extends ListResult<CollectionRecord> {
  types?: CollectionTypeRecord[];
}

export const typesOf = (list: CustomerCollections) => list.types ?? [];

/** The models of which a check can be made today. */
export const offeredModels = (list: CustomerCollections) =>
  collectionModels.filter((model) => firstTypeOf(typesOf(list), model));

export async function fetchOfferedCollections(cmrUid: string, slfUid: number): Promise<CustomerCollections> {
  const types = await fetchCollectionTypes(slfUid, cmrUid, toIsoDate(new Date()));
  const typeUids = collectionModels.flatMap((model) => firstTypeOf(types, model)?.['clntp-uid'] ?? []);
  // Without any type the server would answer with inventories too.
  const list = typeUids.length > 0 ? await fetchCustomerCollections(cmrUid, typeUids, 1000) : emptyList;
  return { ...list, types };
}
