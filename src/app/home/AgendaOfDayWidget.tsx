import Skeleton from '@mui/material/Skeleton';
import { memo, Suspense, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ReadFailureBand } from '../../agenda/events/ReadFailureBand';
import { useEvents } from '../../agenda/events/useEvents';
import { AddLinkButton } from '../../controls/buttons/AddLinkButton';
import { lazyComponent } from '../../controls/lazyComponent';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { notify } from '../../core/page/notify';
import { useToday } from '../../core/page/useClock';
import { logError } from '../../core/server/envelope';
import { OverviewSection } from '../../customers/activities/OverviewSection';

const EventList = lazyComponent(async () => (await import('../../agenda/list/EventList')).EventList);
const VisitCreationModal = lazyComponent(
  async () => (await import('../../agenda/visit-form/VisitCreationModal')).VisitCreationModal,
);

const PLACEHOLDER_CARD_HEIGHT = 130;

const AgendaPlaceholder = () =>
  [0, 1].map((card) => (
    <div key={card} aria-busy style={{ display: 'flex', alignItems: 'center', height: PLACEHOLDER_CARD_HEIGHT }}>
      <div style={{ flex: 1 }}>
        <Skeleton width="80%" height={30} />
        <Skeleton width="50%" />
      </div>
      <Skeleton width="20%" />
    </div>
  ));

/** The user's visits and tasks of today. */
export const AgendaOfDayWidget = memo(({ hasShelf }: { hasShelf: boolean }) => {
  const { t } = useTranslation();
  const today = useToday();
  const { events, isLoading, failure, refresh } = useEvents({ from: today, to: today }, hasShelf);
  const [isAdding, setIsAdding] = useState(false);

  // Downloads the list's code while the events are requested, not after.
  useEffect(() => void EventList.preload().catch(logError), []);

  const isAwaited = hasShelf && isLoading;

  return (
    // No scroll anchor: when the day has more cards than the placeholder, the browser keeps the tiles below in place.
    <div data-testid="agenda-of-day" style={{ overflowAnchor: 'none' }}>
      <OverviewSection kind={ResourceKind.Visit} title="agenda-of-day" caption="visit-home-caption">
        <div style={{ minHeight: 2 * PLACEHOLDER_CARD_HEIGHT }}>
          {isAwaited && <AgendaPlaceholder />}
          {failure && <ReadFailureBand failure={failure} retry={refresh} />}
          {!isAwaited && !failure && events.length === 0 && (
            <EmptyState isSmall icone={ResourceKind.Visit} label={t('no-visit')} />
          )}
          {events.length > 0 && (
            <Suspense fallback={<AgendaPlaceholder />}>
              <EventList visitList={events} displayMode="column" displayYear onlyToDay />
            </Suspense>
          )}
        </div>
        <AddLinkButton title={t('add-visit')} onClick={() => setIsAdding(true)} noMargin style={{ width: '100%' }} />
      </OverviewSection>
      <Suspense>
        {isAdding && (
          <VisitCreationModal
            visitCreationCallback={() => notify('success', t('visit-create-success'))}
            closeModal={() => setIsAdding(false)}
          />
        )}
      </Suspense>
    </div>
  );
});
