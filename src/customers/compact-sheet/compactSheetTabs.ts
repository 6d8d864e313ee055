import type { ActivityKind } from '../activities/activityKind';
import { type ActivityName, compactSheetKinds } from '../activities/activityNames';

/**
 * The tabs of the compact sheet. Full pages have no tab: they lie over `Info`, and are named like their kind of record.
 */
export enum CompactSheetTab {
  Info = 0,
  Contact = 1,
  Media = 2,
}

/** `label` is a text key; `kind` is the kind of record that the tab lists. */
export const compactSheetTabs: readonly { value: CompactSheetTab; label: string; kind?: ActivityName }[] = [
  { value: CompactSheetTab.Info, label: 'vue360' },
  { value: CompactSheetTab.Contact, label: 'contacts', kind: 'contacts' },
  { value: CompactSheetTab.Media, label: 'media', kind: 'medias' },
];

/** Whether a kind of record has a tab. The other kinds have a section in the 360 view. */
export const hasTab = ({ name }: ActivityKind) => compactSheetTabs.some(({ kind }) => kind === name);

/** The name of the page with the customer's details, beside the kinds of record that name the other pages. */
export const DETAILS_PAGE = 'details';

export const norvaneSheetKinds = compactSheetKinds.filter((name) => name !== 'medias');
