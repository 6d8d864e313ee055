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
 * All that a screen needs to show a customer's activities, whatever it looks like: lists, open page, filters, creation.
 *
 * @param names its kinds in its order, as a constant. Any other is neither read, saved nor shown.
 * @param onlyFirst while it is given, the kinds after that many are not read yet.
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
    /** How a list stands. One that the screen does not show is empty. */
    listOf: lists.listOf,
    /** For a decision that rests on a list: one that is under way or has failed is read again. Rejects if that fails. */
    wholeList: lists.wholeList,
    /** Reads a list again. */
    read: lists.read,
    countOf: (kind: ActivityKind) => (kind.countsTotal ? listOf(kind).xTotalCount : listOf(kind).resource.length),
    /** What cards, page and creation of a kind get from the screen. */
    propsOf,

    view,
    changeView,
    /** Notes where a list was scrolled to, for the return; it draws nothing. */
    keepScroll,
    /** Shows the page of a kind or one of the screen's own, by its name, unless it is open; without any, the overview. */
    open,
    openKind: kindNamed(view.open),
    filterOf: (kind: ActivityKind): ActivityFilter => ({
      period: view.period,
      setPeriod: (period) => changeView({ period, page: 0 }),
      group: view.groups[kind.name],
      setGroup: (group) => setView((old) => ({ ...old, groups: { ...old.groups, [kind.name]: group }, page: 0 })),
    }),
    /** The records that the filters leave, not yet cut into pages. */
    chosenOf: (kind: ActivityKind) => {
      const { isInPeriod, groups, name } = kind;
      const all = listOf(kind).resource;
      const group = groups?.choices.find(({ text }) => text === view.groups[name]);
      return isInPeriod ? chosenActivities(all, { period: view.period, isInPeriod, group, latestCount }) : all;
    },

    canCreate,
    /** Whether a compact screen's create menu has an entry for it. */
    isOffered,
    /** A kind with a `Button` of its own starts only there. Dialogs show in the screen's `ActivityCreationDialog`. */
    startCreation: (name: ActivityName) => {
      const kind = kindNamed(name);
      if (!kind?.creation || !isOffered(name)) return;
      if ('Dialog' in kind.creation) setCreating(name);
      else if ('path' in kind.creation) void navigate(kind.creation.path(host));
      else if ('create' in kind.creation) void kind.creation.create({ ...propsOf(kind), navigate });
    },
    /** The kind whose dialog is open. */
    creating: kindNamed(creating),
    endCreation: () => setCreating(undefined),

    /** Belongs into the screen's history entry, from which `restore` takes it back. */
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
