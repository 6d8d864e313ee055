import type { CacheSnapshot } from 'virtua';
import type { Identified } from '../../core/lists/recordLists';
import { omitKeys } from '../../core/values/objects';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import { latestActivities } from './activityFilter';
import type { ActivityKind } from './activityKind';
import type { ActivityName } from './activityNames';

/** The state of a screen with activities: the open page, its filters and the scroll positions. */
export interface ActivityView {
  /** The open page: the name of a kind, or of a page that the screen adds itself. Undefined on the overview. */
  open?: string;
  /** The page to which `period`, `page` and `selected` belong. They are kept while the user looks at the overview. */
  filtered?: string;
  period: ActivityDateFilter;
  /** The page number within the list, from 0. */
  page: number;
  /** The chosen filter chips, by kind. */
  groups: Partial<Record<ActivityName, string>>;
  selected?: Identified;
  overviewScroll: number;
  /** The scroll position of the column beside the overview, on a screen that has one. */
  asideScroll: number;
  pageScroll: number;
  /** The measured heights of the cards of a long list, without which `pageScroll` would lead elsewhere. */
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

/**
 * Opens a page, or the overview. Another page starts with new filters; the same one keeps them, except for a kind with
 * `hasFuture` on the wide screens. On the compact screens, `isKept` and `hasFuture` have no effect.
 */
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
