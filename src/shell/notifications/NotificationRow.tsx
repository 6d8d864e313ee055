import ArchiveIcon from '@mui/icons-material/ArchiveOutlined';
import ReadIcon from '@mui/icons-material/DraftsOutlined';
import UnreadIcon from '@mui/icons-material/MarkEmailUnreadOutlined';
import BellIcon from '@mui/icons-material/NotificationsNoneOutlined';
import UnarchiveIcon from '@mui/icons-material/UnarchiveOutlined';
import Avatar from '@mui/material/Avatar';
import { styled } from '@mui/material/styles';
import { useNavigate } from 'react-router';
import { RoundIconButton } from '../../controls/buttons/RoundIconButton';
import { type Notice, type NoticeAction, redirectTarget } from './notice';
import { notificationStyle } from './notificationStyle';
import { useNotificationTexts } from './notificationTexts';
import { relativeTimeText } from './relativeTimeText';

interface NotificationRowProps {
  notification: Notice;
  act: (action: NoticeAction) => void;
  close: () => void;
}

const { avatar, icon, lineHeight, rowHeight, separator } = notificationStyle;

const Row = styled('li')({
  display: 'flex',
  alignItems: 'center',
  minHeight: rowHeight,
  borderBottom: separator,
  '&[data-unread=true]': { background: 'var(--text-link-light)', boxShadow: 'inset 3px 0 0 var(--primary)' },
});

const Content = styled('button')({
  display: 'flex',
  flex: 1,
  alignSelf: 'stretch',
  gap: '0.75rem',
  minWidth: 0,
  padding: '0.75rem 0 0.75rem 1rem',
  border: 0,
  background: 'none',
  color: 'var(--text-secondary)',
  fontSize: '0.8125rem',
  lineHeight,
  textAlign: 'start',
  cursor: 'pointer',
  '& > span': { display: 'grid', whiteSpace: 'pre-line', overflowWrap: 'anywhere' },
  '& strong': { fontSize: '0.875rem', fontWeight: 600, color: 'var(--text-primary)' },
  '& time': { fontSize: '0.75rem', color: 'var(--text-tertiary)' },
});

const buttons = {
  read: { text: 'markRead', Icon: ReadIcon },
  unread: { text: 'markUnread', Icon: UnreadIcon },
  archive: { text: 'archive', Icon: ArchiveIcon },
  unarchive: { text: 'unarchive', Icon: UnarchiveIcon },
} as const;

const actionsOf = ({ isRead, isArchived }: Notice): NoticeAction[] =>
  isArchived ? ['unarchive'] : [isRead ? 'unread' : 'read', 'archive'];

export function NotificationRow({ notification, act, close }: NotificationRowProps) {
  const { subject, body, createdAt, isRead, redirect } = notification;
  const { language, texts } = useNotificationTexts();
  const navigate = useNavigate();

  // Does not wait for the service: a browser opens a window only in the tap itself.
  const follow = () => {
    if (!isRead) act('read');
    const target = redirectTarget(redirect?.url, window.location.origin);
    if (!target) return;
    close();
    if (target.path) void navigate(target.path);
    else window.open(target.page, '_blank', 'noopener,noreferrer');
  };

  return (
    <Row data-unread={!isRead}>
      <Content type="button" onClick={follow}>
        <Avatar src={notification.avatar} alt="" sx={{ width: avatar, height: avatar, bgcolor: 'var(--primary)' }}>
          <BellIcon style={{ fontSize: icon }} />
        </Avatar>
        <span>
          {subject && <strong>{subject}</strong>}
          {body}
          <time dateTime={createdAt}>{relativeTimeText(createdAt, language)}</time>
        </span>
      </Content>
      {actionsOf(notification).map((action) => {
        const { text, Icon } = buttons[action];
        // "Read" and "unread" share one key, so that the button stays and keeps the focus.
        const key = action.replace(/^un/, '');
        return (
          <RoundIconButton
            key={key}
            type="button"
            aria-label={texts[text]}
            title={texts[text]}
            onClick={() => act(action)}
          >
            <Icon style={{ fontSize: icon }} />
          </RoundIconButton>
        );
      })}
    </Row>
  );
}
