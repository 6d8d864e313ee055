/*
 * Draws one or more days as columns of 24 hours, with events placed by their minutes. Events
 * longer than a day go to a separate row above the hours; the others are filtered per day and laid
 * out in lanes by `layOutDay`. The caller supplies the look of an event through `renderEvent` and
 * extra content through `renderDay`. Gesture code finds the columns by their `data-day` attribute
 * and measures them, so that attribute and the full height of each column must stay.
 */
import { styled } from '@mui/material/styles';
import { type CSSProperties, memo, type ReactNode, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { shallowEqual } from 'react-redux';
import { useClock, useToday } from '../../core/page/useClock';
import { formatIsoDay } from '../../core/values/dates';
import { upTo } from '../../core/values/objects';
import { weekdayName } from '../events/eventDays';
import { DAY_MINUTES, minuteOfDay, minutesToClock } from '../time/dayTimes';
import { isSameDay } from '../time/weeks';
import { type CalendarEvent, isSeveralDaysLong } from './calendarEvent';
import { type DayPiece, daySpan, layOutDay, mayTouch } from './gridLayout';

interface TimeGridProps {
  /** The scrolling element, for `measureGrid` and `scrollToMinute`. */
  areaRef: Ref<HTMLDivElement>;
  /** The days that show side by side. A single one has no header. */
  days: readonly Date[];
  /**
   * Matched by calendar day, so its time of day does not matter.
   */
  tintedDay?: Date;
  events: readonly CalendarEvent[];
  /** `isFirst` is false for an event's part after midnight. Pass a stable function: a new one re-renders all events. */
  renderEvent: (event: CalendarEvent, isFirst: boolean) => ReactNode;
  /** Renders what else lies on a day, positioned with `placeInDay`. */
  renderDay?: (day: Date) => ReactNode;
}

/**
 * Sets the row height, the hour labels and the repeating background lines alike. They drift apart
 * if one of them uses another value.
 */
const HOUR_HEIGHT = '3.8rem';
const hours = upTo(24);

/**
 * Turns minutes into a share of the day's height: 360 minutes give 25%.
 */
const percent = (minutes: number) => `${(minutes / DAY_MINUTES) * 100}%`;

/**
 * Needs a positioned parent that is exactly one day high, as the `data-day` columns are. From 540
 * to 630 (09:00 to 10:30) gives a top of 37.5% and a height of 6.25%.
 */
export const placeInDay = ({ from, to }: Pick<DayPiece, 'from' | 'to'>): CSSProperties => ({
  position: 'absolute',
  top: percent(from),
  height: percent(to - from),
});

/**
 * The rows of headers, long events and hours all inherit `--columns`, which keeps their days
 * aligned. `minHeight: 0` lets the grid shrink so that the hours scroll inside it. Text selection
 * is off because a press may start a drag.
 */
const Grid = styled('div')({
  '--gutter': '2.5rem',
  '@media (min-width: 600px)': { '--gutter': '3.25rem' },
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  minHeight: 0,
  background: '#fff',
  userSelect: 'none',
  WebkitTouchCallout: 'none',
  // The rows above the hours reserve the width of a scroll bar too, so that the days line up.
  '& > div': {
    display: 'grid',
    gridTemplateColumns: 'var(--columns)',
    scrollbarGutter: 'stable',
    scrollbarWidth: 'thin',
  },
});

/**
 * The hidden overflow matters although nothing scrolls here: `scrollbarGutter` reserves no space
 * while overflow is visible. Below 700 pixels the short name takes a full line and pushes the
 * number under it.
 */
const Headers = styled('div')({
  flex: 'none',
  overflow: 'hidden',
  '& > div': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: '0.25rem',
    padding: '0.375rem 0',
  },
  '& .today': { color: '#2940c2', fontWeight: 600 },
  '& .day-number': { padding: '0.125rem 0.25rem', borderRadius: 5 },
  '& .today .day-number': { background: 'var(--info)', color: '#fff' },
  '& .short': { display: 'none', width: '100%', fontSize: '0.8rem', textAlign: 'center' },
  '@media (max-width: 699px)': { '& .long': { display: 'none' }, '& .short': { display: 'block' } },
});

/**
 * Dense flow lets a later event fill a gap in an earlier row. Three rows of 2rem fit into the
 * 6rem; further ones scroll.
 */
const LongEvents = styled('div')({
  flex: 'none',
  gridAutoFlow: 'dense',
  gridAutoRows: '2rem',
  maxHeight: '6rem',
  overflow: 'hidden auto',
  '& > div': { minWidth: 0, padding: '0 1px 1px' },
});

/**
 * The gradient paints one hour, with a light line at the half and a darker one at the end, and
 * repeats down the column. The single grid row fixes the day's height, on which all percentages
 * rest.
 */
const Area = styled('div')({
  flex: 1,
  gridTemplateRows: `calc(24 * ${HOUR_HEIGHT})`,
  minHeight: 0,
  overflow: 'hidden auto',
  borderTop: '1px solid var(--divider)',
  overflowAnchor: 'none',
  '& .hour': { height: HOUR_HEIGHT, paddingLeft: 3, color: 'var(--text-tertiary)', fontSize: '0.8rem' },
  '@media (max-width: 599px)': { '& .hour': { fontSize: '0.7rem' } },
  '& [data-day]': {
    position: 'relative',
    borderLeft: '1px solid var(--divider)',
    backgroundImage: `linear-gradient(transparent calc(50% - 1px), var(--very-light-grey) 0 50%, transparent 0 calc(100% - 1px), var(--divider) 0)`,
    backgroundSize: `100% ${HOUR_HEIGHT}`,
  },
  '& .place': { boxSizing: 'border-box', padding: '0 2px 1px 1px' },
});

/**
 * Takes no props, so re-renders of the grid during a drag skip the labels.
 */
const Gutter = memo(() => (
  <div aria-hidden>
    {hours.map((hour) => (
      <div key={hour} className="hour">
        {minutesToClock(hour * 60)}
      </div>
    ))}
  </div>
));

/**
 * Reads the clock in a component of its own, so that a new minute moves this line without
 * rendering the whole grid.
 */
function NowLine() {
  const top = percent(useClock(minuteOfDay));
  return <div style={{ position: 'absolute', top, width: '100%', height: 2, background: 'var(--action)' }} />;
}

/**
 * `place` counts from 0, but grid columns count from 1 and the first is the gutter: day 0 goes to
 * column 2.
 */
function DayHeader({ day, place, isToday }: { day: Date; place: number; isToday: boolean }) {
  const name = weekdayName(day.getDay());
  return (
    <div className={isToday ? 'today' : undefined} style={{ gridColumn: place + 2 }}>
      <span className="long">{name}</span>
      <span className="short">{name.slice(0, 3)}</span> <span className="day-number">{day.getDate()}</span>
    </div>
  );
}

/** The events of one day. Memoised, because each step of a drag changes only one or two days. */
const DayEvents = memo(
  ({ day, events, renderEvent }: { day: Date } & Pick<TimeGridProps, 'events' | 'renderEvent'>) =>
    layOutDay(events, day).map(({ event, lane, lanes, ...piece }) => (
      <div
        key={event.key}
        className="place"
        style={{ ...placeInDay(piece), left: `${(100 * lane) / lanes}%`, width: `${100 / lanes}%` }}
      >
        {renderEvent(event, piece.isFirst)}
      </div>
    )),
  (old, next) =>
    +old.day === +next.day && old.renderEvent === next.renderEvent && shallowEqual(old.events, next.events),
);

/** The hours of one day or several, with their events. Fills the height of a flex column. */
export function TimeGrid({ areaRef, days, tintedDay, events, renderEvent, renderDay }: TimeGridProps) {
  const { t } = useTranslation();
  const today = useToday();
  // An event from 22:00 to 02:00 lasts four hours and so stays among the hours, with a part on
  // each day. One of exactly 24 hours stays there too.
  const long = events.filter(isSeveralDaysLong);
  const inHours = events.filter((event) => !long.includes(event));
  // The minimum of 0 keeps a long title from widening its day.
  const columns = { '--columns': `var(--gutter) repeat(${days.length}, minmax(0, 1fr))` };

  // Keys are weekdays, so another week reuses the same column elements; `days` must therefore not
  // hold the same weekday twice. Filtering makes a new array per day at each render, which
  // `DayEvents` tolerates because it compares the arrays item by item.
  return (
    <Grid style={columns}>
      {days.length > 1 && (
        <Headers>
          {days.map((day, place) => (
            <DayHeader key={day.getDay()} day={day} place={place} isToday={formatIsoDay(day) === today} />
          ))}
        </Headers>
      )}
      <LongEvents>
        {long.map((event) => {
          // Holds the first and last column, both inclusive and counted from 0. The end line in
          // CSS is exclusive, hence the 3: `[1, 3]` becomes `3 / 6`, which covers grid columns 3
          // to 5. Without a span the event is not drawn.
          const span = daySpan(event, days);
          return (
            span && (
              <div key={event.key} style={{ gridColumn: `${span[0] + 2} / ${span[1] + 3}` }}>
                {renderEvent(event, true)}
              </div>
            )
          );
        })}
      </LongEvents>
      <Area ref={areaRef} role="group" aria-label={t('calendar')} tabIndex={0} data-testid="time-area">
        <Gutter />
        {days.map((day) => (
          // biome-ignore lint/a11y/useSemanticElements: a day of a calendar is no set of fields
          <div
            key={day.getDay()}
            role="group"
            aria-label={`${weekdayName(day.getDay())} ${day.getDate()}`}
            data-day={formatIsoDay(day)}
            style={{ backgroundColor: tintedDay && isSameDay(day, tintedDay) ? '#fafaff' : undefined }}
          >
            {formatIsoDay(day) === today && <NowLine />}
            {renderDay?.(day)}
            <DayEvents day={day} events={inHours.filter(mayTouch(day))} renderEvent={renderEvent} />
          </div>
        ))}
      </Area>
    </Grid>
  );
}
