import type { CacheSnapshot } from 'virtua';
import type { Identified } from '../../core/lists/recordLists';
import { omitKeys } from '../../core/values/objects';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import { latestActivities } from './activityFilter';
import type { ActivityKind } from './activityKind';
import type { ActivityName } from './activityNames';

/** Where the user is on a screen with activities, and what he narrowed its lists to. */
export interface ActivityView {
  /** The page on display: the name of a kind, or one that the screen gives to a page of its own. None is the overview. */
  open?: string;
  /** The page whose period, page number and choice are kept: he finds them again when he only looked at the overview. */
  filtered?: string;
  period: ActivityDateFilter;
  /** From 0. */
  page: number;
  /** The chips chosen, by kind. */
  groups: Partial<Record<ActivityName, string>>;
  selected?: Identified;
  overviewScroll: number;
  /** Of the column beside the overview, on a screen that has one. */
  asideScroll: number;
  pageScroll: number;
  /** Of the cards of a long list, as far as they were drawn: `pageScroll` counts in them. */
  cardHeights?: CacheSnapshot;
}

export const startView = (): ActivityView => ({
  period: latestActivities(),
  page: 0,
  groups: {},
  overviewScroll: 0,
  asideScroll: 0,
  pageScroll: 0,
});

const atTop = { pageScroll: 0, cardHeights: undefined };

/** On the compact screens no kind has a rule of its own: each page keeps its filter until another one is opened. */
export function withPage(
  view: ActivityView,
  open: string | undefined,
  kinds: readonly ActivityKind[],
  isCompact = false,
): ActivityView {
  if (open === undefined) return { ...view, open, ...atTop };
  const kind = kinds.find(({ name }) => name === open);
  if (open === view.filtered && (isCompact || !kind?.hasFuture)) return { ...view, open };
  const groups = kind && (isCompact || !kind.groups?.isKept) ? omitKeys(view.groups, [kind.name]) : view.groups;
  const period = latestActivities();
  return { ...view, open, filtered: open, period, page: 0, groups, selected: undefined, ...atTop };
}
