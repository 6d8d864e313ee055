import { useMemo, useState } from 'react';
import { type ReadState, useRead } from '../../../core/reading/useRead';
import { useAppSelector } from '../../../core/store/appStore';

/** The count that reads a whole family in one request: it is searched and paged on the device. */
export const wholeFamily = 10_000;

const perPage = 50;

export type DisplayMode = 'card' | 'list';

interface Found<T> {
  records: T[];
  totalCount: number;
}

interface BrowsingSource<T> {
  /**
   * Identifies what is on offer. A new key reads again, and starts on the first page without a search; without a key
   * nothing is read.
   */
  key: string | false | null | undefined;
  /** True while it is not known yet what is on offer: placeholders show, and nothing is read. */
  isWaiting?: boolean;
  read: () => Promise<Found<T>>;
  /** `matchesPrdCaseSearch` or `matchesProductSearch`. */
  matches: (record: T, search: string, codeField: string) => boolean;
}

export type Browsing<T> = ReturnType<typeof useBrowsing<T>>;

const nothing: never[] = [];

/**
 * Reads the products or cases of one family or group, to be searched and shown in pages of fifty. Only the latest
 * request counts.
 */
export function useBrowsing<T>({ key, isWaiting = false, read, matches }: BrowsingSource<T>) {
  const codeField = useAppSelector(({ user }) => user.config.order.codeShownOnProductCard);
  const { answer, failure, isLoading, retry }: ReadState<Found<T>> = useRead(!isWaiting && key, read);
  const [view, setView] = useState({ key, search: '', page: 0 });
  if (view.key !== key) setView({ key, search: '', page: 0 });

  const { search, page } = view;
  const records = answer?.records ?? nothing;
  const matching = useMemo(
    () => (search ? records.filter((record) => matches(record, search, codeField)) : records),
    [records, search, matches, codeField],
  );
  const pageRecords = useMemo(() => matching.slice(page * perPage, (page + 1) * perPage), [matching, page]);

  return {
    key,
    records,
    totalCount: answer?.totalCount ?? 0,
    matchCount: matching.length,
    pageRecords,
    isLoading: isWaiting || isLoading,
    failure,
    retry,
    search,
    setSearch: (text: string) => setView((old) => ({ ...old, search: text, page: 0 })),
    page,
    pageCount: Math.max(Math.ceil(matching.length / perPage), 1),
    setPage: (wanted: number) => setView((old) => ({ ...old, page: wanted })),
  };
}
