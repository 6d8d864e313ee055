import { isValidNow } from '../../core/products/productCatalogs';
import type { ProductCatalogRecord } from '../../core/records/product';
import { toDate } from '../../core/values/dates';

/** The chosen filter of the catalogues: the member that is true. */
export type TimeLineFilter = Partial<Record<'inProgress' | 'archived' | 'toCome' | 'allCatalog', boolean>>;

interface TimeLineChoice {
  name: keyof TimeLineFilter;
  /** The text key of the choice. */
  text: string;
  holds: (catalog: ProductCatalogRecord) => boolean;
}

const inProgress: TimeLineChoice = { name: 'inProgress', text: 'in-progress', holds: isValidNow };

/** The choices of the filter. The start and end date of a catalogue mean the first minute of their day. */
export const timeLineChoices: TimeLineChoice[] = [
  inProgress,
  { name: 'archived', text: 'archived', holds: ({ 'end-date': end }) => !!end && +toDate(end) <= Date.now() },
  { name: 'toCome', text: 'to-come', holds: ({ 'start-date': start }) => !!start && Date.now() <= +toDate(start) },
  { name: 'allCatalog', text: 'all', holds: () => true },
];

export const timeLineChoiceOf = (filter?: TimeLineFilter) =>
  timeLineChoices.find(({ name }) => filter?.[name]) ?? inProgress;
