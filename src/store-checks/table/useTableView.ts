import { useCallback, useEffect, useState } from 'react';
import { useRead } from '../../core/reading/useRead';
import { selectedShelfUid } from '../../core/store/selectedShelf';
import { toIsoDate } from '../../core/values/dates';
import { typeOfCollection } from '../collections/collectionKinds';
import type { CollectionRecord } from '../collections/collectionRecords';
import { fetchCollectionTypes, fetchCollectionValueList } from '../collections/collectionRequests';
import { useCheckState, useOpenCheck } from '../collections/open/useOpenCheck';
import { firstView, type TableView } from './tableView';

async function fetchTypeCode(collection: CollectionRecord | undefined): Promise<string> {
  if (!collection) return '';
  const types = await fetchCollectionTypes(selectedShelfUid() ?? 0, collection['cmr-uid'], toIsoDate(new Date()));
  return typeOfCollection(types, collection)?.['clntp-code'] ?? '';
}

/** The view of the table, into which the check's type and the shelf levels are read unless it came back with them. */
export function useTableView() {
  const check = useOpenCheck();
  const isRead = useCheckState(({ collection }) => collection !== undefined);
  const [view, setView] = useState(firstView);
  const changeView = useCallback((change: Partial<TableView>) => setView((old) => ({ ...old, ...change })), []);

  const type = useRead(isRead && view.typeCode === undefined && check.id, () => fetchTypeCode(check.state.collection));
  const levelOptions = useRead(isRead && !view.levelOptions && 'levels', fetchCollectionValueList).answer;
  useEffect(() => {
    if (type.answer !== undefined) changeView({ typeCode: type.answer });
  }, [type.answer, changeView]);
  useEffect(() => {
    if (levelOptions) changeView({ levelOptions });
  }, [levelOptions, changeView]);

  return { view, changeView, typeFailure: type.failure && { failure: type.failure, retry: type.retry } };
}
