import { styled } from '@mui/material/styles';
import {
  type KeyboardEvent,
  type MouseEvent,
  type PointerEvent,
  type Ref,
  useCallback,
  useImperativeHandle,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { useSavedRecord } from '../../core/lists/listNews';
import { useToday } from '../../core/page/useClock';
import { toDate } from '../../core/values/dates';
import { type CalendarEvent, useCalendarEvents } from '../calendar/calendarEvent';
import { pieceOnDay } from '../calendar/gridLayout';
import { placeInDay, TimeGrid } from '../calendar/TimeGrid';
import { type AgendaEvent, eventTimeRange, isTask, isUnsaved, withEventTimes } from '../events/agendaEvent';
import { saveEventChange } from '../events/eventChanges';
import { EventPopover } from '../popovers/EventPopover';
import { cardAnchor, type PopoverAnchor } from '../popovers/popoverAnchor';
import { formatClockRange, isSameEventTime, type VisitSlot } from '../time/dayTimes';
import { type DayRecord, dateOf, weekDays } from '../time/weeks';
import { DraggableEventCard } from './DraggableEventCard';
import { cardOf, pressWeek } from './pressWeek';
import { useWeekStage } from './useWeekStage';
import { WeekSkeleton } from './WeekSkeleton';
import type { PlanningSide, WeekStage } from './weekStage';

interface WeekViewProps {
  /** The events of the week; in the planning also its temporary visits. */
  visitList: readonly AgendaEvent[];
  /** A day of the week that shows; the grid has Monday to Friday. */
  date: DayRecord;
  setDate: (date: DayRecord) => void;
  /** Hides the grid, which keeps its size so that a drag can go on while the week loads. */
  isLoading: boolean;
  /** Lets the user choose empty time for a new visit. */
  onCreateVisit?: (slot: VisitSlot) => void;
  /** What the planning adds; missing in the agenda. */
  planning?: PlanningSide;
  /** Gives the stage to a gesture that begins outside the grid, such as the drag of a customer. */
  stageRef?: Ref<() => WeekStage | undefined>;
}

const WeekViewFrame = styled('div')({
  position: 'relative',
  flex: 1,
  minWidth: 0,
  minHeight: 0,
  overflow: 'clip',
  background: '#fff',
  // No touch scrolling: when a drag changes the week, its card leaves the page, and the browser would take the finger.
  '&, & *': { touchAction: 'none' },
});

const Selection = styled('div')({
  left: 0,
  right: 0,
  zIndex: 3,
  overflow: 'hidden',
  background: 'rgba(41, 64, 194, 0.25)',
  fontSize: '0.75rem',
  textAlign: 'center',
});

const DragOverlay = styled('div')({
  position: 'fixed',
  top: 0,
  left: 0,
  zIndex: 100000,
  pointerEvents: 'none',
  willChange: 'transform, clip-path',
});

/** The working days of one week, in which events are opened, moved and resized by finger, mouse or keyboard. */
export function WeekView(props: WeekViewProps) {
  const { date, isLoading, onCreateVisit, planning } = props;
  const events = useCalendarEvents(props.visitList);
  const today = useToday();
  const [opened, setOpened] = useState<{ key: string; anchor: PopoverAnchor }>();
  const openEvent = isLoading ? undefined : events.find(({ key }) => key === opened?.key);
  // The event has left the screen with its week, so its pop-up closes.
  if (opened && !openEvent) setOpened(undefined);
  const closePopover = () => setOpened(undefined);
  const openPopover = ({ key, otherShelf }: CalendarEvent, card: HTMLElement) => {
    if (otherShelf === undefined) setOpened({ key, anchor: cardAnchor(card) });
  };

  const change = async (before: AgendaEvent, after: AgendaEvent) => {
    if (isTask(after) || !isUnsaved(after)) return saveEventChange(before, after);
    planning?.replace(after);
    return true;
  };
  const changeFromPopover = async (before: CalendarEvent, after: AgendaEvent) => {
    const isUnchanged = !planning && !isTask(after) && isSameEventTime(before, eventTimeRange(after));
    return isUnchanged || change(before.record, after);
  };

  /** The newest record of the event that is being dragged or resized: its week may have left the screen. */
  const [held, hold] = useSavedRecord<AgendaEvent>('visitList');
  const { drawing, stageNow, refs } = useWeekStage({
    ...props,
    closePopover,
    save: (event, times) => held && !isSameEventTime(event, times) && change(held, withEventTimes(held, times)),
    remove: (event) => planning?.putBack(event.record),
  });
  useImperativeHandle(props.stageRef, () => stageNow);
  const { activeKey, dragged, resized, selection, isSliding } = drawing;

  const press = (pointer: PointerEvent) => {
    const stage = stageNow();
    if (!stage || isLoading || isOnScrollBar(pointer, stage.area)) return;
    const week = { events, activeKey, hasPopover: opened !== undefined, openPopover, onCreateVisit };
    stage.gestures.start(pointer, (at) => pressWeek(stage, pointer, at, week));
  };
  /** Opens an event by keyboard or screen reader. A pointer's tap is handled by its gesture. */
  const openCard = (input: KeyboardEvent | MouseEvent) => {
    const card = cardOf(input.target);
    const event = events.find(({ key }) => key === card?.dataset.event);
    if (!card || !event) return;
    input.preventDefault();
    openPopover(event, card);
  };

  const inHand = dragged ?? resized;
  const newest =
    inHand && (events.find(({ key }) => key === inHand.origin.key)?.record ?? held ?? inHand.origin.record);
  if (newest !== held) hold(newest);
  const shown = inHand
    ? [
        ...events.filter(({ key }) => key !== inHand.origin.key),
        { ...inHand.origin, start: inHand.times.start, end: inHand.times.end },
      ]
    : events;

  const { origin, isStopped } = inHand ?? {};
  const stateInHand = dragged ? 'dragged' : 'resized';
  const renderEvent = useCallback(
    (event: CalendarEvent, isFirst: boolean) =>
      event.key === origin?.key ? (
        <DraggableEventCard event={origin} isFirst={isFirst} state={stateInHand} times={event} isStopped={isStopped} />
      ) : (
        <DraggableEventCard event={event} isFirst={isFirst} state={event.key === activeKey ? 'active' : undefined} />
      ),
    [origin, stateInHand, isStopped, activeKey],
  );

  const renderDay = (day: Date) => {
    const ghost = dragged && !isUnsaved(dragged.origin.record) && pieceOnDay(dragged.origin, day);
    const selected = selection && pieceOnDay(selection, day);
    return (
      <>
        {ghost && (
          <div className="place" style={{ ...placeInDay(ghost), width: '100%' }}>
            <DraggableEventCard event={dragged.origin} state="ghost" />
          </div>
        )}
        {selected && <Selection style={placeInDay(selected)}>{formatClockRange(selection)}</Selection>}
      </>
    );
  };

  return (
    <>
      <WeekViewFrame
        ref={refs.frame}
        aria-busy={isLoading}
        data-testid="week-view"
        onPointerDown={press}
        onClick={(click) => click.detail === 0 && openCard(click)}
        onKeyDown={(key) => (key.key === 'Enter' || key.key === ' ') && openCard(key)}
        style={{ cursor: isStopped ? 'not-allowed' : undefined }}
      >
        <div
          ref={refs.slider}
          style={{
            display: 'flex',
            flexDirection: 'column',
            height: '100%',
            opacity: isSliding ? 0.35 : 1,
            visibility: isLoading ? 'hidden' : undefined,
          }}
        >
          <TimeGrid
            areaRef={refs.area}
            days={weekDays(date).slice(0, 5)}
            tintedDay={planning ? dateOf(date) : toDate(today)}
            events={shown}
            renderEvent={renderEvent}
            renderDay={renderDay}
          />
        </div>
        {(isLoading || isSliding) && <WeekSkeleton />}
      </WeekViewFrame>
      {dragged &&
        createPortal(
          <DragOverlay ref={refs.overlay} data-testid="drag-overlay">
            <DraggableEventCard event={dragged.origin} state="overlay" />
          </DragOverlay>,
          document.body,
        )}
      {opened && openEvent && (
        <EventPopover
          event={openEvent.record}
          anchor={opened.anchor}
          isDetailed
          hideVisitFileBtn={planning !== undefined}
          onClose={closePopover}
          onChange={(changed) => changeFromPopover(openEvent, changed)}
          onDelete={(deleted) => isUnsaved(deleted) && planning?.putBack(deleted)}
        />
      )}
    </>
  );
}

const isOnScrollBar = ({ target, clientX }: PointerEvent, area: HTMLElement) =>
  target === area && clientX > area.getBoundingClientRect().left + area.clientWidth;
