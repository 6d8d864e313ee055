import { styled } from '@mui/material/styles';
import { type PointerEvent, type RefObject, useRef, useState } from 'react';
import { createPortal, flushSync } from 'react-dom';
import { oneLine } from '../../controls/oneLine';
import type { CustomerRecord } from '../../core/records/customer';
import { clampToDay, formatClockTime } from '../time/dayTimes';
import { temporaryVisitLook } from '../week/DraggableEventCard';
import type { WeekStage } from '../week/weekStage';
import { type CustomerDragDrawing, customerDrag } from './customerDrag';
import { PLANNED_VISIT_MINUTES } from './usePlanning';

const SETTLE_MS = 220;
const cursors = { calendar: 'copy', list: 'grab', elsewhere: 'not-allowed' };

const Preview = styled('div')({
  position: 'fixed',
  top: 0,
  left: 0,
  zIndex: 9999,
  display: 'grid',
  alignContent: 'center',
  boxSizing: 'border-box',
  padding: '0 0.375rem',
  border: '1px solid var(--divider)',
  borderRadius: 8,
  background: '#fff',
  color: 'var(--text-secondary)',
  fontSize: 14,
  '@media (max-width: 599px)': { padding: '0 2px', fontSize: 11 },
  pointerEvents: 'none',
  transition: `scale ${SETTLE_MS}ms ease, opacity ${SETTLE_MS}ms ease`,
  '& > *': oneLine,
  '& strong': { color: 'var(--text-primary)', fontWeight: 600 },
});

type CarriedCustomer = CustomerDragDrawing & { customer: CustomerRecord; isSettling?: boolean };

function timeLine(start: Date) {
  const times = clampToDay(start, PLANNED_VISIT_MINUTES);
  return `${formatClockTime(times.start)} – ${formatClockTime(times.end)}`;
}

/** Drags a customer's card onto the week: `press` starts the drag, and the screen renders `preview`. */
export function useCustomerDrag(
  stageRef: RefObject<(() => WeekStage | undefined) | null>,
  typeLabel: string | undefined,
  place: (customer: CustomerRecord, start: Date) => void,
) {
  const [carried, setCarried] = useState<CarriedCustomer>();
  const element = useRef<HTMLDivElement>(null);

  const press = (pointer: PointerEvent, customer: CustomerRecord) => {
    const stage = stageRef.current?.();
    const draw = (drawing?: CustomerDragDrawing) => flushSync(() => setCarried(drawing && { ...drawing, customer }));
    const drop = (start: Date) => {
      setCarried((old) => old && { ...old, isSettling: true });
      setTimeout(() => {
        place(customer, start);
        // Leaves the preview alone when the user already drags the next customer.
        setCarried((old) => (old?.isSettling ? undefined : old));
      }, SETTLE_MS);
    };
    const scroller = pointer.pointerType === 'mouse' ? undefined : pointer.currentTarget.parentElement;
    const options = { scroller, preview: () => element.current, draw, drop };
    stage?.gestures.start(pointer, (at) => customerDrag(stage, at, options));
  };

  const preview =
    carried &&
    createPortal(
      <>
        {!carried.isSettling && (
          <div style={{ position: 'fixed', inset: 0, zIndex: 9997, cursor: cursors[carried.over] }} />
        )}
        <Preview
          ref={element}
          data-testid="customer-preview"
          style={{
            ...(carried.isSlot && { ...temporaryVisitLook, borderRadius: 4 }),
            ...(carried.isSettling && { scale: 0.9, opacity: 0.6 }),
          }}
        >
          <strong>{carried.customer.name}</strong>
          {carried.isSlot && <div>{carried.start && timeLine(carried.start)}</div>}
          {carried.isSlot && <div>{typeLabel}</div>}
        </Preview>
      </>,
      document.body,
    );

  return { carried, press, preview };
}
