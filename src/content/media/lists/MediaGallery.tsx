import { useEffectEvent } from 'react';
import { useIsLargeUp } from '../../../controls/breakpoints';
import { useRecordList } from '../../../core/lists/useRecordList';
import { useOnChange } from '../../../core/page/useOnChange';
import { useAppSelector } from '../../../core/store/appStore';
import { toDate } from '../../../core/values/dates';
import type { ActivityDateFilter } from '../../../core/values/periodPresets';
import type { MediaRecord } from '../mediaRecord';
import { MediaCategoryFilterChip } from '../themes/MediaCategoryFilterChip';
import { findMediaCategory, mediaCategorySubtree } from '../themes/mediaCategories';
import { useArrivedMediaCategories } from '../themes/useMediaCategories';
import { PagedPictures } from './PagedPictures';
import { PeriodChip } from './PeriodChip';
import { pageCountOf, readPicturePage } from './picturePages';

interface MediaGalleryProps {
  /** Shows all pictures of this customer. */
  cmrUid?: string;
  /** Shows the pictures of this visit. */
  idResource?: string;
  /** Hides the filter chips, and shows the pictures of all days and themes. */
  hideFilters?: boolean;
  /** The chosen period. The screen holds period and theme, so that the user finds them again when he comes back. */
  advancedFilter: ActivityDateFilter;
  advancedFilterAll: (period: ActivityDateFilter) => void;
  dcclaUid?: string;
  setDcclaUid: (dcclaUid: string | undefined) => void;
  /** How many pictures the screen counts. When the number changes, the first page is read again. */
  mediaCount?: number;
}

const LARGE_PAGE = 15;

const takenAt = (media: MediaRecord) => Number(toDate(media['doc-creation-date'] ?? ''));

/** Sorts by date, then by number. Without a date the difference is NaN, so that the number decides. */
const newestFirst = (first: MediaRecord, second: MediaRecord) =>
  takenAt(second) - takenAt(first) || (second['doc-uid'] ?? 0) - (first['doc-uid'] ?? 0);

/** The pictures of a customer or of a visit, page by page. */
export function MediaGallery(props: MediaGalleryProps) {
  const { cmrUid, idResource, hideFilters, advancedFilter, mediaCount } = props;
  const photosPerPage = useAppSelector((state) => state.ui.settings.photosPerPage);
  const size = useIsLargeUp() ? LARGE_PAGE : photosPerPage;
  const categories = useArrivedMediaCategories();
  const period = hideFilters ? undefined : advancedFilter;
  const theme = hideFilters ? undefined : props.dcclaUid;
  // "Last activities" are the latest pictures of all themes, so the server is not told the theme.
  const [serverTheme, ownTheme] = period?.lastActivities ? [undefined, theme] : [theme, undefined];

  const search = { cmrUid, visitId: idResource, dcclaUid: serverTheme };
  const list = useRecordList<MediaRecord>(
    ({ page }) => readPicturePage({ page, size, period }, search),
    undefined,
    'mediaList',
  );
  const question = JSON.stringify([search, period, size, mediaCount]);
  const showPage = useEffectEvent(list.showPage);
  // When customer, theme, period or size change, the first page is read.
  useOnChange([question], () => void showPage(0));

  const subtree = mediaCategorySubtree(0, ownTheme, categories ?? []);
  const isOfTheme = (media: MediaRecord) =>
    !ownTheme || findMediaCategory(media['dccla-dtb-id'], media['dccla-uid'], subtree);

  const filters = period && (
    <>
      {categories && categories.length > 0 && (
        <MediaCategoryFilterChip
          value={theme ? Number(theme) : null}
          options={categories}
          changed={(uid) => props.setDcclaUid(uid?.toString())}
        />
      )}
      <PeriodChip period={period} setPeriod={props.advancedFilterAll} />
    </>
  );
  return (
    <PagedPictures
      filters={filters}
      pictures={list.loaded ? list.list.resource.filter(isOfTheme).sort(newestFirst) : []}
      isLoading={!list.failure && (!list.loaded || Boolean(ownTheme && !categories))}
      failure={list.failure}
      retry={list.load}
      page={list.page}
      pageCount={pageCountOf(list.list, size, period)}
      showPage={list.showPage}
    />
  );
}
