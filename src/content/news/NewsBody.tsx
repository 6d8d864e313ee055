import type { ReactNode } from 'react';
import { OnceRead } from '../../controls/lists/OnceRead';
import { useRead } from '../../core/reading/useRead';
import type { MessageRecord } from '../messages/messageRecord';
import { fetchMessage } from '../messages/messageRequests';
import { BodySkeleton } from '../rich-text/BodySkeleton';
import { ShadowHtmlView } from './ShadowHtmlView';

interface NewsBodyProps {
  /** The news item as a list has it, without its text. */
  news: MessageRecord;
  /** Renders what follows the text, from the whole record. */
  after?: (whole: MessageRecord) => ReactNode;
}

/** Reads the text of a listed news item, and shows it. */
export function NewsBody({ news, after }: NewsBodyProps) {
  const read = useRead(news['id-resource'], fetchMessage);
  return (
    <OnceRead read={read} placeholder={<BodySkeleton />}>
      {(whole) => (
        <>
          <ShadowHtmlView html={whole.text ?? ''} />
          {after?.(whole)}
        </>
      )}
    </OnceRead>
  );
}
