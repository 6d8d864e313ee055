import ReadIcon from '@mui/icons-material/DraftsOutlined';
import UnreadIcon from '@mui/icons-material/Mail';
import { useTranslation } from 'react-i18next';

/** An envelope: open for a read mail, closed for an unread one. */
export function ReadMark({ isRead, color }: { isRead: boolean; color: string }) {
  const { t } = useTranslation();
  const Icon = isRead ? ReadIcon : UnreadIcon;
  return (
    <Icon
      aria-hidden={false}
      role="img"
      aria-label={t(isRead ? 'mail-read' : 'mail-unread')}
      sx={{ fontSize: 20, color }}
    />
  );
}
