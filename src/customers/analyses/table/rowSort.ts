import { parseIsoDate } from '../../../core/values/dates';
import { figureOf, isoDayOf } from '../analysisRecords';

/**
 * How a column sorts. A missing amount counts as 0 and a missing text as empty; a missing rate or date comes after all
 * others.
 */
type ColumnKind = 'text' | 'amount' | 'rate' | 'date';

export interface SortableColumn<Row> {
  field: keyof Row & string;
  kind: ColumnKind;
}

/**
 * The columns by which a table is sorted, the last clicked first. The others decide between equal rows. Empty for the
 * server's order.
 */
export type RowSort<Row> = (SortableColumn<Row> & { isDescending: boolean })[];

/** The sort order after a click on a header. Three clicks on the same one: ascending, descending, not sorted. */
export function sortAfterClick<Row>(sort: RowSort<Row>, { field, kind }: SortableColumn<Row>): RowSort<Row> {
  const isSorted = sort[0]?.field === field;
  if (isSorted && sort[0]?.isDescending) return [];
  return [{ field, kind, isDescending: isSorted }, ...sort.filter((earlier) => earlier.field !== field)];
}

const collator = new Intl.Collator(undefined, { sensitivity: 'accent' });

const textOf = (value: unknown) => String(value ?? '');

const ranks = {
  amount: (value: unknown) => figureOf(value) ?? 0,
  rate: (value: unknown) => figureOf(value) ?? Number.MAX_VALUE,
  date: (value: unknown) => parseIsoDate(isoDayOf(textOf(value)))?.getTime() ?? Number.MAX_VALUE,
};

/** Returns a function that compares rows by their index. Each value is converted once, not at every comparison. */
function comparison<Row>(rows: readonly Row[], { field, kind }: SortableColumn<Row>) {
  if (kind === 'text') {
    const texts = rows.map((row) => textOf(row[field]));
    return (one: number, other: number) => collator.compare(texts[one] ?? '', texts[other] ?? '');
  }
  const figures = rows.map((row) => ranks[kind](row[field]));
  return (one: number, other: number) => (figures[one] ?? 0) - (figures[other] ?? 0);
}

/** The indexes of the rows in sorted order. */
export function sortedPlaces<Row>(rows: readonly Row[], sort: RowSort<Row>): number[] {
  const places = [...rows.keys()];
  for (const step of [...sort].reverse()) {
    const compare = comparison(rows, step);
    places.sort(step.isDescending ? (one, other) => compare(other, one) : compare);
  }
  return places;
}
