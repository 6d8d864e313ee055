/*
 * Draws a bar of numbered buttons between two arrows and reports the page that was pressed. It
 * keeps no page of its own: the caller loads the page, then passes the new `curPage`, and that
 * change scrolls the list to its top. Pages are counted from 0 in the props but from 1 on the
 * buttons and in `shownPages`.
 */
import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { shownPages } from '../../core/lists/shownPages';
import { scrollToTop } from '../../core/page/pageActions';
import { useOnChange } from '../../core/page/useOnChange';
import { lowScreen } from '../breakpoints';
import { underMouse } from './underMouse';

interface PaginationProps {
  /** Counted from 0. */
  curPage: number;
  /**
   * With 0 or 1 pages no bar is drawn.
   */
  totalPageNb: number;
  /**
   * Gets the page counted from 0. The current page's button ignores a press and the arrows are
   * disabled at the ends, so it is asked neither for the page already shown nor for one out of
   * range.
   */
  handlePageChange: (page: number) => void;
  /** The id of the element to scroll to when a new page shows. */
  scrollToTopCustomId?: string;
  /**
   * A CSS height; a percentage such as the default counts from the height of the parent.
   */
  paginationHeight?: string;
}

/** A page button that can shrink, because the bar may be too narrow for all of them. */
const PageButton = styled(Button)({
  width: '2.5rem',
  minWidth: 'min-content',
  minHeight: '2.75rem',
  padding: 0,
  borderRadius: 8,
  color: 'inherit',
  ...underMouse({ background: '#c8c8c8' }),
  '&[aria-current], &[aria-current]:hover': { background: 'var(--primary)', color: '#fff' },
});

const Bar = styled('nav')({
  display: 'flex',
  justifyContent: 'center',
  alignItems: 'flex-end',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '100vw',
  padding: '1rem 0',
  [lowScreen]: { padding: '0.25rem 0' },
});

/** The page buttons under a list whose pages the screen loads itself. */
export function Pagination({
  curPage,
  totalPageNb,
  handlePageChange,
  scrollToTopCustomId,
  paginationHeight = '13%',
}: PaginationProps) {
  const { t } = useTranslation();

  // Each new page starts at its top.
  useOnChange([curPage, scrollToTopCustomId], () => {
    scrollToTop(scrollToTopCustomId);
  });

  // Stays below the hooks: React needs the same hooks on each render, and the scroll must also
  // happen when only one page is left.
  if (totalPageNb <= 1) return null;
  // `shownPages` marks a gap by a negative number, which is also its key, so two gaps need
  // different numbers. With `curPage` 4 it is given 5, and pressing the button "6" asks for page
  // 5.
  return (
    <Bar aria-label={t('pages')} style={{ height: paginationHeight }}>
      <PageButton aria-label={t('previous-page')} disabled={curPage <= 0} onClick={() => handlePageChange(curPage - 1)}>
        <ChevronLeft />
      </PageButton>
      {shownPages(curPage + 1, totalPageNb).map((page) =>
        page < 0 ? (
          <span key={page} style={{ flex: '0 1 1.5rem', lineHeight: '2.75rem', textAlign: 'center' }}>
            ...
          </span>
        ) : (
          <PageButton
            key={page}
            aria-label={t('page-number', { page })}
            aria-current={page === curPage + 1 ? 'page' : undefined}
            onClick={() => page !== curPage + 1 && handlePageChange(page - 1)}
          >
            {page}
          </PageButton>
        ),
      )}
      <PageButton
        aria-label={t('next-page')}
        disabled={curPage + 1 >= totalPageNb}
        onClick={() => handlePageChange(curPage + 1)}
      >
        <ChevronRight />
      </PageButton>
    </Bar>
  );
}
