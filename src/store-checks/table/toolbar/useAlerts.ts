import { useState } from 'react';
import { useRead } from '../../../core/reading/useRead';
import type { CollectionAlertRecord, CollectionRecord } from '../../collections/collectionRecords';
import { fetchCollectionAlerts } from '../../collections/collectionRequests';
import { useCheckState } from '../../collections/open/useOpenCheck';

const none: CollectionAlertRecord[] = [];

const alertsOf = async (collection?: CollectionRecord) => (collection ? fetchCollectionAlerts(collection) : none);

/** The alerts that the server computes from the stored lines. Read again after each post, and kept when that fails. */
export function useAlerts() {
  const collection = useCheckState((state) => state.collection);
  const postCount = useCheckState((state) => state.postCount);
  const previous = useCheckState((state) => state.previous?.collection);
  const { answer, failure, isLoading, retry } = useRead(`after ${postCount} posts`, () => alertsOf(collection));
  const [alerts, setAlerts] = useState(none);
  if (answer && answer !== alerts) setAlerts(answer);

  return {
    alerts,
    previousAlerts: useRead(previous?.['id-resource'], () => alertsOf(previous)).answer ?? none,
    /** True when the alerts may not match what the server holds now. */
    areOld: failure !== undefined || (isLoading && postCount > 0),
    isLoading,
    reload: retry,
  };
}
