import ArrowDropDown from '@mui/icons-material/ArrowDropDown';
import Button from '@mui/material/Button';
import { type KeyboardEvent, type PropsWithChildren, Suspense, useRef, useState } from 'react';
import { OverlayBackdrop } from '../../controls/dialogs/Backdrops';
import { EventCatcher } from '../../controls/EventCatcher';
import { lazyComponent } from '../../controls/lazyComponent';
import type { WeekCalendarProps } from './WeekCalendar';

// Loaded lazily, because the calendar is large.
const WeekCalendar = lazyComponent(async () => (await import('./WeekCalendar')).WeekCalendar);

/** A button, usually with the week's name, that opens a month calendar to choose another week's day. */
export function WeekPicker({ children, onDateChange, ...week }: PropsWithChildren<WeekCalendarProps>) {
  const [isOpen, setIsOpen] = useState(false);
  const button = useRef<HTMLButtonElement>(null);

  function close() {
    setIsOpen(false);
    button.current?.focus();
  }
  const closeByEscape = ({ key }: KeyboardEvent) => key === 'Escape' && close();

  return (
    <>
      <OverlayBackdrop $show={isOpen} transparent clicked={close} />
      <EventCatcher
        onKeyDown={closeByEscape}
        style={{ position: 'relative', zIndex: isOpen ? 1001 : undefined, width: 'fit-content' }}
      >
        <Button
          ref={button}
          onClick={() => setIsOpen(!isOpen)}
          endIcon={<ArrowDropDown />}
          aria-expanded={isOpen}
          sx={{ minHeight: 44, color: 'inherit' }}
        >
          {children}
        </Button>
        <Suspense>
          {isOpen && (
            <WeekCalendar
              {...week}
              onDateChange={(day) => {
                onDateChange(day);
                close();
              }}
            />
          )}
        </Suspense>
      </EventCatcher>
    </>
  );
}
