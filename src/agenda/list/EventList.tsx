import Typography from '@mui/material/Typography';
import { type MouseEvent, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { CardRows } from '../../controls/cards/CardRows';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useToday } from '../../core/page/useClock';
import { parseIsoDate, toDate } from '../../core/values/dates';
import { type AgendaEvent, eventKey, isTask } from '../events/agendaEvent';
import { saveEventChange } from '../events/eventChanges';
import { useEventLabels } from '../events/useEventLabels';
import { EventPopover } from '../popovers/EventPopover';
import { type PopoverAnchor, pointerAnchor } from '../popovers/popoverAnchor';
import { type DayRecord, dateOf, weekDays } from '../time/weeks';
import { groupByDay } from './dayGroups';
import { OtherShelfVisitCard, TaskSummaryCard, VisitCard } from './EventCards';
import { dayGroupId, EventDayGroup } from './EventDayGroup';

interface EventListProps {
  /** Visits and tasks, in the order in which they are to show. */
  visitList: readonly AgendaEvent[];
  /** "row" is the layout of a tablet. */
  displayMode?: 'row' | 'column';
  displayYear?: boolean;
  /** Shows the seven days of the week of `refDay`, even those without an event. */
  displayNoVisitDay?: boolean;
  refDay?: DayRecord;
  scrollToDate?: DayRecord;
  /** Makes the last day high enough to be scrolled to the top too. */
  addMinHeight?: boolean;
  onlyToDay?: boolean;
  noClick?: boolean;
  /** A card's test id is this and its `id-resource`. */
  testIdPrefix?: string;
}

const SCROLL_AFTER_MS = 200;

/** Visits and tasks by day. A card opens the pop-up in which its event is changed or deleted. */
export function EventList(props: EventListProps) {
  const { visitList: events, displayMode, displayYear, refDay, scrollToDate, testIdPrefix } = props;
  const { t } = useTranslation();
  const labelsOf = useEventLabels();
  const today = useToday();
  const [opened, setOpened] = useState<{ key: string; anchor: PopoverAnchor }>();
  // When one day of a longer task was clicked, this is the whole task.
  const openEvent = opened && events.find((event) => eventKey(event) === opened.key);

  const week = props.displayNoVisitDay && refDay ? weekDays(refDay) : undefined;
  const groups = groupByDay(events, props.onlyToDay ? [toDate(today)] : week).filter(
    (group) => week || group.events.length > 0,
  );
  const hasDays = groups.length > 0;

  const wantedId = hasDays && scrollToDate && dayGroupId(dateOf(scrollToDate));
  const scrollTo = useEffectEvent((id: string) => {
    // Leaves an open pop-up alone, because scrolling would close it.
    if (!openEvent) document.getElementById(id)?.scrollIntoView({ block: 'start', behavior: 'smooth' });
  });
  useEffect(() => {
    if (!wantedId) return;
    const timer = setTimeout(() => scrollTo(wantedId), SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [wantedId]);

  if (!hasDays) return <EmptyState icone={ResourceKind.Visit} label={t('no-visit')} />;

  const renderCard = (event: AgendaEvent) => {
    const key = eventKey(event);
    const labels = labelsOf(event);
    const card = {
      labels,
      isTablet: displayMode === 'row',
      testId: testIdPrefix && `${testIdPrefix}${event['id-resource']}`,
      onClick: props.noClick
        ? undefined
        : (click: MouseEvent<HTMLElement>) => setOpened({ key, anchor: pointerAnchor(click) }),
    };
    if (isTask(event)) return <TaskSummaryCard key={key} event={event} {...card} />;
    const Card = labels.otherShelf === undefined ? VisitCard : OtherShelfVisitCard;
    return <Card key={key} event={event} {...card} />;
  };

  return (
    <>
      <CardRows records={groups}>
        {({ key, events: ofDay }, place) => {
          const year = key.slice(0, 4);
          const yearAbove = groups[place - 1]?.key.slice(0, 4);
          return (
            <EventDayGroup
              key={key}
              day={parseIsoDate(key)}
              displayYear={displayYear}
              startsYear={Boolean(year && yearAbove) && year !== yearAbove}
              isStretched={props.addMinHeight && place === groups.length - 1}
            >
              {ofDay.map(renderCard)}
              {ofDay.length === 0 && (
                <Typography variant="body2" sx={{ padding: '0.5rem 0', color: 'var(--text-tertiary)' }}>
                  {t('no-visit')}
                </Typography>
              )}
            </EventDayGroup>
          );
        }}
      </CardRows>
      {openEvent && (
        <EventPopover
          event={openEvent}
          anchor={opened.anchor}
          onClose={() => setOpened(undefined)}
          onChange={(changed) => saveEventChange(openEvent, changed)}
        />
      )}
    </>
  );
}
