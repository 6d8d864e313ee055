import { styled } from '@mui/material/styles';
import type { PropsWithChildren } from 'react';
import { oneLine } from '../../controls/oneLine';
import { useClock } from '../../core/page/useClock';
import { isTask } from '../events/agendaEvent';
import { eventTimeText } from '../events/useEventLabels';
import { type CalendarEvent, isOngoing } from './calendarEvent';

/** The card of an event in a calendar. One component styles all its content, because a week may have 150 cards. */
export const EventCardFrame = styled('div')({
  position: 'relative',
  boxSizing: 'border-box',
  height: '100%',
  borderRadius: 3,
  fontSize: '0.8125rem',
  // A line of text fits into a quarter of an hour.
  lineHeight: '0.9375rem',
  '@media (max-width: 599px)': { fontSize: '0.6875rem', lineHeight: '0.8125rem' },
  // No clipping to the rounded corners: the browser would repaint every such card at each move of a drag.
  '& .content': { display: 'flex', height: '100%', containerType: 'size' },
  '& .stripe': { flex: 'none', borderRadius: '3px 0 0 3px' },
  // Only whole lines show: none is cut through its letters.
  '& .body': {
    flex: 1,
    minWidth: 0,
    maxHeight: 'max(1lh, round(down, 100% + 2px, 1lh))',
    padding: '0 3px',
    overflow: 'hidden',
  },
  '& .row': { display: 'flex', alignItems: 'center', columnGap: 4 },
  '& .row > *, & .line': { ...oneLine, minWidth: 0 },
  '& .title': { flex: '1 1 auto', fontWeight: 600 },
  '& .note': { margin: 0, color: 'var(--text-secondary)', overflowWrap: 'anywhere' },
  '& .row > .author': {
    flex: 'none',
    width: 22,
    borderRadius: 11,
    color: '#fff',
    fontSize: '0.625rem',
    textAlign: 'center',
    '@container (max-width: 7.5rem)': { display: 'none' },
  },
  // In a phone's week, a title on one line would be cut to two letters.
  '@container (max-width: 5rem)': {
    '& .body': { padding: '0 1px' },
    '& .row': { flexWrap: 'wrap' },
    '& .row > .title': { width: '100%', maxHeight: '2lh', whiteSpace: 'normal' },
  },
  '& .other-shelf': { color: 'var(--text-disabled)' },
});

/** The content of an event's card, beside the stripe of a visit's status. Another shelf's visit shows less, in grey. */
export function EventCardBody({
  event,
  hasStripe,
  children,
}: PropsWithChildren<{ event: CalendarEvent; hasStripe?: boolean }>) {
  const { otherShelf, record } = event;
  const stripeWidth = useClock(() => (isOngoing(event) ? '0.4rem' : '0.25rem'));
  return (
    <div className="content">
      {hasStripe && !isTask(record) && (
        <div className="stripe" style={{ width: stripeWidth, background: event.color }} />
      )}
      {otherShelf === undefined ? (
        <div className="body">{children}</div>
      ) : (
        <div className="body other-shelf">
          <div className="line">{otherShelf}</div>
          <div className="line title">{event.title}</div>
          <div className="line">{eventTimeText(record)}</div>
        </div>
      )}
    </div>
  );
}

const edges = ['top', 'bottom'] as const;

export type ResizeEdge = (typeof edges)[number];

const Handle = styled('div')({
  position: 'absolute',
  left: '50%',
  zIndex: 20,
  display: 'grid',
  placeItems: 'center',
  transform: 'translateX(-50%)',
  touchAction: 'none',
  '&::before': {
    content: '""',
    boxSizing: 'border-box',
    width: 16,
    height: 16,
    border: '2px solid #fff',
    borderRadius: '50%',
    background: 'var(--text-primary)',
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.35)',
  },
});

interface ResizeHandlesProps {
  /** Pixels; `reach` is how far a handle stands out beyond the event. */
  size: { width: number; height: number; reach: number };
  isStopped?: boolean;
}

/** The two dots by which an event is made longer or shorter. */
export const ResizeHandles = ({ size: { width, height, reach }, isStopped }: ResizeHandlesProps) =>
  edges.map((edge) => (
    <Handle
      key={edge}
      data-anchor-role={edge}
      style={{ width, height, [edge]: -reach, cursor: isStopped ? 'not-allowed' : 'ns-resize' }}
    />
  ));

/** The edge whose resize handle was pressed, if any. */
export const pressedEdge = (target: EventTarget) =>
  edges.find((edge) => target instanceof Element && target.closest(`[data-anchor-role=${edge}]`));
