/*
 * Shows one day's events with the form's unsaved visit or task among them, and lets the user drag
 * that one when the caller allows it. Saved events come from `useEvents`, the edited record
 * replaces its saved version, and `TimeGrid` draws the result. During a drag only `preview`
 * changes. On release the new times go to the caller, and the card moves once they return in
 * `edited`.
 */
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { type PointerEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatLongDate, toDate } from '../../core/values/dates';
import { upTo } from '../../core/values/objects';
import { type AgendaEvent, eventDate, eventKey, eventTimeRange } from '../events/agendaEvent';
import { ReadFailureBand } from '../events/ReadFailureBand';
import { useEvents } from '../events/useEvents';
import { atMinute, DAY_LAST_MINUTE, minutesToClock, type TimeRange } from '../time/dayTimes';
import { CalendarEventCell } from './CalendarEventCell';
import { type CalendarEvent, useCalendarEvents } from './calendarEvent';
import { DayNavigatorToolbar } from './DayNavigatorToolbar';
import { type DayInterval, dayGesture } from './dayGesture';
import { EventCardFrame, pressedEdge, ResizeHandles } from './EventCardFrame';
import { useGestureRunner } from './gestureRunner';
import { scrollToMinute } from './gridGeometry';
import { pieceOnDay } from './gridLayout';
import { placeInDay, TimeGrid } from './TimeGrid';

interface VisitDayCalendarProps {
  /** The visit or task with the times chosen in the form. Its day shows, with this version instead of the saved one. */
  edited: AgendaEvent;
  /** Lets the user move and resize the edited visit. The caller must pass the new times back in `edited`. */
  onNewVisitTimeChange?: (times: TimeRange) => void;
  /** Shows a toolbar in which the user can choose the day. */
  onDayChange?: (day: Date) => void;
}

const HANDLE_SIZE = { width: 40, height: 28, reach: 16 };
const placeholderBars = upTo(7);

/**
 * Gets its vertical place from `placeInDay`, which also makes it absolute, so `left` and `right`
 * stretch it across the day. It ignores the pointer and lies above the edited card.
 */
const PreviewBox = styled('div')({
  left: 2,
  right: 2,
  zIndex: 50,
  display: 'grid',
  placeContent: 'center',
  boxSizing: 'border-box',
  border: '2px dashed #2940c2',
  borderRadius: 4,
  background: 'rgba(41, 64, 194, 0.18)',
  color: '#2940c2',
  fontSize: '0.85rem',
  fontWeight: 600,
  pointerEvents: 'none',
});

const editedLook = { border: '2px dashed var(--text-disabled)', opacity: 0.85, zIndex: 1 };
/**
 * Without `touchAction: 'none'` the browser would take a finger's movement for scrolling and
 * cancel the pointer in the middle of a drag.
 */
const movableLook = { ...editedLook, cursor: 'grab', touchAction: 'none' };

/** The user's day around the visit or task that a form creates or changes. Fills the height of its container. */
export function VisitDayCalendar({ edited, onNewVisitTimeChange, onDayChange }: VisitDayCalendarProps) {
  const { i18n } = useTranslation();
  const isoDay = eventDate(edited);
  const day = toDate(isoDay);
  const { events, isLoading, failure, reload } = useEvents({ from: isoDay, to: isoDay });
  const editedKey = eventKey(edited);
  // Leaves out the saved version by key, so the visit does not appear twice. A record that matches
  // no saved one is simply added.
  const records = useMemo(
    () => [...events.filter((event) => eventKey(event) !== editedKey), edited],
    [events, editedKey, edited],
  );
  const calendarEvents = useCalendarEvents(records);
  // Stays null while placeholders show, because the grid is not mounted then.
  const area = useRef<HTMLDivElement>(null);
  const gestures = useGestureRunner();
  // Undefined when no drag is under way, which hides the box.
  const [preview, setPreview] = useState<DayInterval>();

  // Scrolls to a start that was chosen in the form, but not to one to which the user has just dragged the visit.
  const startHour = eventTimeRange(edited).start.getHours();
  // Set on commit and cleared by the effect. A drop at minute 555 stores 9; when `edited` returns
  // with a start of 09:15, the hours match and the view stays where the user left it.
  const draggedToHour = useRef<number>(undefined);
  // Runs before the browser paints, so no jump is seen. It depends on `isLoading` because the grid
  // can first scroll once loading ends. A start at 9 scrolls to 08:00; a start at 0 asks for
  // minute -60, which `scrollToMinute` raises to 0.
  useLayoutEffect(() => {
    const isDragged = draggedToHour.current === startHour;
    draggedToHour.current = undefined;
    if (!isLoading && area.current && !isDragged) scrollToMinute(area.current, (startHour - 1) * 60);
  }, [isLoading, startHour]);

  const press = (pointer: PointerEvent, event: CalendarEvent) => {
    const hours = area.current;
    const visit = pieceOnDay(event, day);
    if (!hours || !visit) return;
    // Turns minutes of the shown day back into dates. The hour must be stored before the caller is
    // told, since its update triggers the effect above.
    const commit = ({ from, to }: DayInterval) => {
      draggedToHour.current = Math.floor(from / 60);
      onNewVisitTimeChange?.({ start: atMinute(day, from), end: atMinute(day, to) });
    };
    // Decides between resizing and moving: without an edge the whole visit moves.
    const edge = pressedEdge(pointer.target);
    // An end at midnight, minute 1440, becomes the day's last minute, the latest end a gesture can
    // give. `dayGesture` compares with this very object on release, so a press that changes
    // nothing commits nothing.
    const own = { from: visit.from, to: Math.min(visit.to, DAY_LAST_MINUTE) };
    gestures.start(pointer, (at) => dayGesture(at, { area: hours, visit: own, edge, preview: setPreview, commit }));
  };

  // Only the edited event gets a pointer handler and handles, and only if the caller takes new
  // times. The cell receives it without `otherShelf`, while the background keeps the colour
  // already worked out.
  const renderEvent = (event: CalendarEvent) => {
    const isEdited = event.key === editedKey;
    const isMovable = isEdited && onNewVisitTimeChange !== undefined;
    return (
      <EventCardFrame
        data-testid={isEdited ? 'edited-event' : undefined}
        onPointerDown={isMovable ? (pointer) => press(pointer, event) : undefined}
        style={{ background: event.hexColor, ...(isEdited && (isMovable ? movableLook : editedLook)) }}
      >
        <CalendarEventCell event={isEdited ? { ...event, otherShelf: undefined } : event} />
        {isMovable && <ResizeHandles size={HANDLE_SIZE} />}
      </EventCardFrame>
    );
  };

  // The column has a fixed height and hides its overflow, so the grid takes what the toolbar and
  // failure band leave and scrolls within it.
  return (
    <div style={{ display: 'flex', flexDirection: 'column', height: '100%', overflow: 'hidden' }}>
      {onDayChange ? (
        <DayNavigatorToolbar date={day} onChange={onDayChange} />
      ) : (
        <Typography sx={{ padding: '0.75rem', textAlign: 'center' }}>
          {formatLongDate(day, i18n.language, true)}
        </Typography>
      )}
      {failure && <ReadFailureBand failure={failure} retry={reload} />}
      {isLoading ? (
        placeholderBars.map((bar) => <Skeleton key={bar} height="5rem" sx={{ flex: 'none' }} />)
      ) : (
        <TimeGrid
          areaRef={area}
          days={[day]}
          events={calendarEvents}
          renderEvent={renderEvent}
          renderDay={() =>
            preview && (
              <PreviewBox style={placeInDay(preview)}>
                {minutesToClock(preview.from)} — {minutesToClock(preview.to)}
              </PreviewBox>
            )
          }
        />
      )}
    </div>
  );
}
