import { useMemo, useState } from 'react';
import { type SortableColumn, sortAfterClick, sortedPlaces } from './rowSort';

export type SortedRows<Row> = ReturnType<typeof useRowSort<Row>>;

/** Sorts the rows of a table, at first by the column `first`. `place` is a row's index in `rows`. */
export function useRowSort<Row>(rows: readonly Row[], first: SortableColumn<Row>) {
  const [sort, setSort] = useState(() => sortAfterClick([], first));
  const shown = useMemo(
    () => sortedPlaces(rows, sort).map((place) => ({ place, row: rows[place] as Row })),
    [rows, sort],
  );
  return {
    shown,
    sortedBy: sort[0],
    sortBy: (column: SortableColumn<Row>) => setSort(sortAfterClick(sort, column)),
  };
}
