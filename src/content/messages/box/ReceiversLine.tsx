import ExpandLessIcon from '@mui/icons-material/ExpandLess';
import ExpandMoreIcon from '@mui/icons-material/ExpandMore';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { useLayoutEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { useElementSize } from '../../../core/page/useElementSize';
import { useRead } from '../../../core/reading/useRead';
import { toArray } from '../../../core/server/envelope';
import { fetchUser } from '../../../core/users/userRequests';
import { fullName } from '../../../core/values/people';
import { hasRead, type MessageRecord } from '../messageRecord';
import { ReadMark } from './ReadMark';

/** The pixels kept free for the button "+ n", which unfolds the other receivers. */
const BUTTON_ROOM = 85;

interface Receiver {
  key: number;
  name: string;
  isRead: boolean;
}

const fetchReceivers = (mail: MessageRecord): Promise<Receiver[]> =>
  Promise.all(
    toArray(mail['receiver-data']).map(async (entry, key) => ({
      key,
      name: fullName(await fetchUser(entry['usr-uid'])),
      isRead: hasRead(entry),
    })),
  );

function fittingCount(widths: number[], line: number): number {
  let room = widths.length > 1 ? line - BUTTON_ROOM : line;
  const firstHidden = widths.findIndex((width) => {
    room -= width;
    return room < 0;
  });
  return firstHidden < 0 ? widths.length : firstHidden;
}

const Names = styled('ul')({
  display: 'flex',
  flex: 1,
  flexWrap: 'wrap',
  minWidth: 0,
  margin: 0,
  padding: 0,
  '& li': { display: 'flex', alignItems: 'center', gap: 4, paddingRight: 12, whiteSpace: 'nowrap' },
  // Hidden names stay in the page, so that their widths can be measured.
  '& li[data-hidden="true"]': { position: 'absolute', visibility: 'hidden' },
});

const Toggle = styled(ButtonBase)({
  minWidth: 44,
  height: 44,
  margin: '-8px 0',
  color: 'var(--text-link)',
  fontSize: 'inherit',
  fontWeight: 700,
});

function ReceiverNames({ receivers }: { receivers: Receiver[] }) {
  const { t } = useTranslation();
  const [line, { width }] = useElementSize();
  const names = useRef<HTMLUListElement>(null);
  const [fitting, setFitting] = useState(1);
  const [isExpanded, setIsExpanded] = useState(false);

  useLayoutEffect(() => {
    const widths = [...(names.current?.children ?? [])].map((entry) => entry.getBoundingClientRect().width);
    if (width) setFitting(fittingCount(widths, width));
  }, [width]);

  const hiddenCount = receivers.length - fitting;
  return (
    <Box ref={line} sx={{ position: 'relative', display: 'flex', flex: 1, minWidth: 0 }}>
      <Names ref={names}>
        {receivers.map(({ key, name, isRead }, index) => (
          <li key={key} data-hidden={!isExpanded && index >= fitting}>
            <ReadMark isRead={isRead} color={isRead ? 'var(--text-link)' : 'var(--text-disabled)'} />
            {name}
          </li>
        ))}
      </Names>
      {hiddenCount > 0 && (
        <Toggle
          aria-expanded={isExpanded}
          aria-label={isExpanded ? t('zoom-out') : undefined}
          onClick={() => setIsExpanded(!isExpanded)}
        >
          {!isExpanded && `+ ${hiddenCount}`}
          {isExpanded ? <ExpandLessIcon /> : <ExpandMoreIcon />}
        </Toggle>
      )}
    </Box>
  );
}

/** The receivers of a mail, with a mark for those who have read it: as many as fit on one line, or all. */
export function ReceiversLine({ mail }: { mail: MessageRecord }) {
  const { t } = useTranslation();
  const { answer: receivers, failure, retry } = useRead(mail['id-resource'], () => fetchReceivers(mail));
  if (failure) return <LoadFailure failure={new Error(t('recipients-unreadable'))} retry={retry} />;
  return (
    <Box sx={{ display: 'flex', gap: 0.75, mt: 0.5, fontSize: '0.875rem', lineHeight: '28px' }}>
      <b>{t('send-to')} :</b>
      {receivers ? <ReceiverNames receivers={receivers} /> : <Skeleton width="40%" />}
    </Box>
  );
}
