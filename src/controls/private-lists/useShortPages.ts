import { useState } from 'react';
import { cutPage } from '../../core/lists/recordLists';

const perPage = 11;

/** Shows records that are all there in pages of eleven. When the last page loses its last one, the page before shows. */
export function useShortPages<T>(records: T[]) {
  const [wanted, showPage] = useState(0);
  const { records: pageRecords, page, pageCount } = cutPage(records, wanted, perPage);
  return { pageRecords, page, pageCount, showPage };
}
