/*
 * Shows one private list as a screen with pages, and offers the button that removes an entry. The
 * caller supplies the reading, the entries and a function that renders them; this code cuts the
 * entries into pages and passes only the page on display to that function. It hands `open.load` to
 * `Screen`, so the caller need not start the reading.
 */
import DeleteIcon from '@mui/icons-material/Delete';
import { type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { TouchIconButton } from '../../controls/buttons/TouchIconButton';
import { OnceRead } from '../../controls/lists/OnceRead';
import { Pagination } from '../../controls/lists/Pagination';
import type { PrivateList } from '../../controls/private-lists/privateList';
import { useShortPages } from '../../controls/private-lists/useShortPages';
import type { ListName } from '../../core/lists/listNews';
import { asList } from '../../core/lists/recordLists';
import { Screen } from '../screen/Screen';
import type { OpenList } from './useOpenList';

interface PrivateListScreenProps<List, Entry> {
  title: string;
  open: OpenList<List>;
  /**
   * The entries of all pages. Keep the same array while nothing has changed, as a new one makes a
   * new state for the screen history.
   */
  entries: Entry[];
  /** The name under which the screen history keeps the entries. */
  listName: ListName;
  /** Renders the entries of the page on display. */
  children: (page: Entry[]) => ReactNode;
}

/**
 * The section carries this id and the pagination scrolls to it, so both must use the same one.
 */
const listTop = 'private-list-top';

/** One of the user's lists, of customers or of products, page by page. */
export function PrivateListScreen<List extends PrivateList, Entry>(props: PrivateListScreenProps<List, Entry>) {
  const { title, open, entries, listName } = props;
  // Can be missing while nothing has been read, so the title and subtitle below allow for that.
  const list = open.answer;
  const { pageRecords, page, pageCount, showPage } = useShortPages(entries);
  // Keeps the page number beside the entries, so the history holds both under one name.
  const saved = useMemo(() => ({ [listName]: { ...asList(entries), page } }), [listName, entries, page]);

  return (
    <Screen
      title={title}
      screenTitle={list?.name ?? ''}
      subtitle={list?.note}
      hideBottomMenu
      hideSettings
      greyBg
      onFirstLoad={open.load}
      breadcrumbsState={saved}
    >
      <OnceRead read={open}>
        {() => (
          <section id={listTop} style={{ paddingBottom: '1rem', scrollMarginTop: 'var(--header-height)' }}>
            {props.children(pageRecords)}
            <Pagination
              curPage={page}
              totalPageNb={pageCount}
              handlePageChange={showPage}
              scrollToTopCustomId={listTop}
            />
          </section>
        )}
      </OnceRead>
    </Screen>
  );
}

/** The button that removes the entry of that name from its list. */
export function RemoveEntryButton({ name = '', remove }: { name?: string; remove: () => unknown }) {
  // The button shows only an icon. The entry's name in the label tells a screen reader which of
  // the many buttons this is.
  const { t } = useTranslation();
  return (
    <TouchIconButton aria-label={`${t('delete')} : ${name}`} onClick={remove} sx={{ color: 'var(--action)' }}>
      <DeleteIcon />
    </TouchIconButton>
  );
}
