import type { ActivityKind } from '../activities/activityKind';
import { type ActivityName, compactSheetKinds } from '../activities/activityNames';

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

/** The others have a section in the 360 view. */
export const hasTab = ({ name }: ActivityKind) => compactSheetTabs.some(({ kind }) => kind === name);

/** The name of the page about the customer himself. */
export const DETAILS_PAGE = 'details';

export const norvaneSheetKinds = compactSheetKinds.filter((name) => name !== 'medias');
