import AttachFileIcon from '@mui/icons-material/AttachFile';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { toArray } from '../../../core/server/envelope';
import type { MessageRecord } from '../messageRecord';
import { AttachmentPreview } from './AttachmentPreview';

interface AttachmentsProps {
  /** The whole message, as `fetchMessage` reads it: one from a list lacks its attachments. */
  message: MessageRecord;
  /** Shows the attachments in several rows, instead of one that scrolls sideways. */
  wraps?: boolean;
}

export function Attachments({ message, wraps }: AttachmentsProps) {
  const { t } = useTranslation();
  return (
    <div>
      <Typography component="h3" sx={{ display: 'flex', alignItems: 'center', gap: 0.5, my: 1.5, fontWeight: 600 }}>
        <AttachFileIcon sx={{ fontSize: 20 }} />
        {t('attachments')}
      </Typography>
      <Box sx={{ display: 'flex', flexWrap: wraps ? 'wrap' : 'nowrap', gap: 1.5, overflowX: 'auto' }}>
        {toArray(message['attachment-data']).map((attachment) => (
          <AttachmentPreview key={attachment['@href']} attachment={attachment} />
        ))}
      </Box>
    </div>
  );
}
