import { currentLanguage } from '../../../core/page/environment';
import { formatLongDate } from '../../../core/values/dates';
import { fullName } from '../../../core/values/people';
import type { MessageRecord } from '../../messages/messageRecord';

export const NOTHING = '—';

export const creatorText = (news: MessageRecord) => fullName(news['sender-user-data'] ?? null) || NOTHING;

export const dateText = (timestamp: string | undefined) =>
  timestamp ? formatLongDate(timestamp, currentLanguage()) : NOTHING;
