import { type RefObject, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { customerCode, nameAndCode } from '../../core/customers/customerDisplay';
import type { VisitRecord } from '../../core/records/visit';
import { useAppSelector } from '../../core/store/appStore';
import { ActivityCreationDialog } from '../../customers/activities/ActivityCreationDialog';
import { compactVisitKinds } from '../../customers/activities/activityNames';
import { CompactBody, CompactOverview, compactScreen } from '../../customers/activities/compact/CompactColumn';
import { CompactCreateMenu } from '../../customers/activities/compact/CompactCreateMenu';
import { CompactPage } from '../../customers/activities/compact/CompactPage';
import { CompactSection } from '../../customers/activities/compact/CompactSection';
import { sectionsToShow } from '../../customers/activities/sectionsToShow';
import { Screen } from '../../shell/screen/Screen';
import { recordTitle } from '../../shell/top-bar/titleLooks';
import { EventKindIcon } from '../events/EventKindIcon';
import { StartReminder } from './StartReminder';
import { type RunningVisit, useRunningVisit } from './useRunningVisit';
import { VisitHeaderBand } from './VisitHeaderBand';
import { VisitInfoPanel } from './VisitInfoPanel';
import { VisitMenu } from './VisitMenu';
import { VisitReports } from './VisitReports';
import { VisitSteps } from './VisitSteps';

/** One visit from its start to its validation, in a single column for one thumb. */
export function CompactVisitScreen() {
  const { t } = useTranslation();
  const config = useAppSelector((state) => state.user.config);
  const running = useRunningVisit(compactVisitKinds, { isCompact: true });
  const { visit, customer, activities } = running;
  const { openKind } = activities;

  return (
    <Screen
      {...running.history}
      {...compactScreen}
      {...recordTitle}
      screenTitle={visit ? t('visit') : ''}
      subtitle={customer && nameAndCode({ name: customer.name, code: customerCode(config, customer) })}
      logo={<EventKindIcon kind="visit" />}
      areasSizes={['2.75rem', 'auto', '2.75rem']}
      customActionBtns={<VisitMenu running={running} editText={t('edit')} confirmText={t('confirm')} isDrawer />}
      // A full page has a bar of its own.
      hideTopHeader={openKind !== undefined}
    >
      {visit && <CompactVisitOverview running={running} visit={visit} />}
      {visit && !openKind && <CompactCreateMenu activities={activities} kinds={activities.kinds} />}
      {visit && openKind && (
        <CompactPage
          key={openKind.name}
          activities={activities}
          kind={openKind}
          band={<VisitHeaderBand visit={visit} isShown />}
        />
      )}
      <ActivityCreationDialog activities={activities} />
      <StartReminder running={running} />
    </Screen>
  );
}

function CompactVisitOverview({ running, visit }: { running: RunningVisit; visit: VisitRecord }) {
  const { activities, customer } = running;
  const scroller = useRef<HTMLDivElement>(null);
  return (
    <CompactBody isCovered={activities.openKind !== undefined}>
      <BandOnceScrolled visit={visit} scroller={scroller} />
      <CompactOverview activities={activities} scroller={scroller}>
        <div style={{ padding: '0.75rem 0 1rem' }}>
          <VisitInfoPanel visit={visit} customer={customer} />
          <VisitSteps running={running} />
          <VisitReports running={running} />
        </div>
        {sectionsToShow(activities, running.customerFailure !== undefined).map((kind) => (
          <CompactSection key={kind.name} activities={activities} kind={kind} />
        ))}
      </CompactOverview>
    </CompactBody>
  );
}

/** The visit's band, shown once the page is scrolled. A component of its own: scrolling re-renders nothing else. */
function BandOnceScrolled({ visit, scroller }: { visit: VisitRecord; scroller: RefObject<HTMLElement | null> }) {
  const [isScrolled, setIsScrolled] = useState(false);
  useEffect(() => {
    const element = scroller.current;
    if (!element) return;
    const follow = () => setIsScrolled(element.scrollTop > 0);
    follow();
    element.addEventListener('scroll', follow, { passive: true });
    return () => element.removeEventListener('scroll', follow);
  }, [scroller]);
  return <VisitHeaderBand visit={visit} isShown={isScrolled} style={{ position: 'absolute' }} />;
}
