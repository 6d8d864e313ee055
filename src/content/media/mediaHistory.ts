import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import type { MediaRecord } from './mediaRecord';

/** The screens whose lists hold a picture: its customer's, its visit's, and the pages of its theme below both. */
function screensShowing(media: MediaRecord): string[] {
  const owners = [`/customer/${media['cmr-uid']}`, `/customer-delivered/${media['cmr-uid']}`];
  if (media['doc-assoc-table'] === 'CALL_DATA') {
    owners.push(`/customer-interaction/${media['doc-assoc-dtb-id']},${media['doc-assoc-uid']}`);
  }
  return owners.flatMap((owner) => [owner, `${owner}/media/${media['dccla-dtb-id']},${media['dccla-uid']}`]);
}

/**
 * Shows a new picture on the screens behind, whatever it is attached to. They are told by their address: the screen of
 * a claim or of another picture names the same customer, and must not get it.
 */
export function addMediaToBreadcrumbs(media: MediaRecord): void {
  const paths = screensShowing(media);
  addFirstToHistory('mediaList', media, { where: ({ path = '' }) => paths.includes(path) });
}

export const replaceMediaInBreadcrumbs = (media: MediaRecord) => replaceInHistory('mediaList', media);

export const removeMediaFromBreadcrumbs = (media: MediaRecord) => removeFromHistory('mediaList', media);
