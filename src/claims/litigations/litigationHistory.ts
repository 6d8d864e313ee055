import { addMediaToBreadcrumbs } from '../../content/media/mediaHistory';
import type { MediaRecord } from '../../content/media/mediaRecord';
import {
  addFirstToHistory,
  changeInHistory,
  isEntryOfCustomer,
  removeFromHistory,
} from '../../core/lists/historyLists';
import { withRecordReplaced } from '../../core/lists/recordLists';
import { pathPart } from '../../core/server/urls';
import type { HistoryEntry } from '../../core/store/historySlice';
import { elementKeyOf, type LitigationRecord } from './litigationRecord';

/** Whether the screen of this entry would list the record if it read its list again. */
function wouldList(entry: HistoryEntry, litigation: LitigationRecord): boolean {
  // Locations and their elements go by the path: a location's entry has its store as customer, an element's has none.
  const [, route, location, , , element] = entry.path?.split('/') ?? [];
  if (route !== 'subcustomer') return isEntryOfCustomer(entry, litigation['cmr-uid']);
  return location === pathPart(litigation['cmr-uid']) && (!element || element === pathPart(elementKeyOf(litigation)));
}

export const addLitigationToBreadcrumbs = (litigation: LitigationRecord) =>
  addFirstToHistory('litigationList', litigation, (entry) => wouldList(entry, litigation));

/** Updates a record on all screens of the history. Only its own screen reads `lit-code`, so each keeps what it has. */
export const updateLitigationInBreadcrumbs = (litigation: LitigationRecord) =>
  changeInHistory<LitigationRecord>('litigationList', (list) => {
    const former = list.resource.find((held) => held['id-resource'] === litigation['id-resource']);
    return withRecordReplaced(list, { ...litigation, 'lit-code': former?.['lit-code'] });
  });

export const removeLitigationFromBreadcrumbs = (id: string) =>
  removeFromHistory('litigationList', { 'id-resource': id });

/** Whether the entry is a screen of this claim or ticket. Records of other kinds may have the same id. */
const isScreenOf = (id: string, { path = '' }: HistoryEntry) =>
  /litigation|ticket/.test(path) && path.split('/').includes(pathPart(id));

/** Shows a new picture on the screens of its claim or ticket, and on its customer's. */
export function addLitigationPictureToBreadcrumbs(id: string, picture: MediaRecord): void {
  addMediaToBreadcrumbs(picture);
  addFirstToHistory('mediaList', picture, (entry) => isScreenOf(id, entry));
}
