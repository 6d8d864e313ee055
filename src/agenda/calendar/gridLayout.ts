import { atMinute, clamp, DAY_MINUTES, MIN_EVENT_MINUTES, minutesDiff, type TimeRange } from '../time/dayTimes';

/** The part of an event that lies on one day, in minutes of that day. */
export interface DayPiece {
  from: number;
  to: number;
  /** False for the part of an event after midnight. */
  isFirst: boolean;
}

/** The part of an event that lies on that day, if any, made long enough to be read. */
export function pieceOnDay({ start, end }: TimeRange, day: Date): DayPiece | undefined {
  const midnight = atMinute(day, 0);
  const from = minutesDiff(start, midnight);
  const to = minutesDiff(end, midnight);
  if (from >= DAY_MINUTES || (from < 0 && to <= 0)) return undefined;
  const top = clamp(from, 0, DAY_MINUTES - MIN_EVENT_MINUTES);
  return { from: top, to: clamp(to, top + MIN_EVENT_MINUTES, DAY_MINUTES), isFirst: from >= 0 };
}

/** A quick filter for the events of a day; hardly any other event passes it. */
export function mayTouch(day: Date): (event: TimeRange) => boolean {
  const [midnight, nextMidnight] = [+atMinute(day, 0), +atMinute(day, DAY_MINUTES)];
  return ({ start, end }) => start.getTime() < nextMidnight && Math.max(start.getTime(), end.getTime()) >= midnight;
}

interface PlacedEvent<Event> extends DayPiece {
  event: Event;
  /** The event's column among those that stand side by side, from 0; `lanes` is the number of columns. */
  lane: number;
  lanes: number;
}

/** The events of one day, earliest first. Those that overlap share the width. */
export function layOutDay<Event extends TimeRange>(events: readonly Event[], day: Date): PlacedEvent<Event>[] {
  const placed = events
    .flatMap((event) => {
      const piece = pieceOnDay(event, day);
      return piece ? { ...piece, event, lane: 0, lanes: 1 } : [];
    })
    .sort((one, other) => one.from - other.from || other.to - one.to);

  let group: PlacedEvent<Event>[] = [];
  let laneEnds: number[] = [];
  for (const piece of placed) {
    if (laneEnds.every((end) => end <= piece.from)) [group, laneEnds] = [[], []];
    const free = laneEnds.findIndex((end) => end <= piece.from);
    piece.lane = free < 0 ? laneEnds.length : free;
    laneEnds[piece.lane] = piece.to;
    group.push(piece);
    for (const member of group) member.lanes = laneEnds.length;
  }
  return placed;
}

/** The indexes of the first and the last of these days that an event touches. */
export function daySpan(event: TimeRange, days: readonly Date[]): [first: number, last: number] | undefined {
  const touches = (day: Date) => pieceOnDay(event, day) !== undefined;
  const first = days.findIndex(touches);
  return first < 0 ? undefined : [first, days.findLastIndex(touches)];
}
