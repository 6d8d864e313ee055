import { currentLanguage } from '../../../core/page/environment';
import { formatLongDate } from '../../../core/values/dates';
import { type MessageRecord, senderName } from '../../messages/messageRecord';

export const NOTHING = '—';

export const creatorText = (news: MessageRecord) => senderName(news) || NOTHING;

export const dateText = (timestamp: string | undefined) =>
  timestamp ? formatLongDate(timestamp, currentLanguage()) : NOTHING;
