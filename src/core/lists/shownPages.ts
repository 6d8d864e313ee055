const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** The page numbers to offer, from 1; a negative one is a gap. */
export function shownPages(page: number, last: number): number[] {
  if (last <= 6) return range(1, last);
  if (page <= 3) return [...range(1, 4), -1, last];
  if (page >= last - 2) return [1, -1, ...range(last - 3, last)];
  return [1, -1, page - 1, page, page + 1, -2, last];
}
