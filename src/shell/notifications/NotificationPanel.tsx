import ArchiveIcon from '@mui/icons-material/ArchiveOutlined';
import DoneAllIcon from '@mui/icons-material/DoneAll';
import ArchiveReadIcon from '@mui/icons-material/InventoryOutlined';
import MoreIcon from '@mui/icons-material/MoreHoriz';
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { RoundIconButton } from '../../controls/buttons/RoundIconButton';
import { SelectableChip } from '../../controls/buttons/SelectableChip';
import { notify } from '../../core/page/notify';
import { logError } from '../../core/server/envelope';
import { keysOf } from '../../core/values/objects';
import type { Inbox } from './inboxClient';
import { NotificationList } from './NotificationList';
import { type BulkAction, bulkActions, type NoticeFilter, noticeFilters } from './notice';
import { notificationStyle } from './notificationStyle';
import { useNotificationTexts } from './notificationTexts';

interface NotificationPanelProps {
  inbox: Inbox;
  filter: NoticeFilter;
  setFilter: (filter: NoticeFilter) => void;
  unreadCount: number;
  /** Called when the service has taken a change. */
  onChange: () => void;
  close: () => void;
}

const Head = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  padding: '0.25rem 0.5rem 0.75rem 1rem',
  borderBottom: notificationStyle.separator,
  '& > h2': { flex: 1, margin: 0, fontSize: '1rem' },
  '& > div': { display: 'flex', flexWrap: 'wrap', rowGap: '1rem', width: '100%', marginTop: '0.25rem' },
});

const bulkIcons = { markAllRead: DoneAllIcon, archiveAll: ArchiveIcon, archiveRead: ArchiveReadIcon };

/** The panel that the bell opens: filters and bulk actions above the list. */
export function NotificationPanel({ inbox, filter, setFilter, unreadCount, onChange, close }: NotificationPanelProps) {
  const { texts } = useNotificationTexts();
  const [menuAnchor, setMenuAnchor] = useState<HTMLElement | null>(null);
  const [bulkChanges, setBulkChanges] = useState(0);

  const attempt = async (change: () => Promise<void>) => {
    try {
      await change();
      onChange();
    } catch (failure) {
      logError(failure);
      notify('error', texts.actionFailed);
    }
  };
  const changeAll = (action: BulkAction) => {
    setMenuAnchor(null);
    void attempt(async () => {
      await inbox.changeAll(action);
      setBulkChanges((count) => count + 1);
    });
  };

  return (
    <>
      <Head>
        <h2>{texts.inbox}</h2>
        <RoundIconButton
          type="button"
          aria-label={texts.more}
          aria-haspopup="menu"
          onClick={(event) => setMenuAnchor(event.currentTarget)}
        >
          <MoreIcon />
        </RoundIconButton>
        <div>
          {keysOf(noticeFilters).map((one) => (
            <SelectableChip
              key={one}
              text={one === 'unread' && unreadCount > 0 ? `${texts.unread} (${unreadCount})` : texts[one]}
              selected={one === filter}
              onClick={() => setFilter(one)}
              customBorderRadius="1rem"
              style={{ fontSize: '0.8125rem', fontWeight: 600 }}
            />
          ))}
        </div>
      </Head>
      <Menu
        open={menuAnchor !== null}
        anchorEl={menuAnchor}
        onClose={() => setMenuAnchor(null)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
        transformOrigin={{ vertical: 'top', horizontal: 'right' }}
        slotProps={{ list: { 'aria-label': texts.more } }}
      >
        {bulkActions.map((action) => {
          const Icon = bulkIcons[action];
          return (
            <MenuItem key={action} onClick={() => changeAll(action)} style={{ minHeight: 48, gap: '0.75rem' }}>
              <Icon style={{ fontSize: notificationStyle.icon }} />
              {texts[action]}
            </MenuItem>
          );
        })}
      </Menu>
      <NotificationList key={`${filter} ${bulkChanges}`} {...{ inbox, filter, attempt, close }} />
    </>
  );
}
