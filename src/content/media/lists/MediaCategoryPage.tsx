import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { fetchVisit } from '../../../core/customers/customerActivities';
import { cutPage, emptyList } from '../../../core/lists/recordLists';
import { useRecordList } from '../../../core/lists/useRecordList';
import { useAppSelector } from '../../../core/store/appStore';
import { selectedShelfUid } from '../../../core/store/selectedShelf';
import type { ActivityDateFilter } from '../../../core/values/periodPresets';
import { isDayInPeriod, latestActivities } from '../../../customers/activities/activityFilter';
import { Screen } from '../../../shell/screen/Screen';
import { AddMediaControl } from '../adding/AddMediaControl';
import { addMediaToBreadcrumbs } from '../mediaHistory';
import type { MediaRecord } from '../mediaRecord';
import { fetchCustomerMediaByClass, fetchVisitMedia } from '../mediaRequests';
import { findMediaCategory } from '../themes/mediaCategories';
import { useMediaCategories } from '../themes/useMediaCategories';
import { uploadCustomerImage, uploadVisitImage } from '../uploadRequests';
import { PagedPictures } from './PagedPictures';
import { PeriodChip } from './PeriodChip';
import { restoredPeriod, savedPeriod } from './picturePages';

const PAGE_SIZE = 9;

type Filing = [comment: string, dtbId: string, dcclaUid: string];

async function uploadToVisit(visitId: string, file: File, ...filing: Filing) {
  const visit = await fetchVisit(visitId);
  return uploadVisitImage(visitId, file, visit['cmr-uid'], selectedShelfUid(), ...filing);
}

/** The kinds of record whose pictures the page can show, by the first part of its address. */
const owners = new Map([
  ['customer', { name: 'customer', read: fetchCustomerMediaByClass, upload: uploadCustomerImage }],
  ['customer-interaction', { name: 'visit', read: fetchVisitMedia, upload: uploadToVisit }],
]);

/** The newest pictures of one theme at a customer or on a visit. Read once; period and page choose among them. */
export function MediaCategoryPage() {
  const { t } = useTranslation();
  const { basePath = '', id = '', idCategory = '' } = useParams();
  const [dtbId = '', dcclaUid = ''] = idCategory.split(',');
  const owner = dtbId && dcclaUid ? owners.get(basePath) : undefined;
  const count = useAppSelector((state) => state.ui.settings.photosPerPage);
  const category = findMediaCategory(dtbId, dcclaUid, useMediaCategories());
  const pictures = useRecordList<MediaRecord>(
    async () => (await owner?.read(id, count, 0, dtbId, dcclaUid)) ?? emptyList,
    undefined,
    'mediaList',
  );
  const [period, setPeriod] = useState(latestActivities);
  const [wantedPage, setPage] = useState(0);

  const { list, loaded, failure } = pictures;
  const entry = useMemo(
    () => ({ loaded, mediaList: list, advancedFilter: savedPeriod(period) }),
    [loaded, list, period],
  );
  function restore(left: typeof entry) {
    pictures.restore({ list: left.mediaList, page: 0, filter: undefined });
    setPeriod(restoredPeriod(left.advancedFilter));
  }

  function choosePeriod(chosen: ActivityDateFilter) {
    setPeriod(chosen);
    setPage(0);
  }

  async function add(file: File, ...[comment, classDtbId, classUid]: [...Filing, boolean]) {
    const added = await owner?.upload(id, file, comment, classDtbId, classUid);
    if (!added) return;
    addMediaToBreadcrumbs(added);
    if (!loaded) void pictures.load();
    setPage(0);
  }

  // A picture may have been given another theme, in the preview or on its own screen.
  const passing = list.resource.filter(
    (media) =>
      `${media['dccla-dtb-id']},${media['dccla-uid']}` === idCategory &&
      isDayInPeriod(period, media['doc-creation-date']),
  );
  const { records, page, pageCount } = cutPage(passing, wantedPage, PAGE_SIZE);

  return (
    <Screen
      title={t('category')}
      screenTitle={category?.name}
      hideBottomMenu
      hideSettings
      greyBg
      hasStickyBar
      bottomMargin
      disableLoadingSpinner
      onFirstLoad={async () => void pictures.load()}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={restore}
    >
      <PagedPictures
        filters={<PeriodChip period={period} setPeriod={choosePeriod} />}
        pictures={records}
        isLoading={!loaded && !failure}
        failure={failure}
        retry={pictures.load}
        page={page}
        pageCount={pageCount}
        showPage={setPage}
      />
      {owner && (
        <AddMediaControl
          draftOf={`${owner.name} ${id}`}
          showFabs
          hideMediaButton
          preSelectCat={{ dccla_dtb_id: dtbId, dccla_uid: dcclaUid }}
          onSubmit={add}
        />
      )}
    </Screen>
  );
}
