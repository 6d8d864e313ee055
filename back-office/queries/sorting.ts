/** Gives the function that reads a field. */
type Reader<Item> = (field: string) => (item: Item) => unknown;

const french = new Intl.Collator('fr');

/**
 * Missing and empty values are equal and come before all others, hence last under "-". Only two
 * numbers compare by size: 9 comes before 10, but "9" after "10".
 */
function compare(a: unknown, b: unknown): number {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  const left = a ?? '';
  const right = b ?? '';
  if (left === right) return 0;
  if (left === '' || right === '') return left === '' ? -1 : 1;
  return french.compare(String(left), String(right));
}

/** Sorts by fields joined by commas, each with "-" for descending or an optional "+". */
export function sorted<Item>(items: readonly Item[], order: string, reader: Reader<Item>): Item[] {
  const keys = order
    .split(',')
    .map((key) => key.trim())
    .filter((key) => key !== '')
    .map((key) => ({ read: reader(key.replace(/^[+-]/, '')), direction: key.startsWith('-') ? -1 : 1 }));
  // Reads each key once per item instead of at every comparison, as a reader may be a lookup
  // through other records.
  const rows = items.map((item) => ({ item, values: keys.map(({ read }) => read(item)) }));
  rows.sort((a, b) => {
    for (const [index, { direction }] of keys.entries()) {
      const difference = compare(a.values[index], b.values[index]);
      if (difference !== 0) return difference * direction;
    }
    // The sort is stable, so items equal in all keys keep their incoming order.
    return 0;
  });
  return rows.map(({ item }) => item);
}
