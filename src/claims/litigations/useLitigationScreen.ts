import { useMemo, useState } from 'react';
import type { MediaRecord } from '../../content/media/mediaRecord';
import { fetchLitigationMedia, type MediaPage } from '../../content/media/mediaRequests';
import { requireCustomer } from '../../core/customers/customers';
import { useSavedRecord } from '../../core/lists/listNews';
import { listOfOne, onlyRecord } from '../../core/lists/recordLists';
import { dropLateDrafts, readTyped } from '../../core/page/dropLateDrafts';
import { useRead, useReading } from '../../core/reading/useRead';
import type { CustomerRecord } from '../../core/records/customer';
import type { HistoryEntry } from '../../core/store/historySlice';
import { addLitigationPictureToBreadcrumbs } from './litigationHistory';
import { changeDraftName, draftNameOf, type LitigationRecord } from './litigationRecord';
import { fetchLitigation } from './litigationRequests';

export type LitigationScreen = ReturnType<typeof useLitigationScreen>;

/**
 * One claim or ticket with its pictures and its customer, each read by itself, and what coming back needs.
 * @param id empty in the form of a new one, which has only its customer
 * @param canChange whether a form still opens for the record: else what was typed into it before is dropped
 * @param cmrUid the record's own customer without it
 */
export function useLitigationScreen(id: string, canChange: (record: LitigationRecord) => boolean, cmrUid?: string) {
  const litigation = useReading(async () => {
    const record = await readTyped(draftNameOf(id), fetchLitigation(id));
    if (!canChange(record)) dropLateDrafts(changeDraftName(id));
    return record;
  }, 'litigationList');
  const pictures = useReading(() => fetchLitigationMedia(id), 'mediaList');
  /** Known once the frame has said whether the screen loads or is restored. */
  const [isStarted, setIsStarted] = useState(false);
  const [savedCustomer, setSavedCustomer] = useSavedRecord<CustomerRecord>('customerList');
  const wantedUid = isStarted && !savedCustomer && (cmrUid ?? litigation.answer?.['cmr-uid']);
  const read = useRead(wantedUid, requireCustomer, 'customerList');
  const customer = savedCustomer ?? read.answer;

  async function restore(left: Partial<HistoryEntry>) {
    setSavedCustomer(onlyRecord(left.customerList));
    setIsStarted(true);
    if (!id) return;
    const saved = onlyRecord<LitigationRecord>(left.litigationList);
    const isOwn = saved?.['id-resource'] === id;
    await Promise.all([
      litigation.restore(isOwn ? saved : undefined),
      pictures.restore(isOwn ? (left.mediaList as MediaPage | undefined) : undefined),
    ]);
  }

  const entry = useMemo(
    () => ({
      litigationList: listOfOne(litigation.answer),
      customerList: listOfOne(customer),
      mediaList: pictures.answer,
    }),
    [litigation.answer, customer, pictures.answer],
  );

  return {
    id,
    litigation,
    pictures,
    customer: { ...read, answer: customer },
    /** For `Screen`. */
    history: { onFirstLoad: () => restore({}), restoreFromBreadcrumb: restore, breadcrumbsState: entry },
    addPicture: (picture: MediaRecord) => addLitigationPictureToBreadcrumbs(id, picture),
  };
}
