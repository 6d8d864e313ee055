import AttachFileIcon from '@mui/icons-material/AttachFile';
import ReadersIcon from '@mui/icons-material/VisibilityOutlined';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { underMouse } from '../../../controls/lists/underMouse';
import { oneLine } from '../../../controls/oneLine';
import { formatDayMonthYear, formatDayMonthYearTime } from '../../../core/values/dates';
import { attachmentCount, isOpenedBy, type MessageRecord, readCountText, senderName } from '../messageRecord';
import { ReadMark } from './ReadMark';
import type { MailTab } from './useMailBox';

export const NO_DATE = '--/--/--';

const WIDE = '@container (min-width: 40rem)';

/**
 * The layout of rows and header: two lines in a narrow list; one in a wide list, with room for a whole name and date.
 */
const line = {
  display: 'grid',
  alignItems: 'center',
  gap: '0.25rem 0.75rem',
  boxSizing: 'border-box',
  width: '100%',
  padding: '0.625rem 1rem',
  color: 'var(--text-primary)',
  fontSize: '0.875rem',
  textAlign: 'left',
  '&[data-tab="received"]': {
    gridTemplate: '"mark sender date date" "mark subject subject files" / auto 1fr auto auto',
    [WIDE]: { gridTemplate: '"mark sender subject files date" / 1fr minmax(8.5rem, 2fr) 6fr 1fr minmax(8.5rem, 2fr)' },
  },
  '&[data-tab="sent"]': {
    gridTemplate: '"subject subject subject" "mark files date" / auto 1fr auto',
    [WIDE]: { gridTemplate: '"mark subject files date" / minmax(4.5rem, 1fr) 8fr 1fr minmax(8.5rem, 2fr)' },
  },
} as const;

const Header = styled('div')({
  ...line,
  display: 'none',
  fontWeight: 700,
  [WIDE]: { display: 'grid' },
});

const Row = styled('button')({
  ...line,
  minHeight: 52,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  '* + &': { borderTop: '1px solid var(--divider)' },
  ...underMouse({ background: 'var(--very-light-grey)' }),
});

const Text = styled('span')(oneLine);
const Figure = styled('span')({ display: 'flex', alignItems: 'center', gap: 4, fontWeight: 400 });
const icon = { fontSize: 18, color: 'var(--text-tertiary)' };

export function MessageListHeader({ tab }: { tab: MailTab }) {
  const { t } = useTranslation();
  return (
    <Header data-tab={tab}>
      {tab === 'received' && <Text style={{ gridArea: 'sender' }}>{t('sender')}</Text>}
      <Text style={{ gridArea: 'subject' }}>{t('subject')}</Text>
      <AttachFileIcon titleAccess={t('attachments')} sx={{ ...icon, gridArea: 'files' }} />
      <Text style={{ gridArea: 'date' }}>{t(tab === 'received' ? 'send-date' : 'creationt-date-mail')}</Text>
    </Header>
  );
}

export const rowIdOf = (mail: MessageRecord) => `mail-${mail['id-resource']}`;

function dateText({ 'send-timestamp': sent, 'create-date': created }: MessageRecord, tab: MailTab) {
  if (tab === 'sent') return formatDayMonthYear(created) ?? NO_DATE;
  return sent ? formatDayMonthYearTime(sent) : NO_DATE;
}

interface MessageListRowProps {
  mail: MessageRecord;
  tab: MailTab;
  usrUid: string | number;
  open: () => void;
}

export function MessageListRow({ mail, tab, usrUid, open }: MessageListRowProps) {
  const { t } = useTranslation();
  const isUnopened = tab === 'received' && !isOpenedBy(mail, usrUid);
  const files = attachmentCount(mail);
  return (
    <Row id={rowIdOf(mail)} type="button" data-tab={tab} onClick={open} style={{ fontWeight: isUnopened ? 700 : 400 }}>
      <Figure style={{ gridArea: 'mark' }}>
        {tab === 'received' ? (
          <ReadMark isRead={!isUnopened} color={isUnopened ? 'var(--text-link)' : 'var(--text-tertiary)'} />
        ) : (
          <>
            <ReadersIcon titleAccess={t('mail-read')} sx={icon} />
            <span>{readCountText(mail)}</span>
          </>
        )}
      </Figure>
      {tab === 'received' && <Text style={{ gridArea: 'sender' }}>{senderName(mail)}</Text>}
      <Text style={{ gridArea: 'subject', fontStyle: mail.subject ? undefined : 'italic' }}>
        {mail.subject || t('no-subject')}
      </Text>
      {files > 0 && (
        <Figure style={{ gridArea: 'files' }}>
          <AttachFileIcon titleAccess={t('attachments')} sx={icon} />
          {files}
        </Figure>
      )}
      <Text style={{ gridArea: 'date', fontSize: '0.8125rem' }}>{dateText(mail, tab)}</Text>
    </Row>
  );
}
