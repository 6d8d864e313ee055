import type { TimeLineFilter } from '../../orders/products-home/catalogTimeLine';

/** The sections of the account. The screen history keeps their numbers. */
export enum SettingsTab {
  settings = 0,
  customerLists = 1,
  products = 2,
  password = 3,
  notification = 4,
}

/** The props of the content of every section. */
export interface SettingsTabProps {
  showSettings: () => void;
  /** The filter of the catalogues, which the account keeps for when the user comes back. */
  advancedFilterTimeLine?: TimeLineFilter;
  setAdvancedFilterTimeLine: (filter: TimeLineFilter) => void;
}
