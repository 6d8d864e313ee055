import { useEffect, useEffectEvent } from 'react';
import { fetchVisit } from '../../core/customers/customerActivities';
import type { VisitRecord } from '../../core/records/visit';
import { isRefusal } from '../../core/server/failureKinds';
import { inTurn } from '../../core/server/inTurn';
import { eventKey } from './agendaEvent';
import { replaceVisitInBreadcrumbs } from './eventHistory';
import { updateEvent } from './eventRequests';

/** Visits whose changes are under way: what the server last held, and how many changes have not ended. */
const changing = new Map<string, { latest: VisitRecord; count: number }>();
const followers = new Set<(visit: VisitRecord) => void>();

/** A validation whose answer was lost is refused the second time: what the server holds already counts as taken. */
async function save(visit: VisitRecord, change: Partial<VisitRecord>): Promise<VisitRecord> {
  try {
    return await updateEvent({ ...visit, ...change });
  } catch (failure) {
    const held = isRefusal(failure) ? await fetchVisit(visit['id-resource']).catch(() => undefined) : undefined;
    const members = Object.keys(change) as (keyof VisitRecord)[];
    if (held && members.every((member) => held[member] === change[member])) return held;
    throw failure;
  }
}

/**
 * Saves some members of a visit, and shows the answer on every screen. A visit is posted whole, so each change waits for
 * the one before and is laid over its answer: a start must not write the former report back. Rejects when not taken.
 */
export async function changeVisit(visit: VisitRecord, change: Partial<VisitRecord>): Promise<void> {
  const key = eventKey(visit);
  const queue = changing.get(key) ?? { latest: visit, count: 0 };
  changing.set(key, queue);
  queue.count += 1;
  try {
    await inTurn(`${key}/changes`, async () => {
      queue.latest = await save(queue.latest, change);
      replaceVisitInBreadcrumbs(queue.latest);
      for (const tell of followers) tell(queue.latest);
    });
  } finally {
    queue.count -= 1;
    if (queue.count === 0) changing.delete(key);
  }
}

/** Hands the screen its visit after each change, also after one that was sent before the screen came up. */
export function useVisitChanges(idResource: string, show: (visit: VisitRecord) => void): void {
  const showOwn = useEffectEvent((visit: VisitRecord) => {
    if (visit['id-resource'] === idResource) show(visit);
  });
  useEffect(() => {
    const tell = (visit: VisitRecord) => showOwn(visit);
    followers.add(tell);
    return () => void followers.delete(tell);
  }, []);
}
