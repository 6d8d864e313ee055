import { useMemo, useState } from 'react';
import { useAppSelector } from '../core/store/appStore';
import { useSelectedShelfUid } from '../core/store/selectedShelf';
import { type UserEntry, userEntry } from './colleagues/agendaUsers';
import type { AgendaEvent } from './events/agendaEvent';
import { useEvents } from './events/useEvents';
import { type ShownDay, useShownDay } from './time/useShownDay';
import { type DayRecord, weekPeriod } from './time/weeks';

export type AgendaMode = 'calendar' | 'list';

/** The agenda's state that the screen history keeps. */
interface SavedAgenda {
  activeMode: { mode: AgendaMode };
  /** Missing while a week loads. */
  visitList?: { resource: AgendaEvent[] };
  customData: { currDate: ShownDay };
  usersSelected: UserEntry[];
}

/** The state of the agenda: whose week shows, which one, and whether as a calendar or a list. */
export function useAgenda() {
  const signedIn = useAppSelector((state) => state.user.user);
  const userDefault = useMemo(() => userEntry(signedIn), [signedIn]);
  const hasShelf = useSelectedShelfUid() !== undefined;
  const [isEntered, setIsEntered] = useState(false);
  const [date, setDate] = useShownDay();
  const [mode, setMode] = useState<AgendaMode>('calendar');
  const [user, setUser] = useState(userDefault);

  const questionOf = (day: DayRecord, { userUid }: UserEntry) => ({
    ...weekPeriod(day),
    usrUid: userUid === userDefault.userUid ? undefined : userUid,
  });
  const question = questionOf(date, user);
  const week = useEvents(question, isEntered && hasShelf);
  const { events, isLoading } = week;

  const entry = useMemo(
    () =>
      ({
        activeMode: { mode },
        visitList: isLoading ? undefined : { resource: events },
        customData: { currDate: date },
        usersSelected: [user],
      }) satisfies SavedAgenda,
    [mode, isLoading, events, date, user],
  );

  /** Shows the saved state again: its events at once, while their week is read again. */
  const restore = ({ activeMode, visitList, customData, usersSelected }: Partial<SavedAgenda>) => {
    const day = customData?.currDate ?? date;
    const shown = usersSelected?.[0] ?? userDefault;
    setDate(day);
    setMode(activeMode?.mode ?? mode);
    setUser(shown);
    if (visitList) week.restore(questionOf(day, shown), visitList.resource);
    setIsEntered(true);
  };

  return {
    hasShelf,
    date,
    setDate,
    mode,
    setMode: (chosen: AgendaMode) => {
      setMode(chosen);
      week.refresh();
    },
    user,
    setUser,
    userDefault,
    isOwn: question.usrUid === undefined,
    week,
    entry,
    enter: () => setIsEntered(true),
    restore,
  };
}
