import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { Pagination } from '../../../controls/lists/Pagination';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { upTo } from '../../../core/values/objects';
import type { Browsing, DisplayMode } from './useBrowsing';

export interface ProductGridProps<T> {
  browsing: Browsing<T>;
  displayMode: DisplayMode;
  /** The tile or row of one record, with its `key`. */
  children: (record: T) => ReactNode;
}

const listTop = 'prd-card-list-scroll-top';

const Tiles = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'repeat(2, minmax(0, 1fr))',
  gap: '0.75rem',
  [theme.breakpoints.up('sm')]: { gap: '1.5rem' },
  [theme.breakpoints.up('md')]: { gridTemplateColumns: 'repeat(4, minmax(0, 1fr))' },
}));

const Rows = styled('div')({ padding: '0.25rem 0.5rem', borderRadius: 5, background: '#fff' });

const placeholders = upTo(8);

/** One page of products or cases, with page buttons below. Place it in an area that scrolls by itself. */
export function ProductGrid<T>(props: ProductGridProps<T>) {
  const { key, search, page, pageCount, setPage } = props.browsing;
  return (
    <>
      <div id={listTop} />
      <Page {...props} />
      <Pagination
        // Another family or search starts at the top, as another page does: a new key mounts the buttons again, and
        // they scroll there.
        key={`${key} ${search}`}
        curPage={page}
        totalPageNb={pageCount}
        handlePageChange={setPage}
        scrollToTopCustomId={listTop}
        paginationHeight="auto"
      />
    </>
  );
}

function Page<T>({ browsing, displayMode, children }: ProductGridProps<T>) {
  const { failure, retry, isLoading, pageRecords } = browsing;
  const isList = displayMode === 'list';
  const Frame = isList ? Rows : Tiles;
  if (failure) return <LoadFailure failure={failure} retry={retry} />;
  if (isLoading) {
    return (
      <Frame>
        {placeholders.map((place) => (
          <Skeleton key={place} variant="rounded" height={isList ? 100 : 250} sx={{ my: isList ? '0.5rem' : 0 }} />
        ))}
      </Frame>
    );
  }
  if (pageRecords.length === 0) return <EmptyState icone={ResourceKind.Produit} />;
  return <Frame>{pageRecords.map((record) => children(record))}</Frame>;
}
