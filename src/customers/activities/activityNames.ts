import { keysOf } from '../../core/values/objects';

/*
 * The kinds of activity that each screen shows, in its order. Add a new kind to the lists where it belongs; the
 * compiler then asks for its description in `app/activityKinds.ts`.
 */

/**
 * The kinds on the wide customer sheet and in its drawer, each with the number of its tab. No other page of `sheetTabs`
 * may have the same number.
 */
export const sheetKindTabs = {
  visits: 2,
  notes: 16,
  contacts: 1,
  medias: 3,
  orders: 6,
  collections: 7,
  litigations: 5,
  questionnaires: 4,
  trainings: 8,
  invoices: 9,
  discounts: 10,
  planograms: 11,
} as const;

export const sheetKinds: readonly ActivityName[] = keysOf(sheetKindTabs);

/** The kinds on the compact customer sheet. Those with a tab of their own come last. */
export const compactSheetKinds = [
  'locations',
  'visits',
  'notes',
  'orders',
  'collections',
  'litigations',
  'questionnaires',
  'trainings',
  'invoices',
  'contacts',
  'medias',
] as const;

export const visitKinds = [
  'medias',
  'orders',
  'collections',
  'litigations',
  'visitSurveys',
  'questionnaires',
  'trainings',
  'invoices',
  'discounts',
  'planograms',
  'contacts',
] as const;

export const compactVisitKinds = [
  'contacts',
  'medias',
  'locations',
  'orders',
  'collections',
  'litigations',
  'visitSurveys',
  'questionnaires',
  'trainings',
  'invoices',
] as const;

export type ActivityName =
  keyof typeof sheetKindTabs | (typeof compactSheetKinds | typeof visitKinds | typeof compactVisitKinds)[number];
