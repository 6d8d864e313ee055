import ArrowDropDown from '@mui/icons-material/ArrowDropDown';
import Button from '@mui/material/Button';
import { type KeyboardEvent, type PropsWithChildren, Suspense, useRef, useState } from 'react';
import { OverlayBackdrop } from '../dialogs/Backdrops';
import { lazyComponent } from '../lazyComponent';

// The calendar is heavy: it comes when it is first opened.
const WeekCalendar = lazyComponent(async () => (await import('./WeekCalendar')).WeekCalendar);

export interface CalendarDay {
  year: number;
  /** 0 to 11. */
  month: number;
  day: number;
}

export interface WeekPickerProps {
  /** Seven days, the first one first. */
  weekArray: CalendarDay[];
  selectedDate: Date;
  onDateChange: (day: CalendarDay) => void;
}

/** A button, usually with the week's name, that opens a month calendar to choose another week's day. */
export function WeekPicker({ children, onDateChange, ...week }: PropsWithChildren<WeekPickerProps>) {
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
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only catches the escape key */}
      <div
        onKeyDown={closeByEscape}
        style={{ position: 'relative', left: '2rem', zIndex: isOpen ? 1001 : undefined, width: 'fit-content' }}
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
      </div>
    </>
  );
}
