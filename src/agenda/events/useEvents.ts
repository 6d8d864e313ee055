import { useMemo, useState } from 'react';
import { fetchVisit } from '../../core/customers/customerActivities';
import { readWithNews, useListNews, withNews } from '../../core/lists/listNews';
import { lookForTyped } from '../../core/page/dropLateDrafts';
import { useToday } from '../../core/page/useClock';
import { useOnChange } from '../../core/page/useOnChange';
import { useOnlineStatus } from '../../core/page/useOnlineStatus';
import { logError } from '../../core/server/envelope';
import { useAppSelector } from '../../core/store/appStore';
import { type AgendaEvent, earliestFirst, eventDate, eventLastDate, isSameEvent, isTask } from './agendaEvent';
import { eventsBeingMoved } from './eventChanges';
import { agendaOfUser, withEvent } from './eventHistory';
import { fetchTask, fetchTasks, fetchVisits } from './eventRequests';

interface EventQuestion {
  /** Both days belong to the period. */
  from: string;
  to: string;
  /** A colleague; without him the user himself. */
  usrUid?: string;
}

const keyOf = ({ from, to, usrUid = '' }: EventQuestion) => `${from} ${to} ${usrUid}`;

/** When one kind cannot be read, the other comes beside the failure. */
async function readEvents({ from, to, usrUid }: EventQuestion, owner: unknown) {
  const users = usrUid === undefined ? undefined : [usrUid];
  const [visits, tasks] = await Promise.allSettled([
    fetchVisits(from, to, undefined, users),
    fetchTasks(from, to, users),
  ]);
  if (visits.status === 'fulfilled') lookForTyped('visit', visits.value, fetchVisit);
  if (tasks.status === 'fulfilled') lookForTyped('task', tasks.value, fetchTask);
  const failure = [visits, tasks].find((read) => read.status === 'rejected')?.reason;
  if (failure) logError(failure);
  return {
    ...agendaOfUser(owner, [
      ...(visits.status === 'fulfilled' ? visits.value : []),
      ...(tasks.status === 'fulfilled' ? tasks.value : []),
    ]),
    failure,
    isUnread: (event: AgendaEvent) => (isTask(event) ? tasks : visits).status === 'rejected',
  };
}

const visitsFirst = (one: AgendaEvent, other: AgendaEvent) => Number(isTask(one)) - Number(isTask(other));

/**
 * Visits and tasks of some days, earliest first, as the latest load and what was saved since then leave them. When one
 * kind cannot be read, the other shows beside `failure`. Each new day reads them again.
 */
export function useEvents(question: EventQuestion, isWanted = true) {
  const { from, to, usrUid } = question;
  const key = keyOf(question);
  const [held, setHeld] = useState<{ key?: string; events: AgendaEvent[]; failure?: Error }>({ events: [] });
  const [tries, setTries] = useState(0);
  const ownUid = useAppSelector((state) => state.user.usrUid);
  const owner = usrUid ?? ownUid;
  const refresh = () => setTries((count) => count + 1);

  // The key stands for the question; a try asks it again.
  useOnChange([key, tries, isWanted, useToday()], () => {
    if (!isWanted) return;
    let isLatest = true;
    void readWithNews('visitList', () => readEvents(question, owner)).then((read) => {
      if (!isLatest) return;
      // The server may not yet have what shows at its new time.
      const { resource } = eventsBeingMoved().reduce(withEvent, read);
      setHeld((old) => {
        const former = old.key === key ? old.events.filter(read.isUnread) : [];
        const others = former.filter((event) => !resource.some((other) => isSameEvent(event, other)));
        return { key, events: [...others, ...resource], failure: read.failure };
      });
    });
    return () => {
      isLatest = false;
    };
  });
  // A tablet wakes up before its network does.
  useOnChange([useOnlineStatus()], () => {
    if (held.failure) refresh();
  });
  useListNews((news) => {
    if (news.listName !== 'visitList') return;
    const changed = (events: AgendaEvent[]) => withNews(agendaOfUser(owner, events), news.change);
    setHeld((old) => ({ ...old, events: changed(old.events).resource }));
    if (changed(held.events).forceReload) refresh();
  });

  const isLoading = held.key !== key;
  const events = useMemo(
    () =>
      (isLoading ? [] : held.events)
        .filter((event) => eventDate(event) <= to && eventLastDate(event) >= from)
        .sort((one, other) => earliestFirst(one, other) || visitsFirst(one, other)),
    [isLoading, held.events, from, to],
  );

  return {
    events,
    isLoading,
    failure: isLoading ? undefined : held.failure,
    /** Reads again while the events stay on display. */
    refresh,
    /** Reads again from nothing. */
    reload: () => {
      setHeld({ events: [] });
      refresh();
    },
    /** Shows saved events until their question is answered. */
    restore: (saved: EventQuestion, events: AgendaEvent[]) => setHeld({ key: keyOf(saved), events }),
  };
}
