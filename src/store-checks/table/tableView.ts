import type { ProductFamilyRecord } from '../../core/records/product';
import type { LineFilter, LineFlag, SortMode } from '../collections/lines/lineFilters';

/** How the table is looked at. It is found again with the screen. */
export interface TableView extends LineFilter {
  flags: LineFlag[];
  /** The one whose `productCodes` filter. */
  family?: ProductFamilyRecord;
  sortMode: SortMode;
}

export const noFilter = { flags: [], search: '', family: undefined, productCodes: undefined };

export const firstView: TableView = { ...noFilter, sortMode: 'default' };

export interface TableViewProps {
  view: TableView;
  changeView: (change: Partial<TableView>) => void;
}
