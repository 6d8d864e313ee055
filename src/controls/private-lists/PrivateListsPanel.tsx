import AddIcon from '@mui/icons-material/Add';
import EditIcon from '@mui/icons-material/Edit';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { FloatingActionButton } from '../buttons/FloatingActionButton';
import { CardLink } from '../cards/CardLink';
import { DeleteEntry, MenuEntry } from '../lists/MenuEntry';
import { MoreActionsButton } from '../lists/MoreActionsButton';
import { Pagination } from '../lists/Pagination';

interface PrivateListsPanelProps {
  title: string;
  subtitle: string;
  /** How many lists there are, in words. */
  count?: string | false;
  /** The pages of lists, from `useShortPages`. */
  pages: { page: number; pageCount: number; showPage: (page: number) => void };
  create: () => void;
  children: ReactNode;
}

const listTop = 'cutomer-list-scroll-top';

const Panel = styled('section')({
  padding: '1rem 0 5rem', // The last row stays clear of the round button.
  scrollMarginTop: 'var(--header-height)',
});

const Header = styled('header')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  alignItems: 'flex-end',
  gap: '0.25rem 1rem',
  marginBottom: '0.75rem',
});

/** The frame around one page of the user's lists: title, pager, and the button for a new list. */
export function PrivateListsPanel({ title, subtitle, count, pages, create, children }: PrivateListsPanelProps) {
  const { t } = useTranslation();
  return (
    <Panel id={listTop}>
      <Header>
        <div>
          <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 600 }}>
            {title}
          </Typography>
          <Typography variant="body2">{subtitle}</Typography>
        </div>
        {count && <Typography variant="body2">{count}</Typography>}
      </Header>
      {children}
      <Pagination
        curPage={pages.page}
        totalPageNb={pages.pageCount}
        handlePageChange={pages.showPage}
        // Only later pages scroll to the panel: the first one leaves what stands above the panel in sight.
        scrollToTopCustomId={pages.page > 0 ? listTop : undefined}
      />
      <FloatingActionButton icon={<AddIcon />} label={t('create-list')} onClick={create} style={{ zIndex: 11 }} />
    </Panel>
  );
}

/** The name of a list, as a link that takes a press anywhere on its row. */
export const PrivateListLink = styled(CardLink)({ color: 'var(--primary)', fontSize: 16 });

/** The menu that edits or deletes a list. */
export function PrivateListMenu({ name, edit, remove }: { name: string; edit: () => void; remove: () => void }) {
  const { t } = useTranslation();
  return (
    <MoreActionsButton of={name}>
      {(run) => (
        <>
          <MenuEntry icon={<EditIcon />} text={t('edit')} onClick={run(edit)} $divider />
          <DeleteEntry onClick={run(remove)} />
        </>
      )}
    </MoreActionsButton>
  );
}
