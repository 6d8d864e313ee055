import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import type { CalendarEvent } from '../calendar/calendarEvent';
import { useGestureRunner } from '../calendar/gestureRunner';
import { scrollToMinute } from '../calendar/gridGeometry';
import { isAboveScreen } from '../popovers/useDismissal';
import { minuteOfDay, type TimeRange } from '../time/dayTimes';
import { type DayRecord, dateOf, shiftWeek, weekPeriod } from '../time/weeks';
import { cardOf } from './pressWeek';
import type { GestureDrawing, PlanningSide, WeekStage } from './weekStage';

interface WeekStageOptions {
  date: DayRecord;
  setDate: (date: DayRecord) => void;
  isLoading: boolean;
  planning?: PlanningSide;
  save: (event: CalendarEvent, times: TimeRange) => void;
  remove: (event: CalendarEvent) => void;
  closePopover: () => void;
}

/** Ties the gestures, which live outside React, to the week view. */
export function useWeekStage(options: WeekStageOptions) {
  const { isLoading } = options;
  const gestures = useGestureRunner();
  const [drawing, setDrawing] = useState<GestureDrawing>({});
  const frame = useRef<HTMLDivElement>(null);
  const slider = useRef<HTMLDivElement>(null);
  const area = useRef<HTMLDivElement>(null);
  const overlay = useRef<HTMLDivElement>(null);
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });

  /** Set while a week loads that must not scroll to the present hour: an event is in hand, or was just placed. */
  const keepsHours = useRef(false);
  const week = weekPeriod(options.date).from;
  // biome-ignore lint/correctness/useExhaustiveDependencies: must also run for a week that needs no load
  useLayoutEffect(() => {
    gestures.current?.weekChanged?.(!isLoading);
    if (isLoading || !area.current) return;
    if (!keepsHours.current) scrollToMinute(area.current, minuteOfDay(new Date()) - 30);
    keepsHours.current = false;
  }, [gestures, isLoading, week]);

  const { activeKey } = drawing;
  useEffect(() => {
    const release = ({ target, isPrimary }: PointerEvent) => {
      if (!isPrimary) gestures.abort();
      if (activeKey === undefined || isAboveScreen(target) || cardOf(target)?.dataset.event === activeKey) return;
      setDrawing((old) => ({ ...old, activeKey: undefined }));
    };
    window.addEventListener('pointerdown', release);
    return () => window.removeEventListener('pointerdown', release);
  }, [gestures, activeKey]);

  const stageNow = (): WeekStage | undefined => {
    if (!frame.current || !slider.current || !area.current) return undefined;
    return {
      gestures,
      frame: frame.current,
      slider: slider.current,
      area: area.current,
      overlay: () => overlay.current,
      planning: latest.current.planning,
      week: () => dateOf(latest.current.date),
      // Renders synchronously: React would otherwise render after the browser has painted, and cost a second frame.
      draw: (change) => frame.current && flushSync(() => setDrawing((old) => ({ ...old, ...change }))),
      changeWeek: (weeks) => {
        keepsHours.current = gestures.current !== undefined;
        flushSync(() => latest.current.setDate(shiftWeek(latest.current.date, weeks)));
      },
      showTime: (time) => {
        keepsHours.current = latest.current.isLoading;
        if (area.current) scrollToMinute(area.current, minuteOfDay(time) - 30);
      },
      save: (event, times) => latest.current.save(event, times),
      remove: (event) => latest.current.remove(event),
      closePopover: () => latest.current.closePopover(),
    };
  };

  return { drawing, stageNow, refs: { frame, slider, area, overlay } };
}
