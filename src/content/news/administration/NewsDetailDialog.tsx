import Dialog from '@mui/material/Dialog';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import type { MessageRecord } from '../../messages/messageRecord';
import { NewsBody } from '../NewsBody';
import { creatorText, dateText } from './newsFacts';

const Facts = styled('dl')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem 2rem',
  margin: '0 0 1rem',
  padding: '0.75rem 1rem',
  borderRadius: 8,
  background: 'var(--very-light-grey)',
  fontSize: '0.875rem',
  '& dt': { color: 'var(--text-secondary)', fontSize: '0.75rem' },
  '& dd': { margin: 0, fontWeight: 600 },
});

/** Shows one news item to the head office. Render it only while it is open. */
export function NewsDetailDialog({ news, close }: { news: MessageRecord; close: () => void }) {
  const { t } = useTranslation();
  const facts = {
    creator: creatorText(news),
    'create-date': dateText(news['create-date']),
    'send-date': dateText(news['send-timestamp']),
  };
  return (
    <Dialog open onClose={close} fullWidth maxWidth="md" slotProps={{ paper: { sx: { m: 2, width: '100%' } } }}>
      <DialogTitle variant="h3" sx={{ fontWeight: 700, overflowWrap: 'anywhere' }}>
        {news.subject || t('no-subject')}
      </DialogTitle>
      <DialogContent tabIndex={0}>
        <Facts>
          {Object.entries(facts).map(([caption, value]) => (
            <div key={caption}>
              <dt>{t(caption)}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </Facts>
        <NewsBody news={news} after={(whole) => !whole.text && <i>{t('no-content')}</i>} />
      </DialogContent>
      <DialogActions sx={{ p: 2 }}>
        <AppButton variant="outlined" onClick={close}>
          {t('close')}
        </AppButton>
      </DialogActions>
    </Dialog>
  );
}
