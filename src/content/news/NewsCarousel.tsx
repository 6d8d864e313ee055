import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import useEmblaCarousel from 'embla-carousel-react';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { oneLine } from '../../controls/oneLine';
import type { MessageRecord } from '../messages/messageRecord';
import { NewsSlide } from './NewsSlide';
import { NEWS_COLLAPSED_HEIGHT_PX } from './newsHeight';

const CarouselArrowButton = styled(ButtonBase)({
  flex: 'none',
  width: 44,
  height: NEWS_COLLAPSED_HEIGHT_PX,
  borderRadius: 8,
  color: 'var(--text-tertiary)',
  // Narrower on a phone, which needs its width for the text. The button takes taps in the margin of the page too.
  '@media (max-width: 599px)': {
    width: 36,
    '&::after': { content: '""', position: 'absolute', inset: '0 -8px 0 0' },
    '&:first-of-type::after': { inset: '0 0 0 -8px' },
  },
});

const Track = styled('div')({
  display: 'flex',
  marginLeft: -6,
  touchAction: 'pan-y pinch-zoom',
  cursor: 'grab',
  '&:active': { cursor: 'grabbing' },
  '& > *': { flex: '0 0 100%', boxSizing: 'border-box', minWidth: 0, paddingLeft: 6 },
});

const scrollsSideways = (target: EventTarget) =>
  target instanceof HTMLElement &&
  target.scrollWidth > target.clientWidth &&
  getComputedStyle(target).overflowX === 'auto';

/** Lets a finger on a wide table scroll that table, instead of moving the slides. */
const watchDrag = (_: unknown, event: Event) => !event.composedPath().some(scrollsSideways);

/** One news item at a time, in a loop. It moves only when the user moves it. */
export function NewsCarousel({ newsList }: { newsList: MessageRecord[] }) {
  const { t } = useTranslation();
  const [viewport, carousel] = useEmblaCarousel({ loop: true, watchDrag });
  const [active, setActive] = useState(0);
  // In a loop the last slide lies beside the first.
  const isNear = (index: number) => [0, 1, newsList.length - 1].includes(Math.abs(index - active));

  useEffect(() => {
    if (!carousel) return;
    const follow = () => setActive(carousel.selectedScrollSnap());
    carousel.on('select', follow);
    return () => void carousel.off('select', follow);
  }, [carousel]);

  return (
    <Box sx={{ pb: 1, borderRadius: 2, background: '#fff' }}>
      <Box aria-live="polite" sx={{ display: 'flex', justifyContent: 'space-between', gap: 2, px: 2, py: 1.5 }}>
        <Typography component="h3" sx={{ ...oneLine, fontWeight: 700, color: 'var(--primary-color)' }}>
          {newsList[active]?.subject}
        </Typography>
        <Typography sx={{ flex: 'none', color: 'var(--text-tertiary)' }}>
          {active + 1} / {newsList.length}
        </Typography>
      </Box>
      <Box sx={{ display: 'flex' }}>
        <CarouselArrowButton aria-label={t('previous-news')} onClick={() => carousel?.scrollPrev()}>
          <ChevronLeft />
        </CarouselArrowButton>
        <Box ref={viewport} sx={{ flex: 1, minWidth: 0, overflow: 'hidden' }}>
          <Track>
            {newsList.map((news, index) => (
              <NewsSlide key={news['id-resource']} news={news} isActive={index === active} isNear={isNear(index)} />
            ))}
          </Track>
        </Box>
        <CarouselArrowButton aria-label={t('next-news')} onClick={() => carousel?.scrollNext()}>
          <ChevronRight />
        </CarouselArrowButton>
      </Box>
    </Box>
  );
}
