import type { ComponentType } from 'react';
import type { ActivityDateFilter } from '../../controls/filters/periodPresets';
import type { ResourceKind } from '../../controls/pictures/recordKinds';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import type { ListName } from '../../core/lists/historyLists';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import type { ActivityGroup } from '../../shell/activityFilter';
import type { CustomerRights } from './customerRights';

export type ActivityName =
  | 'visits'
  | 'notes'
  | 'contacts'
  | 'medias'
  | 'orders'
  | 'collections'
  | 'litigations'
  | 'questionnaires'
  | 'trainings'
  | 'invoices'
  | 'discounts'
  | 'planograms';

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
  visit?: { 'id-resource': string; 'cll-date': string };
}

/** The records, and what failed when only a part of them could be read. */
export type ActivityAnswer<T> = ListResult<T> & { failure?: Error };

/** What the screen lends to the cards, the page and the creation of a kind. */
export interface ActivityProps<T> {
  host: ActivityHost;
  /** All that `read` answered, or an empty list. */
  list: ListResult<T>;
  /** Changes the list on display. Lists that earlier screens saved are the feature's own to change. */
  changeList: (change: (list: ListResult<T>) => ListResult<T>) => void;
  /** Shows a record on the kind's full page; there, it also takes back what was chosen. */
  select: (record?: T) => void;
}

export interface ActivityCardsProps<T> extends ActivityProps<T> {
  /** Never empty. On the overview the whole list, on the full page one page of what the filters leave. */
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

/** What a screen remembers of its full pages. */
export interface ActivityView {
  period: ActivityDateFilter;
  /** From 0. */
  page: number;
  /** The chips chosen, by kind. */
  groups: Partial<Record<ActivityName, string>>;
  selected?: Identified;
}

export interface ActivityPageProps<T> extends ActivityCardsProps<T>, ActivityFilter {
  selected?: T;
  /** While something is edited, the button that adds a record is away. */
  setIsEditing: (isEditing: boolean) => void;
}

export interface ActivityCreationProps<T> extends ActivityProps<T> {
  close: () => void;
}

interface CreationAtOnce<T> extends ActivityProps<T> {
  navigate: (path: string) => unknown;
}

interface ActivityButtonProps<T> extends ActivityProps<T> {
  isAllowed: boolean;
  /** Over the full page, in place of under the section of an overview. */
  isFloating: boolean;
}

/** How a record is added: in a dialog, at once, or by buttons of the kind's own, as the camera needs them. */
export type ActivityCreation<T> = {
  isAllowed(host: ActivityHost, list: ListResult<T>): boolean;
} & (
  | {
      /** Key of what its buttons say. */
      text: string;
      Dialog: ComponentType<ActivityCreationProps<T>>;
    }
  | { text: string; create(screen: CreationAtOnce<T>): Promise<unknown> }
  | { Button: ComponentType<ActivityButtonProps<T>> }
);

/**
 * One kind of activity at a customer. Overview, full pages, drawer, filters and the saved entry of every screen that
 * shows activities follow this description: a kind that `app/activityKinds.ts` lists is everywhere, any other nowhere.
 *
 * Components are `lazy`: the table comes with the screen, the cards when they show.
 */
export interface ActivityKind<T extends Identified = Identified> {
  name: ActivityName;
  /** Its icon, its colour, and the text that says that there is none. */
  kind: ResourceKind;
  /** Keys: of the kind, of the line under it on the overview, and of its full page. */
  texts: { title: string; caption: string; page: string };
  /** The switch of its module; always on without one. */
  isOn?(config: AppConfig): boolean;

  /** The list's name in the screen's history entry. */
  listName: ListName;
  /** What it answers besides the records, such as the types of store check on offer, stays with the list. */
  read(host: ActivityHost): Promise<ActivityAnswer<T>>;
  /** With the screen, once the customer is known, or with the screen and again at every return to it. */
  readWhen: 'first-display' | 'customer-known' | 'every-return';
  /** Not read before a shelf is selected. */
  needsShelf?: boolean;

  /** Without it the full page shows the whole list, and offers no filter. */
  isInPeriod?(record: T, period: ActivityDateFilter): boolean;
  /** Records may lie ahead: offers the period "to come", and every visit of the page starts with the latest again. */
  hasFuture?: boolean;
  /** Chips that narrow the list, after one for all. */
  groups?: {
    all: string;
    choices: ActivityGroup<T>[];
    /** The choice outlives a look at another kind. */
    isKept?: boolean;
  };

  /** Its records on the overview, and on the full page unless it has a `Page` of its own. */
  Cards: ComponentType<ActivityCardsProps<T>>;
  Page?: ComponentType<ActivityPageProps<T>>;
  creation?: ActivityCreation<T>;
}

/** Checks a row against its record type; the table holds rows of all types. */
export const activityKind = <T extends Identified>(kind: ActivityKind<T>) => kind as unknown as ActivityKind;
