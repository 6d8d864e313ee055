import type { ActivityName } from '../activities/activityKind';

/** The tabs of the bar. Full pages lie over the first one, and go by the name of their kind. */
export enum CompactSheetTab {
  Info = 0,
  Contact = 1,
  Media = 2,
}

/** `label` is a key; `kind` is what the tab lists. */
export const compactSheetTabs: readonly { value: CompactSheetTab; label: string; kind?: ActivityName }[] = [
  { value: CompactSheetTab.Info, label: 'vue360' },
  { value: CompactSheetTab.Contact, label: 'contacts', kind: 'contacts' },
  { value: CompactSheetTab.Media, label: 'media', kind: 'medias' },
];

/** The name of the page about the customer himself. */
export const DETAILS_PAGE = 'details';

/** As they follow each other down the 360 view. */
export const sectionKinds: readonly ActivityName[] = [
  'locations',
  'visits',
  'notes',
  'orders',
  'collections',
  'litigations',
  'questionnaires',
  'trainings',
  'invoices',
];

export const norvaneSheetKinds: readonly ActivityName[] = [...sectionKinds, 'contacts'];

export const compactSheetKinds: readonly ActivityName[] = [...norvaneSheetKinds, 'medias'];
