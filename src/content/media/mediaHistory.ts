import { addFirstToHistory, changeInHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import { changeInTurn } from '../../core/server/changeInTurn';
import type { MediaRecord } from './mediaRecord';
import { type MediaPage, updateMedia } from './mediaRequests';

/** The paths of the screens that list a picture: its customer's, its visit's, and the pages of its theme below both. */
function screensShowing(media: MediaRecord): string[] {
  const owners = [`/customer/${media['cmr-uid']}`, `/customer-delivered/${media['cmr-uid']}`];
  // A location's screen lists only pictures that are attached to the location itself.
  if (media['doc-assoc-table'] === 'CUSTOMER') owners.push(`/subcustomer/${media['cmr-uid']}`);
  if (media['doc-assoc-table'] === 'CALL_DATA') {
    owners.push(`/customer-interaction/${media['doc-assoc-dtb-id']},${media['doc-assoc-uid']}`);
  }
  return owners.flatMap((owner) => [owner, `${owner}/media/${media['dccla-dtb-id']},${media['dccla-uid']}`]);
}

/**
 * Shows a new picture on the earlier screens that list it. Those are recognised by their path: the screen of a claim or
 * of another picture names the same customer, but must not list the new one.
 */
export function addMediaToBreadcrumbs(media: MediaRecord): void {
  const paths = screensShowing(media);
  addFirstToHistory('mediaList', media, ({ path = '' }) => paths.includes(path));
}

/** Saves changes to a picture, and shows them on every screen. Sends the whole record, as the server demands. */
export const changeMedia = (media: MediaRecord, changes: MediaRecord): Promise<MediaRecord> =>
  changeInTurn(
    `media/${media['id-resource']}`,
    media,
    (newest) => updateMedia({ ...newest, ...changes }),
    (held) => replaceInHistory('mediaList', held),
  );

/** Replaces the pictures on the screen of a visit. */
export const showVisitMedia = (visitId: string, pictures: MediaPage) =>
  changeInHistory<MediaRecord>('mediaList', (list, { path }) =>
    path === `/customer-interaction/${visitId}` ? pictures : list,
  );

export const removeMediaFromBreadcrumbs = (media: MediaRecord) => removeFromHistory('mediaList', media);
