import type { CustomerRecord } from '../../../core/records/customer';
import type { SelectOption } from '../../../core/values/options';
import type { CheckedProduct, CollectionProductRecord, CollectionRecord } from '../collectionRecords';
import type { PreviousCheck } from './usePreviousCheck';

type Line = CollectionProductRecord;

export interface CheckState {
  /** The check as the server holds it. */
  collection?: CollectionRecord;
  /** The lines in shelf order, with all that the user changed; undefined until they have been read. */
  lines?: Line[];
  /**
   * The products of these lines. Changes only when a line is added, deleted or moved: a list of them does not re-render
   * at each tap.
   */
  products?: CheckedProduct[];
  /** The products of the lines, changed also by each change of a presence. For filters that depend on it. */
  presences?: CheckedProduct[];
  customer?: CustomerRecord;
  previous?: PreviousCheck;
  /**
   * The `clntp-code` of the check's type. Empty for a type that is on offer neither today nor on the check's own shelf
   * and day, undefined until a screen has read it.
   */
  typeCode?: string;
  /** The levels of a shelf, once the table has read them. */
  levelOptions?: SelectOption<number>[];
  /**
   * The index of the line in the drawer or the guided entry. The number of lines stands for the summary, -1 for no
   * line.
   */
  currPrdIndex: number;
  /** True when the guided screens show the list in place of the entry. */
  modeList: boolean;
  /** Where the table is scrolled to. Kept here, since a change of it must not re-render the table's screen. */
  tableScroll?: { top: number; left: number };
  linesFailure?: Error;
  /** The note as the user last wrote it. */
  note: string;
  isUnsaved: boolean;
  /** How many posts have gone through. */
  postCount: number;
}

export const canEditCheck = ({ collection }: CheckState) => Boolean(collection?.['@can-modify']);

/** The state that the screens add, as it is before they have. */
export const justOpened = {
  previous: undefined,
  typeCode: undefined,
  levelOptions: undefined,
  currPrdIndex: 0,
  modeList: false,
  tableScroll: undefined,
};

export const withLines = (lines?: Line[]) => ({ lines, products: lines, presences: lines, linesFailure: undefined });
