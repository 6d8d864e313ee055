import AttachFileIcon from '@mui/icons-material/AttachFile';
import ExpandLessIcon from '@mui/icons-material/ExpandLess';
import ExpandMoreIcon from '@mui/icons-material/ExpandMore';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useElementSize } from '../../core/page/useElementSize';
import { attachmentCount, isImportant, type MessageRecord } from '../messages/messageRecord';
import { ImportantMark } from './ImportantMark';
import { NewsBody } from './NewsBody';
import { NEWS_COLLAPSED_HEIGHT_PX } from './newsHeight';

/** Pixels for the importance mark above the body and the badge below it. */
const ROOM_AROUND_BODY = 120;

const Scroller = styled('div')({
  minHeight: NEWS_COLLAPSED_HEIGHT_PX,
  overflow: 'hidden auto',
  transition: 'max-height 0.35s',
});

const Fade = styled('div')({
  position: 'absolute',
  inset: 'auto 0 0',
  height: 80,
  background: 'linear-gradient(transparent, #fff 80%)',
  pointerEvents: 'none',
});

const Badge = styled('div')({
  position: 'absolute',
  right: 4,
  bottom: 4,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: '4rem',
  height: '4rem',
  borderRadius: '50%',
  background: '#fff',
  boxShadow: '0 1px 4px #0004',
  fontWeight: 600,
});

const NewsToggleButton = styled(ButtonBase)({
  display: 'flex',
  height: 44,
  margin: '0 auto',
  padding: '0 0.5rem 0 1rem',
  border: '1px solid var(--divider)',
  borderRadius: 22,
  background: '#fff',
  color: 'var(--text-link)',
  fontSize: '0.875rem',
  fontWeight: 600,
  // While the text is cut, the button lies over the fade at its end.
  '&[aria-expanded="false"]': { marginTop: -44 },
});

interface NewsSlideProps {
  news: MessageRecord;
  isActive: boolean;
  /** The slide is in sight, or one swipe away. Its text is read only then, after the rest of the home screen. */
  isNear: boolean;
}

/** A news body in the carousel; a long one is cut until the user asks for more. */
export function NewsSlide({ news, isActive, isNear }: NewsSlideProps) {
  const { t } = useTranslation();
  const [body, { height }] = useElementSize();
  const scroller = useRef<HTMLDivElement>(null);
  const [isExpanded, setIsExpanded] = useState(false);
  if (isExpanded && !isActive) setIsExpanded(false);
  const [wasNear, setWasNear] = useState(isNear);
  if (isNear && !wasNear) setWasNear(true);

  useEffect(() => {
    if (!isActive || !isExpanded) scroller.current?.scrollTo(0, 0);
  }, [isActive, isExpanded]);

  const overflows = height > NEWS_COLLAPSED_HEIGHT_PX;
  const isCut = overflows && !isExpanded;
  const files = attachmentCount(news);
  return (
    <div inert={!isActive}>
      <div style={{ position: 'relative' }}>
        <Scroller
          ref={scroller}
          tabIndex={isCut ? 0 : undefined}
          style={{ maxHeight: isCut ? NEWS_COLLAPSED_HEIGHT_PX : height + ROOM_AROUND_BODY }}
        >
          {isImportant(news) && <ImportantMark />}
          <div ref={body} style={{ paddingBottom: files > 0 ? '4.5rem' : 0 }}>
            {wasNear && <NewsBody news={news} />}
          </div>
        </Scroller>
        {isCut && <Fade />}
        {files > 0 && (
          <Badge style={{ bottom: isCut ? 48 : undefined }}>
            <AttachFileIcon titleAccess={t('attachments')} />
            {files}
          </Badge>
        )}
      </div>
      {overflows && (
        <NewsToggleButton aria-expanded={isExpanded} onClick={() => setIsExpanded(!isExpanded)}>
          {isExpanded ? 'Voir moins' : 'Voir plus'}
          {isExpanded ? <ExpandLessIcon /> : <ExpandMoreIcon />}
        </NewsToggleButton>
      )}
    </div>
  );
}
