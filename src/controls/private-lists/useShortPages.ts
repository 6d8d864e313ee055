import { useState } from 'react';

const perPage = 11;

/** Shows records that are all there in pages of eleven. When the last page loses its last one, the page before shows. */
export function useShortPages<T>(records: T[]) {
  const [wanted, showPage] = useState(0);
  const pageCount = Math.max(Math.ceil(records.length / perPage), 1);
  const page = Math.min(wanted, pageCount - 1);
  return { pageRecords: records.slice(page * perPage, (page + 1) * perPage), page, pageCount, showPage };
}
