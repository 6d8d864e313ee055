import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Attachments } from '../messages/attachments/Attachments';
import { attachmentCount, isImportant, type MessageRecord } from '../messages/messageRecord';
import { ImportantMark } from './ImportantMark';
import { NewsBody } from './NewsBody';

/** One news item on the newsfeed screen, with its text and attachments. */
export function NewsItem({ news }: { news: MessageRecord }) {
  return (
    <Box
      component="article"
      sx={{ p: { xs: 2, sm: 3 }, background: '#fff', '& + &': { borderTop: '1px solid var(--divider)' } }}
    >
      {isImportant(news) && <ImportantMark />}
      <Typography variant="h3" component="h2" sx={{ mb: 1.5, fontWeight: 600, overflowWrap: 'anywhere' }}>
        {news.subject}
      </Typography>
      <NewsBody news={news} after={(whole) => attachmentCount(news) > 0 && <Attachments message={whole} wraps />} />
    </Box>
  );
}
