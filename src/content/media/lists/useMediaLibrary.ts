import { useMemo, useState } from 'react';
import { useRecordList, useStepBack } from '../../../core/lists/useRecordList';
import type { MediaDateFilter } from '../../../core/values/periodPresets';
import { latestActivities } from '../../../customers/activities/activityFilter';
import { useScrollPosition } from '../../../shell/screen/useScrollPosition';
import type { MediaRecord } from '../mediaRecord';
import type { MediaPage } from '../mediaRequests';
import { pageCountOf, readPicturePage, restoredPeriod, type SavedPeriod, savedPeriod } from './picturePages';

const PAGE_SIZE = 15;

interface LibraryFilter {
  period: MediaDateFilter;
  dcclaUid?: number;
}

interface LibraryEntry {
  mediaList: MediaPage & { page: number; scroll: number };
  advancedResearch: { period: SavedPeriod<MediaDateFilter>; dcclaUid: number | null };
}

/**
 * Without a theme, reads only pictures attached to customers themselves; with one, also those of visits, claims etc.
 */
const readLibrary = (page: number, { period, dcclaUid }: LibraryFilter) =>
  readPicturePage({ page, size: PAGE_SIZE, period }, { dcclaUid, ofCustomersOnly: !dcclaUid });

/** Reads the library, and keeps its page, filter and scroll position for the way back. */
export function useMediaLibrary() {
  const library = useRecordList<MediaRecord, LibraryFilter>(
    ({ page, filter }) => readLibrary(page, filter),
    {
      period: latestActivities(),
    },
    'mediaList',
  );
  const { list, page, filter, failure } = library;
  const [scroll, setScroll] = useState(0);
  /** True when the user has come back: the page he left stays on display while it is read again, and if that fails. */
  const [isAsLeft, setIsAsLeft] = useState(false);
  const isShown = library.loaded || (isAsLeft && list.resource.length > 0);

  const entry = useMemo(
    () =>
      ({
        mediaList: { ...list, resource: isShown ? list.resource : [], page, scroll },
        advancedResearch: { period: savedPeriod(filter.period), dcclaUid: filter.dcclaUid ?? null },
      }) satisfies LibraryEntry,
    [list, isShown, page, scroll, filter],
  );

  function restore({ mediaList, advancedResearch }: LibraryEntry) {
    const { page, scroll, ...list } = mediaList;
    const period = restoredPeriod(advancedResearch.period);
    library.restore({ list, page, filter: { period, dcclaUid: advancedResearch.dcclaUid ?? undefined } });
    setScroll(scroll);
    setIsAsLeft(true);
    void library.load();
  }

  function show(wanted: LibraryFilter, page = 0) {
    setIsAsLeft(false);
    setScroll(0);
    void library.applyFilter(wanted, page);
  }

  const pageCount = pageCountOf(list, PAGE_SIZE, filter.period);
  useStepBack(library, (before) => show(filter, before));

  useScrollPosition(null, scroll, setScroll, isShown, 'content-main-html-element');

  return {
    pictures: isShown ? list.resource : [],
    isLoading: !isShown && !failure,
    failure,
    load: library.load,
    page,
    pageCount,
    showPage: (page: number) => show(filter, page),
    filter,
    changeFilter: (change: Partial<LibraryFilter>) => show({ ...filter, ...change }),
    entry,
    restore,
  };
}
