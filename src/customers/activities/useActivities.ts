import { useCallback, useMemo, useState } from 'react';
import { useNavigate } from 'react-router';
import { emptyList, type Identified } from '../../core/lists/recordLists';
import { useAppSelector } from '../../core/store/appStore';
import type { HistoryEntry } from '../../core/store/historySlice';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { chosenActivities } from './activityFilter';
import type { ActivityFilter, ActivityHost, ActivityKind, ActivityProps } from './activityKind';
import type { ActivityName } from './activityNames';
import { type ActivityView, startView, withPage } from './activityView';
import { customerRights } from './customerRights';
import { useActivityKinds } from './useActivityKinds';
import { useActivityLists } from './useActivityLists';
import { useActivityView } from './useActivityView';

export type Activities = ReturnType<typeof useActivities>;

type KnownToScreen = Pick<ActivityHost, 'cmrUid' | 'customer' | 'visit'> & { isCompact?: boolean };

/**
 * Everything that a screen needs to show a customer's activities: lists, open page, filters and creation.
 *
 * @param names the kinds to show, in order, as a constant array. Others are neither read nor saved.
 * @param onlyFirst reads only this many kinds, as long as it is set
 */
export function useActivities(names: readonly ActivityName[], known: KnownToScreen, onlyFirst?: number) {
  const navigate = useNavigate();
  const latestCount = useAppSelector((state) => state.user.config.global['number-element-last-activities']);
  const host = useHost(known);
  const kinds = useActivityKinds(names, { isOnVisit: host.visit !== undefined, isCompact: host.isCompact });
  const lists = useActivityLists(kinds, host, onlyFirst);
  const { view, setView, keepScroll } = useActivityView();
  const [creating, setCreating] = useState<ActivityName>();

  const kindNamed = (name?: string) => kinds.find((kind) => kind.name === name);
  const listOf = (kind: ActivityKind) => lists.listOf(kind.name).list ?? emptyList;
  const changeView = (change: Partial<ActivityView>) => setView((old) => ({ ...old, ...change }));
  const opened = useCallback(
    (old: ActivityView, page?: string) => withPage(old, page, kinds, host.isCompact),
    [kinds, host.isCompact],
  );
  const open = useCallback(
    (page?: string) => setView((old) => (old.open === page ? old : opened(old, page))),
    [opened, setView],
  );

  const propsOf = (kind: ActivityKind): ActivityProps<Identified> => ({
    host,
    list: listOf(kind),
    select: (selected) => setView((old) => ({ ...(old.open === kind.name ? old : opened(old, kind.name)), selected })),
  });

  const canCreate = (name: ActivityName) => {
    const kind = kindNamed(name);
    return kind?.creation?.isAllowed(host, listOf(kind)) ?? false;
  };
  const isOffered = (name: ActivityName) => kindNamed(name)?.creation?.isOffered?.(host) ?? canCreate(name);

  return {
    host,
    kinds,
    kindNamed,
    /** The state of a kind's list. Empty for a kind that the screen does not show. */
    listOf: lists.listOf,
    /**
     * Gives a complete list, for decisions that need one. While the list is loading or has failed, reads it again and
     * rejects if that fails.
     */
    wholeList: lists.wholeList,
    /** Reads a list again. */
    read: lists.read,
    countOf: (kind: ActivityKind) => (kind.countsTotal ? listOf(kind).xTotalCount : listOf(kind).resource.length),
    /** Gives the props that a kind's components all take: cards, page, and the button or dialog that adds a record. */
    propsOf,

    view,
    changeView,
    /** Saves scroll positions, to restore them at the return. Does not re-render. */
    keepScroll,
    /**
     * Opens the page with this name, of a kind or of the screen itself; without a name, the overview. Does nothing if
     * it is open.
     */
    open,
    openKind: kindNamed(view.open),
    filterOf: (kind: ActivityKind): ActivityFilter => ({
      period: view.period,
      setPeriod: (period) => changeView({ period, page: 0 }),
      group: view.groups[kind.name],
      setGroup: (group) => setView((old) => ({ ...old, groups: { ...old.groups, [kind.name]: group }, page: 0 })),
    }),
    /** The filtered records of a kind, before they are split into pages. */
    chosenOf: (kind: ActivityKind) => {
      const { isInPeriod, groups, name } = kind;
      const all = listOf(kind).resource;
      const group = groups?.choices.find(({ text }) => text === view.groups[name]);
      return isInPeriod ? chosenActivities(all, { period: view.period, isInPeriod, group, latestCount }) : all;
    },

    canCreate,
    /** Whether the create menu of a compact screen has an entry for a kind. */
    isOffered,
    /**
     * Starts adding a record. Does nothing for a kind with its own `Button`. Dialogs show in the screen's
     * `ActivityCreationDialog`.
     */
    startCreation: (name: ActivityName) => {
      const kind = kindNamed(name);
      if (!kind?.creation || !isOffered(name)) return;
      if ('Dialog' in kind.creation) setCreating(name);
      else if ('path' in kind.creation) void navigate(kind.creation.path(host));
      else if ('create' in kind.creation) void kind.creation.create({ ...propsOf(kind), navigate });
    },
    /** The kind whose creation dialog is open. */
    creating: kindNamed(creating),
    endCreation: () => setCreating(undefined),

    /** The state to put into the screen's history entry. `restore` reads it from there. */
    saved: useMemo(() => ({ ...lists.saved, view }), [lists.saved, view]),
    restore: (entry: HistoryEntry) => {
      const left = (entry.view as ActivityView | undefined) ?? startView();
      setView(() => opened(left, left.open));
      lists.restore(entry);
    },
  };
}

function useHost({ cmrUid, customer, visit, isCompact = false }: KnownToScreen): ActivityHost {
  const slfUid = useSelectedShelfUid();
  const user = useAppSelector((state) => state.user.user);
  const config = useAppSelector((state) => state.user.config);
  return useMemo(() => {
    const rights = customerRights({ customer, slfUid, user, config, visit });
    return { cmrUid, customer, slfUid, rights, visit, isCompact };
  }, [cmrUid, customer, slfUid, user, config, visit, isCompact]);
}
