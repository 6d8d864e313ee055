import MessagingBackIcon from '@mui/icons-material/ArrowBack';
import ReplyIcon from '@mui/icons-material/Reply';
import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { Suspense, useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { ButtonRow } from '../../../controls/forms/ButtonRow';
import { lazyComponent } from '../../../controls/lazyComponent';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { currentLanguage } from '../../../core/page/environment';
import { useOnChange } from '../../../core/page/useOnChange';
import { useRead } from '../../../core/reading/useRead';
import { formatLongDate } from '../../../core/values/dates';
import { BodySkeleton } from '../../rich-text/BodySkeleton';
import { Attachments } from '../attachments/Attachments';
import { attachmentCount, type MessageRecord, senderName } from '../messageRecord';
import { fetchMessage } from '../messageRequests';
import { NO_DATE } from './MessageListRow';
import { ReceiversLine } from './ReceiversLine';
import type { MailTab } from './useMailBox';

const MailBody = lazyComponent(async () => (await import('./MailBody')).MailBody);

interface MessageDetailProps {
  /** The mail as its list has it, without text and attachments. */
  row: MessageRecord;
  tab: MailTab;
  /** Called once for each opening, with the whole mail, as soon as it has arrived. */
  onRead: (mail: MessageRecord) => unknown;
  back: () => void;
  reply: () => unknown;
}

const compact = { paddingInline: '1rem' };

export function MessageDetail({ row, tab, onRead, back, reply }: MessageDetailProps) {
  const { t } = useTranslation();
  const read = useRead(row['id-resource'], fetchMessage);
  const mail = read.answer;
  const article = useRef<HTMLElement>(null);
  const sentAt = row['send-timestamp'];

  useEffect(() => {
    article.current?.focus({ preventScroll: true });
    article.current?.closest('main')?.scrollTo(0, 0);
    // Loads the component while the mail is on its way. A failure is reported when the component is rendered.
    MailBody.preload().catch(() => undefined);
  }, []);

  // Runs once for each opening, when the mail has arrived.
  useOnChange([mail], () => {
    if (mail) onRead(mail);
  });

  return (
    <Box component="article" ref={article} tabIndex={-1} sx={{ p: 2, outline: 'none' }}>
      <ButtonRow>
        <AppButton variant="outlined" startIcon={<MessagingBackIcon />} style={compact} onClick={back}>
          {t('back')}
        </AppButton>
        <AppButton startIcon={<ReplyIcon />} style={compact} onClick={reply}>
          {t('reply')}
        </AppButton>
      </ButtonRow>
      <Typography variant="h3" component="h2" sx={{ mt: 2, mb: 1, fontWeight: 700, overflowWrap: 'anywhere' }}>
        {row.subject || t('no-subject')}
      </Typography>
      <Typography variant="body2" sx={{ lineHeight: 1.5 }}>
        {t('from-sender')} : <b>{senderName(row)}</b> {t('the')}{' '}
        {sentAt ? formatLongDate(sentAt, currentLanguage()) : NO_DATE}
      </Typography>
      {tab === 'sent' && <ReceiversLine mail={row} />}
      <Divider sx={{ my: 2 }} />
      <Suspense fallback={<BodySkeleton />}>
        <OnceRead read={read} placeholder={<BodySkeleton />}>
          {(mail) => <MailBody html={mail.text ?? ''} />}
        </OnceRead>
      </Suspense>
      {mail && attachmentCount(row) > 0 && (
        <>
          <Divider sx={{ mt: 2 }} />
          <Attachments message={mail} />
        </>
      )}
    </Box>
  );
}
