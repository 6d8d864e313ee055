import { hasMembers } from '../../core/server/createOnce';
import { translator } from '../../core/translator';
import { keysOf } from '../../core/values/objects';
import type { CollectionModel, CollectionRecord, CollectionTypeRecord } from './collectionRecords';

const routes: Record<CollectionModel, string> = { '4P_MENTREL': 'collection-4p', FAMILY_MENTREL: 'collection-family' };

export const collectionModels = keysOf(routes);

/** The first part of the address at which checks of this type open; empty for a type that the app does not know. */
export const collectionRouteForType = (type?: CollectionTypeRecord): string =>
  routes[type?.['clntp-code'] as CollectionModel] ?? '';

export const firstTypeOf = (types: readonly CollectionTypeRecord[], model: CollectionModel) =>
  types.find((type) => type['clntp-code'] === model);

export const typeOfCollection = (types: readonly CollectionTypeRecord[], collection: CollectionRecord) =>
  types.find((type) => hasMembers(collection, { 'clntp-uid': type['clntp-uid'] }));

/** Whether the check can still be filled in. Some servers write its status as a text. */
export const isInProgress = (collection: CollectionRecord | undefined) => Number(collection?.status) === 0;

const statuses = [
  { color: 'var(--secondary)', text: 'in-progress' },
  { color: 'var(--primary)', text: 'to-send' },
  { color: 'var(--success)', text: 'sent' },
  { color: 'var(--action)', text: 'sent-host' },
];

/** The colour and text of a check's status; both are missing for a status that the app does not know. */
export function collectionStatusStyle({ status }: CollectionRecord): { color?: string; text?: string } {
  const known = statuses[status];
  return known ? { color: known.color, text: translator.t(known.text) } : {};
}
