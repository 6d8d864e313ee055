import { type CSSProperties, memo } from 'react';
import { translator } from '../../core/translator';
import { avatarColor, initials } from '../../core/values/people';
import { type CalendarEvent, isSeveralDaysLong, lengthOf } from '../calendar/calendarEvent';
import { EventCardBody, EventCardFrame, ResizeHandles } from '../calendar/EventCardFrame';
import { eventAuthor, eventEndTime, eventStartTime, isUnsaved } from '../events/agendaEvent';
import { EventMarks } from '../events/EventMarks';
import { eventTimeText } from '../events/useEventLabels';
import { formatClockRange, type TimeRange } from '../time/dayTimes';

/**
 * How a gesture changes the card. "ghost" is the copy that stays where a drag began, "overlay" the one that follows the
 * pointer; the event itself is invisible while "dragged".
 */
type CardState = 'active' | 'resized' | 'dragged' | 'ghost' | 'overlay';

interface DraggableEventCardProps {
  event: CalendarEvent;
  state?: CardState;
  /** The event has reached the start or the end of its day. */
  isStopped?: boolean;
  /** False for the part of an event after midnight, which cannot be moved or resized. */
  isFirst?: boolean;
  /** The new times, while the event is being resized. */
  times?: TimeRange;
}

const HANDLE_SIZE = { width: 32, height: 40, reach: 24 };

export const temporaryVisitLook = {
  background: '#DEEDFF repeating-linear-gradient(-45deg, #BDDBFF 0 5px, transparent 5px 10px)',
};

const stateLooks: Record<CardState, CSSProperties> = {
  active: { zIndex: 2, outline: '2px dashed var(--primary)' },
  resized: { zIndex: 2, outline: '2px solid var(--primary)' },
  dragged: { opacity: 0, pointerEvents: 'none' },
  ghost: { opacity: 0.45, pointerEvents: 'none' },
  overlay: { opacity: 0.9, boxShadow: '0 10px 15px rgba(0, 0, 0, 0.3)' },
};

/** Makes the line with the author's disc as high as two lines, so that the text below stays on the card's lines. */
const twoLinesHigh = { lineHeight: '1.375rem', marginBlock: '0.25rem' };

const timeText = ({ record }: CalendarEvent) =>
  eventStartTime(record) === '00:00:00' && eventEndTime(record) === '00:00:00'
    ? translator.t('all-day')
    : eventTimeText(record);

function CardText({ event, times }: Pick<DraggableEventCardProps, 'event' | 'times'>) {
  const { record, title, note } = event;
  const time = times ? formatClockRange(times) : timeText(event);
  if (isSeveralDaysLong(event)) {
    return (
      <div className="line" style={{ lineHeight: '1.9rem' }}>
        <span className="title">{title}</span> <span className="note">{`${time}\u00a0 ${note ?? ''}`}</span>
      </div>
    );
  }
  const length = lengthOf(times ?? event);
  const { usrUid, name } = eventAuthor(record);
  return (
    <>
      <div className="row">
        <span className="title">{title}</span>
        <EventMarks event={record} />
      </div>
      {length > 30 && (
        <div className="row">
          {usrUid && (
            <span
              className="author"
              title={name}
              style={{ background: avatarColor(usrUid), ...(length >= 45 && twoLinesHigh) }}
            >
              {initials(name)}
            </span>
          )}
          <div>
            <div className="line">{time}</div>
            {length > 59 && <div className="line">{event.typeLabel}</div>}
          </div>
        </div>
      )}
      {note && <p className="note">{note}</p>}
    </>
  );
}

/** An event's card in the week grid. `WeekView` handles its presses, and finds its event by `data-event`. */
export const DraggableEventCard = memo(
  ({ event, state, isStopped, isFirst = true, times }: DraggableEventCardProps) => {
    const { record } = event;
    const isTemporary = isUnsaved(record);
    const isCopy = state === 'ghost' || state === 'overlay';
    const canOpen = !isCopy && event.otherShelf === undefined;
    const isMovable = canOpen && isFirst && record['@can-modify'] === true && !isSeveralDaysLong(event);
    const style = {
      ...(isTemporary ? temporaryVisitLook : { background: event.hexColor }),
      ...(state && stateLooks[state]),
      cursor: isStopped ? 'not-allowed' : isMovable ? 'pointer' : 'default',
    };

    return (
      <EventCardFrame
        style={style}
        {...(isCopy ? { 'aria-hidden': true } : { 'data-event': event.key, 'data-movable': isMovable })}
        {...(canOpen && { role: 'button', tabIndex: 0, 'aria-haspopup': 'dialog' })}
      >
        {state !== 'dragged' && (
          <EventCardBody event={event} hasStripe={!isTemporary}>
            <CardText event={event} times={times} />
          </EventCardBody>
        )}
        {isMovable && (state === 'active' || state === 'resized') && (
          <ResizeHandles size={HANDLE_SIZE} isStopped={isStopped} />
        )}
      </EventCardFrame>
    );
  },
);
