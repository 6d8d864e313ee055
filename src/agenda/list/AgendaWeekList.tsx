import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { type PointerEvent, useRef } from 'react';
import { useIsTablet } from '../../controls/breakpoints';
import { PaperCard } from '../../controls/cards/CardFrame';
import { upTo } from '../../core/values/objects';
import { pointOf } from '../calendar/gestureRunner';
import type { useEvents } from '../events/useEvents';
import { isAboveScreen } from '../popovers/useDismissal';
import { type DayRecord, shiftWeek } from '../time/weeks';
import { shiftSideways, WeekSwipe } from '../week/weekSwipe';
import { EventList } from './EventList';

const Scroller = styled('div')({
  flex: 1,
  minHeight: 0,
  padding: '0 0.75rem',
  overflow: 'hidden auto',
  containerType: 'size',
  // Lets the browser scroll the days, and leaves sideways moves of a finger to the swipe.
  touchAction: 'pan-y',
});

const AgendaListSkeleton = () =>
  upTo(4).map((row) => (
    <PaperCard key={row} style={{ borderBottom: '1px solid #d3d3d3' }}>
      <Skeleton width="60%" height={30} />
      <Skeleton width="35%" height={25} sx={{ marginLeft: 'auto' }} />
      <Skeleton width="25%" height={20} sx={{ marginLeft: 'auto' }} />
      <Skeleton width="25%" height={20} sx={{ marginLeft: 'auto' }} />
      <Skeleton height={30} />
    </PaperCard>
  ));

/** Lets a finger swipe a list to the next week or the one before, while the browser scrolls it up and down. */
function useSwipe(onSwipe: (weeks: 1 | -1) => void) {
  const slide = useRef<HTMLDivElement>(null);
  const swipe = useRef<WeekSwipe>(undefined);
  const shift = (pixels: number, isAnimated = false) =>
    slide.current && shiftSideways(slide.current, pixels, isAnimated);
  const end = (weeks?: 1 | -1) => {
    swipe.current = undefined;
    shift(0, !weeks);
    if (weeks) onSwipe(weeks);
  };
  const handlers = {
    onPointerDown: (press: PointerEvent) => {
      const maySwipe = press.isPrimary && press.pointerType !== 'mouse' && !isAboveScreen(press.target);
      swipe.current = maySwipe ? new WeekSwipe(pointOf(press), press.timeStamp) : undefined;
    },
    onPointerMove: (move: PointerEvent) => swipe.current && shift(swipe.current.moved(pointOf(move), move.timeStamp)),
    onPointerUp: (lifted: PointerEvent) => end(swipe.current?.outcome(pointOf(lifted))),
    onPointerCancel: () => end(),
  };
  return { slide, handlers };
}

interface AgendaWeekListProps {
  date: DayRecord;
  setDate: (date: DayRecord) => void;
  week: ReturnType<typeof useEvents>;
}

/** The seven days of a week as a list. A swipe leads to the next week or the one before. */
export function AgendaWeekList({ date, setDate, week }: AgendaWeekListProps) {
  const isTablet = useIsTablet();
  const { slide, handlers } = useSwipe((weeks) => setDate(shiftWeek(date, weeks)));
  // After a failed read, a day without events may still have some, so it is not shown as empty.
  const isWhole = !week.failure;
  return (
    <Scroller {...handlers} data-testid="week-list">
      <div ref={slide}>
        {week.isLoading && <AgendaListSkeleton />}
        {!week.isLoading && (isWhole || week.events.length > 0) && (
          <EventList
            visitList={week.events}
            displayMode={isTablet ? 'row' : 'column'}
            displayNoVisitDay={isWhole}
            refDay={date}
            scrollToDate={date}
            addMinHeight
          />
        )}
      </div>
    </Scroller>
  );
}
