import type { ProductFamilyRecord } from '../../core/records/product';
import type { LineFilter, LineFlag, SortMode } from '../collections/lines/lineFilters';

/** The filter and the sorting of the table. Restored when the user returns to the screen. */
export interface TableView extends LineFilter {
  flags: LineFlag[];
  /** The chosen family, whose products' codes are in `productCodes`. */
  family?: ProductFamilyRecord;
  sortMode: SortMode;
}

export const noFilter = { flags: [], search: '', family: undefined, productCodes: undefined };

export const firstView: TableView = { ...noFilter, sortMode: 'default' };

export interface TableViewProps {
  view: TableView;
  changeView: (change: Partial<TableView>) => void;
}
