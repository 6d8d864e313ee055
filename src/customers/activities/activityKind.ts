import type { ComponentType } from 'react';
import type { RecordKind } from '../../controls/pictures/recordKinds';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import type { ListName, ListNameOf } from '../../core/lists/listNews';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import type { TextKey } from '../../core/translator';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import type { ActivityGroup } from './activityFilter';
import type { ActivityName } from './activityNames';
import type { CustomerRights } from './customerRights';
import type { Activities } from './useActivities';

/** The screen that shows the activities: a customer's sheet, or one of his visits. */
export interface ActivityHost {
  /** The customer's uid, from the address. On a visit's screen it is empty until the visit has been read. */
  cmrUid: string;
  /** Undefined until the customer has been read. */
  customer?: CustomerRecord;
  /** The uid of the selected shelf. */
  slfUid?: number;
  /** The kinds of record that the user may add. None on the screen of a visit that is over. */
  rights: CustomerRights;
  /** Set on a visit's screen, which shows the visit's own pictures and the questionnaires of its day. */
  visit?: VisitRecord;
  /** Whether the screen is one of the two in a single column, which some clients have in place of the wide ones. */
  isCompact: boolean;
}

/** The records that were read, with `failure` when only a part of them could be. */
export type ActivityAnswer<T> = ListResult<T> & { failure?: Error };

/** The list of one kind of activity, and whether it is loading or has failed. */
export interface ActivityList<T = Identified> {
  /** Undefined until the list has been read once. */
  list?: ListResult<T>;
  isLoading: boolean;
  /** The error of the last request, whose message may be shown. `list` holds what could be read. */
  failure?: Error;
}

/** The props that a screen passes to the cards, the page and the creation dialog of a kind. */
export interface ActivityProps<T> {
  host: ActivityHost;
  /** Everything that `read` returned, or an empty list. */
  list: ListResult<T>;
  /** Shows a record on the kind's full page. Called there without a record, ends the selection. */
  select: (record?: T) => void;
}

export interface ActivityCardsProps<T> extends ActivityProps<T> {
  /**
   * On the overview the whole list; on the full page, one page of the filtered records. Never empty, unless the kind
   * has `drawsEmpty`.
   */
  records: T[];
  /** The number of records to show. Set on the overview. */
  displayCount?: number;
}

/** The filters of a full page. Restored with the screen, and reset when another kind is opened. */
export interface ActivityFilter {
  period: ActivityDateFilter;
  setPeriod: (period: ActivityDateFilter) => void;
  /** The chosen filter chip, or the value by which a `Page` filters its records itself. Undefined shows all. */
  group?: string;
  setGroup: (group: string | undefined) => void;
}

export interface ActivityPageProps<T> extends ActivityCardsProps<T>, ActivityFilter {
  selected?: T;
  /** Hides the button that adds a record, while the user edits something. */
  setIsEditing: (isEditing: boolean) => void;
}

export interface ActivitySheetPageProps {
  activities: Activities;
  kind: ActivityKind;
}

export interface ActivityCreationProps<T> extends ActivityProps<T> {
  close: () => void;
}

interface CreationAtOnce<T> extends ActivityProps<T> {
  navigate: (path: string) => unknown;
}

export interface ActivityButtonProps<T> extends ActivityProps<T> {
  isAllowed: boolean;
  /** Floats over the full page. Otherwise the button stands under a section of the overview. */
  isFloating: boolean;
  /** Renders only the file inputs, hidden, because the speed dial clicks them. */
  isHidden?: boolean;
}

/**
 * How the user adds a record: in a dialog, on the screen at `path`, directly by `create`, or with the kind's own
 * `Button`, as the camera needs it. `text` is the key of the button's text.
 */
type ActivityCreation<T> = {
  isAllowed(host: ActivityHost, list: ListResult<T>): boolean;
  /** Whether the full page has a button to add a record. Without this function it has. */
  isOnPage?(config: AppConfig): boolean;
  /**
   * Replaces `isAllowed` in the create menu of the compact screens. The menu stays disabled when all its entries are of
   * this sort.
   */
  isOffered?(host: ActivityHost): boolean;
} & (
  | { text: TextKey; Dialog: ComponentType<ActivityCreationProps<T>> }
  | { text: TextKey; path(host: ActivityHost): string }
  | { text: TextKey; create(screen: CreationAtOnce<T>): Promise<unknown> }
  | { Button: ComponentType<ActivityButtonProps<T>> }
);

/** An entry that a kind adds to the menu of the screens that show it. */
interface ActivityMenuEntry<T> {
  text: TextKey;
  Icon: ComponentType;
  /**
   * Runs at a click. `wholeList` gives the list; while it is loading or has failed, reads it again and rejects if that
   * fails.
   */
  run(wholeList: () => Promise<ListResult<T>>, host: ActivityHost): unknown;
}

/** The look of a kind, which may differ from screen to screen. */
interface ActivityLook<T> {
  /** Shows the records on the overview, and also on the full page if there is no `Page`. */
  Cards: ComponentType<ActivityCardsProps<T>> & { preload?(): Promise<unknown> };
  Page?: ComponentType<ActivityPageProps<T>>;
  /** Replaces the full page on the compact sheet, with its own top bar and requests. */
  SheetPage?: ComponentType<ActivitySheetPageProps>;
  /** The number of records on the overview: two if left out, all with `Infinity`. */
  displayCount?: number;
  /** Renders `Cards` and `Page` also without records, because they show an empty state of their own. */
  drawsEmpty?: boolean;

  /**
   * Whether a record falls into a period. Without this function, the full page has no filters and shows the whole list.
   */
  isInPeriod?(record: T, period: ActivityDateFilter): boolean;
  /** The filter chips of the full page, after a chip for all records. */
  groups?: {
    all: TextKey;
    choices: ActivityGroup<T>[];
    /** Keeps the chosen chip while the user looks at another kind. */
    isKept?: boolean;
  };

  creation?: ActivityCreation<T>;
  menuEntry?: ActivityMenuEntry<T>;
}

/**
 * Describes one kind of activity at a customer. Every screen that names the kind derives its overview, full pages,
 * drawer, filters and saved state from it. `app/activityKinds.ts` lists all kinds.
 *
 * Components must be `lazy`: the descriptions load with the screen, the cards only when they show.
 */
export interface ActivityRow<T extends Identified = Identified> extends ActivityLook<T> {
  /** Gives the icon, the colour, and the text for an empty list. */
  kind: RecordKind;
  texts: {
    title: TextKey;
    /** The line under the title of the section. */
    caption?: TextKey;
    /** Replaces `caption` on a visit. */
    visitCaption?: TextKey;
    /** The title of the full page. A kind without it has no full page. */
    page?: TextKey;
  };
  /** Whether the configuration switches the kind on. Without this function it is always on. */
  isOn?(config: AppConfig): boolean;

  /** The list's name in the screen's history entry. */
  listName: ListName;
  /**
   * Reads the records, also the older ones: the periods of the full page search only what was read. Other fields of the
   * answer, such as the types of store check on offer, stay with the list.
   */
  read(host: ActivityHost): Promise<ActivityAnswer<T>>;
  /** When the list is read: with the screen, or again at every return to it. */
  readWhen: 'first-display' | 'every-return';
  /** Waits with reading until a shelf is selected. */
  needsShelf?: boolean;
  /** Waits with reading until the customer has been read. */
  needsCustomer?: boolean;
  /** Shows as count the server's total, not the number of records that were read. */
  countsTotal?: boolean;
  /**
   * For records that may lie in the future. Offers the period "to come", and starts with the latest records whenever
   * the page opens.
   */
  hasFuture?: boolean;

  /** Differences on a visit's screen. */
  onVisit?: Partial<ActivityLook<T>>;
  /** Differences on both compact screens. They override `onVisit`. */
  compact?: Partial<ActivityLook<T>>;
}

/** A kind of activity with its name, as it shows on a screen. */
export interface ActivityKind extends ActivityRow {
  name: ActivityName;
}

/**
 * Checks a description against its record type, because the table of all kinds holds descriptions of different types.
 */
export const activityKind = <T extends Identified>(row: ActivityRow<T> & { listName: ListNameOf<T> }) =>
  row as unknown as ActivityRow;
