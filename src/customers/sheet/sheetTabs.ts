import type { ActivityKind, ActivityName } from '../activities/activityKind';

/** What the customer sheet shows. The compact sheet counts its tabs differently. */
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
  Details = 15,
  Notes = 16,
  Strata = 20,
}

const activityTabs: Record<ActivityName, SheetTab> = {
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
};

/** How overview and drawer follow each other down. */
const order = [
  SheetTab.Visits,
  SheetTab.Notes,
  SheetTab.Contacts,
  SheetTab.Medias,
  SheetTab.Orders,
  SheetTab.Collections,
  SheetTab.Strata,
  SheetTab.Litigations,
  SheetTab.Questionnaires,
  SheetTab.Trainings,
  SheetTab.Invoices,
  SheetTab.Discounts,
  SheetTab.Planograms,
];

export const inSheetOrder = <T extends { tab: SheetTab }>(items: readonly T[]): T[] =>
  [...items].sort((one, other) => order.indexOf(one.tab) - order.indexOf(other.tab));

export const tabOfKind = (kind: ActivityKind) => activityTabs[kind.name];

export const kindOfTab = (kinds: readonly ActivityKind[], tab: SheetTab) =>
  kinds.find((kind) => tabOfKind(kind) === tab);
