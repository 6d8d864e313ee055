import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { shownPages } from '../../core/lists/shownPages';
import { scrollToTop } from '../../core/page/pageActions';
import { useOnChange } from '../../core/page/useOnChange';

const BriselPaginationBar = styled('nav')({
  display: 'flex',
  justifyContent: 'center',
  alignItems: 'center',
  padding: '1rem 0',
  color: 'var(--text-primary)',
});

const BriselPageButton = styled(ButtonBase)({
  // The buttons may shrink: beside the side menu a phone has no room for nine whole ones.
  flex: '0 1 2.75rem',
  height: '2.75rem',
  borderRadius: 8,
  font: 'inherit',
  // Only for a mouse: after a tap the colour would stay, on whichever number has moved under the finger.
  '@media (hover: hover)': { '&:hover:not([aria-current])': { backgroundColor: '#C8C8C8' } },
  '&:disabled': { color: 'var(--text-disabled)' },
  '&[aria-current]': { backgroundColor: 'var(--primary)', color: 'white' },
});

interface BriselPaginationProps {
  /** Counted from 0. */
  curPage: number;
  totalPageNb: number;
  handlePageChange: (page: number) => void;
  /** The id of the element that is scrolled into view when the page changes. */
  scrollToTopCustomId: string;
}

export function BriselPagination({
  curPage,
  totalPageNb,
  handlePageChange,
  scrollToTopCustomId,
}: BriselPaginationProps) {
  const { t } = useTranslation();

  // Each new page starts at its top.
  useOnChange([curPage, scrollToTopCustomId], () => void scrollToTop(scrollToTopCustomId));

  const button = (page: number, label: string, content: React.ReactNode) => (
    <BriselPageButton
      key={label}
      aria-label={label}
      aria-current={page === curPage ? 'page' : undefined}
      disabled={page < 0 || page >= totalPageNb}
      onClick={() => page !== curPage && handlePageChange(page)}
    >
      {content}
    </BriselPageButton>
  );
  const gap = (key: number) => (
    <span key={key} style={{ flex: '0 1 1.5rem', textAlign: 'center' }}>
      ...
    </span>
  );

  if (totalPageNb <= 1) return null;
  return (
    <BriselPaginationBar aria-label={t('general:pages')}>
      {button(curPage - 1, t('general:previous-page'), <ChevronLeft />)}
      {shownPages(curPage + 1, totalPageNb).map((page) =>
        page < 0 ? gap(page) : button(page - 1, t('general:page-number', { page }), page),
      )}
      {button(curPage + 1, t('general:next-page'), <ChevronRight />)}
    </BriselPaginationBar>
  );
}
