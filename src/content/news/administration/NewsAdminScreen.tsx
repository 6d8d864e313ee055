import AddIcon from '@mui/icons-material/Add';
import DeleteIcon from '@mui/icons-material/Delete';
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import Typography from '@mui/material/Typography';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { ConfirmDeleteDialog } from '../../../controls/dialogs/ConfirmDialogs';
import { lazyComponent } from '../../../controls/lazyComponent';
import { Pagination } from '../../../controls/lists/Pagination';
import { Screen } from '../../../shell/screen/Screen';
import type { MessageRecord } from '../../messages/messageRecord';
import { NewsDetailDialog } from './NewsDetailDialog';
import { NewsTable } from './NewsTable';
import { canDelete, NEWS_PAGE_SIZE, useNewsAdministration } from './useNewsAdministration';

const NewsComposeDialog = lazyComponent(async () => (await import('./NewsComposeDialog')).NewsComposeDialog);

/** The screen on which the head office writes, reads and deletes news. No menu leads here. */
export function NewsAdminScreen() {
  const { t } = useTranslation();
  const admin = useNewsAdministration();
  const [isWriting, setIsWriting] = useState(false);
  const [opened, setOpened] = useState<MessageRecord>();
  const { table, selected } = admin;
  const total = table.list.xTotalCount;
  const deletable = selected.filter(canDelete);

  return (
    <Screen
      title={t('news-list')}
      isMainScreen
      noBreadcrumbs
      hideTopHeader
      hideBottomMenu
      greyBg
      disableLoadingSpinner
      onFirstLoad={async () => void table.load()}
    >
      <Box sx={{ display: 'flex', flexDirection: 'column', boxSizing: 'border-box', height: '100dvh', pb: 1 }}>
        <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 1, py: 2 }}>
          <Typography variant="h3" component="h1" sx={{ fontWeight: 700 }}>
            {t('news-list')}
          </Typography>
          {total > 0 && <Chip size="small" label={total} />}
          <Box sx={{ display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 1, ml: 'auto' }}>
            {selected.length > 0 && (
              <AppButton
                bgColor="--action"
                startIcon={<DeleteIcon />}
                disabled={deletable.length === 0}
                onClick={() => admin.askDeletion(deletable)}
              >
                {t('delete')} ({deletable.length})
              </AppButton>
            )}
            <AppButton startIcon={<AddIcon />} onClick={() => setIsWriting(true)}>
              {t('create')}
            </AppButton>
          </Box>
        </Box>
        <Suspense>
          {isWriting && <NewsComposeDialog close={() => setIsWriting(false)} onSent={() => void table.load()} />}
        </Suspense>
        <NewsTable admin={admin} open={setOpened} />
        <Pagination
          curPage={table.page}
          totalPageNb={Math.ceil(total / NEWS_PAGE_SIZE)}
          handlePageChange={admin.showPage}
          paginationHeight="auto"
        />
      </Box>
      {opened && <NewsDetailDialog news={opened} close={() => setOpened(undefined)} />}
      <ConfirmDeleteDialog
        $open={admin.isDeletionAsked}
        setOpen={admin.dropDeletion}
        confirmAction={admin.confirmDeletion}
        title={t('confirm-delete-news')}
        confirmBtnText={t('confirm')}
      />
    </Screen>
  );
}
