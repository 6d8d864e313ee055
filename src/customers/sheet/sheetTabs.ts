import { keysOf } from '../../core/values/objects';
import { sheetKindTabs } from '../activities/activityNames';

/**
 * The pages of the customer sheet, each with the number of its tab. Visits and the compact screens number their tabs
 * differently.
 */
export const sheetTabs = {
  overview: 0,
  perfectStore: 12,
  review: 13,
  sales: 14,
  details: 15,
  strata: 20,
  ...sheetKindTabs,
} as const;

type SheetPageName = keyof typeof sheetTabs;

export type SheetTab = (typeof sheetTabs)[SheetPageName];

export const tabOfPage = (page?: string) => sheetTabs[page as SheetPageName] ?? sheetTabs.overview;

/** The name of a tab's page; undefined for the overview, which is no page. */
export const pageOfTab = (tab: SheetTab) =>
  tab === sheetTabs.overview ? undefined : keysOf(sheetTabs).find((page) => sheetTabs[page] === tab);
