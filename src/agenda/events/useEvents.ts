import { useMemo, useRef, useState } from 'react';
import { useListDoubts } from '../../core/lists/doubtedLists';
import { useOnChange } from '../../core/page/useOnChange';
import { logError } from '../../core/server/envelope';
import { useAppSelector } from '../../core/store/appStore';
import { type AgendaEvent, earliestFirst, eventDate, eventKey, eventLastDate, isTask } from './agendaEvent';
import { isBeingSaved, useVisitChanges } from './eventChanges';
import { fetchTasks, fetchVisits } from './eventRequests';

interface EventQuestion {
  /** Both days belong to the period. */
  from: string;
  to: string;
  /** A colleague; without him the user himself. */
  usrUid?: string;
}

/** What the user did to events, by their key; null for one that he deleted. */
type Changes = Map<string, AgendaEvent | null>;

const keyOf = ({ from, to, usrUid = '' }: EventQuestion) => `${from} ${to} ${usrUid}`;

const withChanges = (events: AgendaEvent[], changes: Changes): AgendaEvent[] => [
  ...events.filter((event) => !changes.has(eventKey(event))),
  ...[...changes.values()].filter((event) => event !== null),
];

const visitsFirst = (one: AgendaEvent, other: AgendaEvent) => Number(isTask(one)) - Number(isTask(other));

/**
 * Visits and tasks of some days, earliest first. Only the latest load counts, and its answer takes back nothing that
 * the user did meanwhile. When one kind cannot be read the other shows, beside `failure`.
 */
export function useEvents(question: EventQuestion, isWanted = true) {
  const { from, to, usrUid } = question;
  const key = keyOf(question);
  const [held, setHeld] = useState<{ key?: string; events: AgendaEvent[]; failure?: Error }>({ events: [] });
  const [tries, setTries] = useState(0);
  const changes = useRef<Changes>(new Map());
  const shownUser = useRef(usrUid);

  // The key stands for the question; a try asks it again.
  useOnChange([key, tries, isWanted], () => {
    if (!isWanted) return;
    let isLatest = true;
    if (shownUser.current !== usrUid) changes.current.clear();
    shownUser.current = usrUid;
    // What is still being saved may be missing from the answer too.
    const sinceLoad = new Map([...changes.current].filter(([changed]) => isBeingSaved(changed)));
    changes.current = sinceLoad;
    const users = usrUid === undefined ? undefined : [usrUid];
    void Promise.allSettled([fetchVisits(from, to, undefined, users), fetchTasks(from, to, users)]).then(
      ([visits, tasks]) => {
        const failure = [visits, tasks].find((read) => read.status === 'rejected')?.reason;
        if (failure) logError(failure);
        if (!isLatest) return;
        setHeld((old) => {
          const former = old.key === key ? old.events : [];
          const read = [
            ...(visits.status === 'fulfilled' ? visits.value : former.filter((event) => !isTask(event))),
            ...(tasks.status === 'fulfilled' ? tasks.value : former.filter(isTask)),
          ];
          return { key, events: withChanges(read, sinceLoad), failure };
        });
      },
    );
    return () => {
      isLatest = false;
    };
  });

  const isLoading = held.key !== key;
  const events = useMemo(
    () =>
      (isLoading ? [] : held.events)
        .filter((event) => eventDate(event) <= to && eventLastDate(event) >= from)
        .sort((one, other) => earliestFirst(one, other) || visitsFirst(one, other)),
    [isLoading, held.events, from, to],
  );

  const change = (event: AgendaEvent, becomes: AgendaEvent | null) => {
    // The answer to a save may come when another user's agenda shows.
    if (shownUser.current !== usrUid) return;
    changes.current.set(eventKey(event), becomes);
    setHeld((old) => ({ ...old, events: withChanges(old.events, new Map([[eventKey(event), becomes]])) }));
  };
  // A report that was on its way when its screen was left: the next drag posts this record whole.
  const ownUid = useAppSelector((state) => state.user.usrUid);
  useVisitChanges((visit) => {
    if (String(visit['usr-uid']) === String(usrUid ?? ownUid) && !isBeingSaved(eventKey(visit))) change(visit, visit);
  });
  const refresh = () => setTries((count) => count + 1);
  useListDoubts((listName) => listName === 'visitList' && refresh());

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
    /** A new or changed event. */
    show: (event: AgendaEvent) => change(event, event),
    remove: (event: AgendaEvent) => change(event, null),
    /** Shows saved events until their question is answered. */
    restore: (saved: EventQuestion, events: AgendaEvent[]) => setHeld({ key: keyOf(saved), events }),
  };
}
