import { omitKeys } from '../../core/values/objects';
import { latestActivities } from '../../shell/activityFilter';
import type { ActivityKind, ActivityView } from '../activities/activityKind';
import { SheetTab } from './sheetTabs';

/** Where the user is in a customer sheet, and what he narrowed its lists to. */
export interface SheetView extends ActivityView {
  tab: SheetTab;
  /** Whose period, page and choice are kept: he finds them again when he only looked at the overview. */
  filterTab: SheetTab;
  overviewScroll: number;
  pageScroll: number;
}

export const startView = (): SheetView => ({
  tab: SheetTab.Overview,
  filterTab: SheetTab.Overview,
  period: latestActivities(),
  page: 0,
  groups: {},
  overviewScroll: 0,
  pageScroll: 0,
});

/** @param kind what the tab lists, if it lists a kind of activity */
export function withTab(view: SheetView, tab: SheetTab, kind?: ActivityKind): SheetView {
  if (tab === SheetTab.Overview) return { ...view, tab, pageScroll: 0 };
  if (tab === view.filterTab && !kind?.hasFuture) return { ...view, tab };
  const groups = kind && !kind.groups?.isKept ? omitKeys(view.groups, [kind.name]) : view.groups;
  const { period } = startView();
  return { ...view, tab, filterTab: tab, period, page: 0, groups, selected: undefined, pageScroll: 0 };
}
