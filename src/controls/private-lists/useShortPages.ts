import { useState } from 'react';
import { cutPage } from '../../core/lists/recordLists';
import { appStore } from '../../core/store/appStore';
import { updateBreadcrumbs } from '../../core/store/historySlice';

const perPage = 11;

/**
 * Shows records that are all there in pages of eleven. When the last page loses its last one, the page before shows.
 *
 * @param keptAs the member of the screen's history entry that brings the page back with the screen; else it is the first
 */
export function useShortPages<T>(records: T[], keptAs?: string) {
  const [wanted, setWanted] = useState(() => Number((keptAs && appStore.getState().breadcrumbs.at(-1)?.[keptAs]) || 0));
  const { records: pageRecords, page, pageCount } = cutPage(records, wanted, perPage);
  const showPage = (chosen: number) => {
    setWanted(chosen);
    if (keptAs) appStore.dispatch(updateBreadcrumbs({ breadcrumbObj: { [keptAs]: chosen } }));
  };
  return { pageRecords, page, pageCount, showPage };
}
