import { keysOf } from '../../core/values/objects';
import type { ActivityName } from '../activities/activityKind';

/** What the customer sheet shows. The visit and the compact screens count their tabs differently. */
export enum SheetTab {
  Overview = 0,
  Contacts = 1,
  Visits = 2,
  Medias = 3,
  Questionnaires = 4,
  Litigations = 5,
  Orders = 6,
  Collections = 7,
  Trainings = 8,
  Invoices = 9,
  Discounts = 10,
  Planograms = 11,
  PerfectStore = 12,
  Review = 13,
  Sales = 14,
  Details = 15,
  Notes = 16,
  Strata = 20,
}

/** The pages about the customer himself. */
type CustomerPageName = 'perfectStore' | 'review' | 'sales' | 'details' | 'strata';

type SheetPageName = ActivityName | CustomerPageName;

/** The kinds that the sheet shows, as overview and drawer follow each other down. */
export const sheetKinds: readonly ActivityName[] = [
  'visits',
  'notes',
  'contacts',
  'medias',
  'orders',
  'collections',
  'litigations',
  'questionnaires',
  'trainings',
  'invoices',
  'discounts',
  'planograms',
];

const tabs: Partial<Record<SheetPageName, SheetTab>> = {
  contacts: SheetTab.Contacts,
  visits: SheetTab.Visits,
  medias: SheetTab.Medias,
  questionnaires: SheetTab.Questionnaires,
  litigations: SheetTab.Litigations,
  orders: SheetTab.Orders,
  collections: SheetTab.Collections,
  trainings: SheetTab.Trainings,
  invoices: SheetTab.Invoices,
  discounts: SheetTab.Discounts,
  planograms: SheetTab.Planograms,
  notes: SheetTab.Notes,
  perfectStore: SheetTab.PerfectStore,
  review: SheetTab.Review,
  sales: SheetTab.Sales,
  details: SheetTab.Details,
  strata: SheetTab.Strata,
};

export const tabOfPage = (page?: string) => tabs[page as SheetPageName] ?? SheetTab.Overview;

/** The overview is no page. */
export const pageOfTab = (tab: SheetTab) => keysOf(tabs).find((page) => tabs[page] === tab);
