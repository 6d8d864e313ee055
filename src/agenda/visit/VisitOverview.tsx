import { styled } from '@mui/material/styles';
import { type PropsWithChildren, useMemo, useRef } from 'react';
import { useIsTablet } from '../../controls/breakpoints';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { SectionBox } from '../../controls/sections/SectionBox';
import type { VisitRecord } from '../../core/records/visit';
import { ActivitySection } from '../../customers/activities/ActivitySection';
import { OverviewSection } from '../../customers/activities/OverviewSection';
import { sectionsToShow } from '../../customers/activities/sectionsToShow';
import type { Activities } from '../../customers/activities/useActivities';
import { useScrollPosition } from '../../shell/screen/useScrollPosition';
import { EventList } from '../list/EventList';
import type { RunningVisit } from './useRunningVisit';
import { VisitInfoPanel } from './VisitInfoPanel';
import { VisitReports } from './VisitReports';
import { VisitSteps } from './VisitSteps';

const VisitSheetColumns = styled('div')({
  display: 'flex',
  gap: '0.5rem',
  height: 'var(--below-header)',
  padding: '0 0.5rem',
});

/** The visit at a glance. On a tablet its facts and people are beside the work; on a phone the facts are above it. */
export function VisitOverview({ running, visit }: { running: RunningVisit; visit: VisitRecord }) {
  const isTablet = useIsTablet();
  const { activities, customer, previous } = running;
  const sectionsOf = (isAside: boolean) =>
    sectionsToShow(activities, running.customerFailure !== undefined)
      .filter(({ name }) => (name === 'contacts') === isAside)
      .map((kind) => <ActivitySection key={kind.name} activities={activities} kind={kind} />);

  const facts = (
    <SectionBox style={{ padding: '0.5rem 0.5rem 0', boxShadow: '0 1px 4px rgba(0, 0, 0, 0.08)' }}>
      <VisitInfoPanel visit={visit} customer={customer} />
      <VisitSteps running={running} />
    </SectionBox>
  );
  const work = (
    <>
      <OverviewSection kind={ResourceKind.Note} title="comments" caption="comment-caption-visit">
        <VisitReports running={running} />
      </OverviewSection>
      {sectionsOf(false)}
    </>
  );
  const background = (
    <>
      {previous.answer && <LastRealisedVisitInfo realisedVisit={previous.answer} />}
      {sectionsOf(true)}
    </>
  );

  return (
    <VisitSheetColumns>
      <Column activities={activities} scroll="overviewScroll" width={isTablet ? '65%' : '100%'}>
        {!isTablet && facts}
        {work}
        {!isTablet && background}
      </Column>
      {isTablet && (
        <Column activities={activities} scroll="asideScroll" width="35%" minWidth="min(18.5rem, 40%)">
          {facts}
          {background}
        </Column>
      )}
    </VisitSheetColumns>
  );
}

interface ColumnProps {
  activities: Activities;
  /** The member of the screen's saved view that keeps the scroll position. */
  scroll: 'overviewScroll' | 'asideScroll';
  width: string;
  minWidth?: string;
}

/** A column that scrolls on its own, and keeps its position for when the user comes back. */
function Column({ activities, scroll, width, minWidth, children }: PropsWithChildren<ColumnProps>) {
  const scroller = useRef<HTMLDivElement>(null);
  useScrollPosition(scroller, activities.view[scroll], (position) => activities.keepScroll({ [scroll]: position }));
  return (
    <div ref={scroller} data-testid={scroll} style={{ width, minWidth: minWidth ?? 0, overflow: 'hidden auto' }}>
      {/* A single child: the saved position is restored as it grows, while the sections fill. */}
      <div>{children}</div>
    </div>
  );
}

function LastRealisedVisitInfo({ realisedVisit }: { realisedVisit: VisitRecord }) {
  const visits = useMemo(() => [realisedVisit], [realisedVisit]);
  return (
    <OverviewSection kind={ResourceKind.Visit} title="visits" caption="visit-caption-visit">
      <EventList visitList={visits} displayYear displayMode="column" noClick />
    </OverviewSection>
  );
}
