import BellIcon from '@mui/icons-material/NotificationsNoneOutlined';
import Popover from '@mui/material/Popover';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { RoundIconButton } from '../../controls/buttons/RoundIconButton';
import type { Inbox } from './inboxClient';
import { NotificationPanel } from './NotificationPanel';
import type { NoticeFilter } from './notice';
import { useNotificationTexts } from './notificationTexts';
import { useInbox } from './useInbox';
import { useUnreadCount } from './useUnreadCount';

const Dot = styled('span')({
  position: 'absolute',
  top: 9,
  right: 10,
  width: 8,
  height: 8,
  border: '2px solid #fff',
  borderRadius: '50%',
  background: 'var(--action)',
});

const paper = {
  display: 'flex',
  flexDirection: 'column',
  width: 380,
  maxWidth: '95vw',
  maxHeight: 'min(560px, 100dvh - 5rem)',
  borderRadius: '10px',
};

/** The bell of the top bar, where the installation has an inbox. */
export function NotificationCenter() {
  const { inbox, mend } = useInbox();
  return inbox && <NotificationBell inbox={inbox} onOpen={mend} />;
}

function NotificationBell({ inbox, onOpen }: { inbox: Inbox; onOpen: () => void }) {
  const { texts } = useNotificationTexts();
  const { count, recount } = useUnreadCount(inbox);
  const [anchor, setAnchor] = useState<HTMLElement>();
  const [filter, setFilter] = useState<NoticeFilter>('all');
  const close = () => setAnchor(undefined);

  return (
    <>
      <RoundIconButton
        type="button"
        aria-label={count > 0 ? `${texts.inbox}, ${texts.unread} (${count})` : texts.inbox}
        aria-haspopup="dialog"
        aria-expanded={Boolean(anchor)}
        onClick={(event) => {
          onOpen();
          setAnchor(event.currentTarget);
        }}
      >
        <BellIcon style={{ fontSize: '1.6rem', color: 'var(--primary)' }} />
        {count > 0 && <Dot data-testid="unread-dot" />}
      </RoundIconButton>
      {anchor && (
        <Popover
          open
          anchorEl={anchor}
          onClose={close}
          marginThreshold={8}
          anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
          transformOrigin={{ vertical: 'top', horizontal: 'right' }}
          slotProps={{ paper: { role: 'dialog', 'aria-label': texts.inbox, sx: paper } }}
        >
          <NotificationPanel {...{ inbox, filter, setFilter, close }} unreadCount={count} onChange={recount} />
        </Popover>
      )}
    </>
  );
}
