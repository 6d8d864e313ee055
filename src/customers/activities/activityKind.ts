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
  /** The customer, as the address names him. Empty until the visit, on its screen, has told him. */
  cmrUid: string;
  /** Missing until he has been read. */
  customer?: CustomerRecord;
  /** The selected shelf. */
  slfUid?: number;
  /** On a visit's screen they end with the visit. */
  rights: CustomerRights;
  /** The visit, on its screen: pictures are then its own, and so are the questionnaires of its day. */
  visit?: VisitRecord;
  /** One of the two screens in a single column, which some clients have in place of the wide ones. */
  isCompact: boolean;
}

/** The records, and what failed when only a part of them could be read. */
export type ActivityAnswer<T> = ListResult<T> & { failure?: Error };

/** How the list of one kind stands. */
export interface ActivityList<T = Identified> {
  /** Missing until it has been read once. */
  list?: ListResult<T>;
  isLoading: boolean;
  /** Its message can be shown; the list holds what could be read. */
  failure?: Error;
}

/** What the screen lends to the cards, the page and the creation of a kind. */
export interface ActivityProps<T> {
  host: ActivityHost;
  /** All that `read` answered, or an empty list. */
  list: ListResult<T>;
  /** Shows a record on the kind's full page; there, it also takes back what was chosen. */
  select: (record?: T) => void;
}

export interface ActivityCardsProps<T> extends ActivityProps<T> {
  /** Never empty, unless the row `drawsEmpty`. On the overview the whole list, on the full page one page of what the filters leave. */
  records: T[];
  /** On the overview: show only that many. */
  displayCount?: number;
}

/** What narrows a full page. It is found again with the screen, and given up for another kind. */
export interface ActivityFilter {
  period: ActivityDateFilter;
  setPeriod: (period: ActivityDateFilter) => void;
  /** The chip chosen, or what a `Page` narrows its records by; none means all. */
  group?: string;
  setGroup: (group: string | undefined) => void;
}

export interface ActivityPageProps<T> extends ActivityCardsProps<T>, ActivityFilter {
  selected?: T;
  /** While something is edited, the button that adds a record is away. */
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
  /** Over the full page, in place of under the section of an overview. */
  isFloating: boolean;
  /** Only its inputs are wanted: the speed dial clicks them. */
  isHidden?: boolean;
}

/**
 * How a record is added: in a dialog, on the screen at a `path`, at once, or by buttons of the kind's own, as the camera
 * needs them. `text` is what the buttons say.
 */
type ActivityCreation<T> = {
  isAllowed(host: ActivityHost, list: ListResult<T>): boolean;
  /** Whether the full page has a button for it; it has without this. */
  isOnPage?(config: AppConfig): boolean;
  /** In place of `isAllowed`, for the create menu of the compact screens. Such an entry alone does not enable it. */
  isOffered?(host: ActivityHost): boolean;
} & (
  | { text: TextKey; Dialog: ComponentType<ActivityCreationProps<T>> }
  | { text: TextKey; path(host: ActivityHost): string }
  | { text: TextKey; create(screen: CreationAtOnce<T>): Promise<unknown> }
  | { Button: ComponentType<ActivityButtonProps<T>> }
);

/** What a kind adds to the menu of the screens that show it. */
interface ActivityMenuEntry<T> {
  text: TextKey;
  Icon: ComponentType;
  /** The list may still be under way, or have failed: `wholeList` then reads it again, and rejects if that fails. */
  run(wholeList: () => Promise<ListResult<T>>, host: ActivityHost): unknown;
}

/** How a kind shows. This much of a row may differ from screen to screen. */
interface ActivityLook<T> {
  /** Its records on the overview, and on the full page unless it has a `Page` of its own. */
  Cards: ComponentType<ActivityCardsProps<T>> & { preload?(): Promise<unknown> };
  Page?: ComponentType<ActivityPageProps<T>>;
  /** On the compact sheet, in place of the usual page: a whole one, with its own bar and its own requests. */
  SheetPage?: ComponentType<ActivitySheetPageProps>;
  /** How many records the overview shows: two without it, all with `Infinity`. */
  displayCount?: number;
  /** `Cards` and `Page` are drawn without any record too, and say so in their own way. */
  drawsEmpty?: boolean;

  /** Without it the full page shows the whole list, and offers no filter. */
  isInPeriod?(record: T, period: ActivityDateFilter): boolean;
  /** Chips that narrow the list, after one for all. */
  groups?: {
    all: TextKey;
    choices: ActivityGroup<T>[];
    /** The choice outlives a look at another kind. */
    isKept?: boolean;
  };

  creation?: ActivityCreation<T>;
  menuEntry?: ActivityMenuEntry<T>;
}

/**
 * One kind of activity at a customer. Overview, full pages, drawer, filters and the saved entry of every screen that
 * names the kind follow this description; `app/activityKinds.ts` lists them all.
 *
 * Components are `lazy`: the table comes with the screen, the cards when they show.
 */
export interface ActivityRow<T extends Identified = Identified> extends ActivityLook<T> {
  /** Its icon, its colour, and the text that says that there is none. */
  kind: RecordKind;
  texts: {
    title: TextKey;
    /** The line under the title of its section. */
    caption?: TextKey;
    /** That line on a visit, where it is another. */
    visitCaption?: TextKey;
    /** The title of its full page. A kind without it has no page. */
    page?: TextKey;
  };
  /** The switch of its module; always on without one. */
  isOn?(config: AppConfig): boolean;

  /** The list's name in the screen's history entry. */
  listName: ListName;
  /** What it answers besides the records, such as the types of store check on offer, stays with the list. */
  read(host: ActivityHost): Promise<ActivityAnswer<T>>;
  /** With the screen, or with the screen and again at every return to it. */
  readWhen: 'first-display' | 'every-return';
  /** Not read before a shelf is selected. */
  needsShelf?: boolean;
  /** Neither read nor shown before the customer is known. */
  needsCustomer?: boolean;
  /** Its count is the server's total, not the number of records held. */
  countsTotal?: boolean;
  /** Records may lie ahead: offers the period "to come", and every visit of the page starts with the latest again. */
  hasFuture?: boolean;

  /** What is otherwise on a visit's screen. */
  onVisit?: Partial<ActivityLook<T>>;
  /** What is otherwise on both compact screens; it goes before `onVisit`. */
  compact?: Partial<ActivityLook<T>>;
}

/** A row as a screen has it, under its name in the table. */
export interface ActivityKind extends ActivityRow {
  name: ActivityName;
}

/** Checks a row against its record type; the table holds rows of all types. */
export const activityKind = <T extends Identified>(row: ActivityRow<T> & { listName: ListNameOf<T> }) =>
  row as unknown as ActivityRow;
