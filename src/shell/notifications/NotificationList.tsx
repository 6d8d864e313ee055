import BellIcon from '@mui/icons-material/NotificationsNoneOutlined';
import Button from '@mui/material/Button';
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { upTo } from '../../core/values/objects';
import type { Inbox } from './inboxClient';
import { NotificationRow } from './NotificationRow';
import type { NoticeFilter } from './notice';
import { notificationStyle } from './notificationStyle';
import { useNotificationTexts } from './notificationTexts';
import { useNotices } from './useNotices';

interface NotificationListProps {
  inbox: Inbox;
  filter: NoticeFilter;
  /** Runs a change, and tells when it fails. */
  attempt: (change: () => Promise<void>) => Promise<void>;
  close: () => void;
}

const Message = styled('div')({
  display: 'grid',
  justifyItems: 'center',
  gap: '0.25rem',
  padding: '2rem 1.5rem',
  fontSize: '0.875rem',
  lineHeight: notificationStyle.lineHeight,
  textAlign: 'center',
  color: 'var(--text-secondary)',
});

export function NotificationList({ inbox, filter, attempt, close }: NotificationListProps) {
  const { texts } = useNotificationTexts();
  const { notices, hasMore, isReading, hasFailed, readMore, show } = useNotices(inbox, filter);

  return (
    <div style={{ minHeight: 0, overflowY: 'auto' }}>
      <ul style={{ margin: 0, padding: 0, listStyle: 'none' }}>
        {notices?.map((notice) => (
          <NotificationRow
            key={notice.id}
            notification={notice}
            act={(action) => void attempt(async () => show(await inbox.change(notice, action)))}
            close={close}
          />
        ))}
      </ul>
      {!notices && !hasFailed && <NotificationListSkeleton />}
      {hasFailed && <Message role="alert">{texts.error}</Message>}
      {notices?.length === 0 && !hasMore && (
        <Message>
          <BellIcon style={{ fontSize: '2.5rem', color: 'var(--text-disabled)' }} />
          <strong>{texts.emptyTitle}</strong>
          {texts.emptyText}
        </Message>
      )}
      {hasMore && (
        // Never disabled, which would throw the keyboard out of the list.
        <Button fullWidth aria-busy={isReading} onClick={() => isReading || void readMore()} sx={{ minHeight: 48 }}>
          {texts.loadMore}
        </Button>
      )}
    </div>
  );
}

const SkeletonRow = styled('div')({
  display: 'flex',
  gap: '0.75rem',
  padding: '0.75rem 1rem',
  borderBottom: notificationStyle.separator,
});

const NotificationListSkeleton = ({ rows = 3 }: { rows?: number }) =>
  upTo(rows).map((row) => (
    <SkeletonRow key={row}>
      <Skeleton variant="circular" width={notificationStyle.avatar} height={notificationStyle.avatar} />
      <div style={{ flex: 1 }}>
        {['45%', '85%', '20%'].map((width) => (
          <Skeleton key={width} width={width} />
        ))}
      </div>
    </SkeletonRow>
  ));
