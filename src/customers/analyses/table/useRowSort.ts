import { useMemo, useState } from 'react';
import { type SortableColumn, sortAfterClick, sortedPlaces } from './rowSort';

export type SortedRows<Row> = ReturnType<typeof useRowSort<Row>>;

/** A table's rows in their order; `place` is a row's place in the answer. It starts as after a click on `first`. */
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
