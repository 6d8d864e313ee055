import { useRead } from '../../core/reading/useRead';
import { selectedShelfUid } from '../../core/store/selectedShelf';
import { toIsoDate } from '../../core/values/dates';
import { typeOfCollection } from '../collections/collectionKinds';
import type { CollectionRecord } from '../collections/collectionRecords';
import { fetchCollectionTypes, fetchCollectionValueList } from '../collections/collectionRequests';
import { useCheckState, useOpenCheck } from '../collections/open/useOpenCheck';

async function fetchTypeCode(collection?: CollectionRecord): Promise<string> {
  if (!collection) return '';
  const types = await fetchCollectionTypes(selectedShelfUid() ?? 0, collection['cmr-uid'], toIsoDate(new Date()));
  return typeOfCollection(types, collection)?.['clntp-code'] ?? '';
}

/**
 * Reads the check's type and the shelf's levels into the open check, so that a return to the table needs no connection.
 * Gives the state of the read of the type.
 */
export function useTypeAndLevels() {
  const check = useOpenCheck();
  const lacksType = useCheckState(({ collection, typeCode }) => collection && typeCode === undefined);
  const lacksLevels = useCheckState(({ collection, levelOptions }) => collection && !levelOptions);
  useRead(lacksLevels && 'levels', async () => check.show({ levelOptions: await fetchCollectionValueList() }));
  return useRead(lacksType && check.id, async () =>
    check.show({ typeCode: await fetchTypeCode(check.state.collection) }),
  );
}
