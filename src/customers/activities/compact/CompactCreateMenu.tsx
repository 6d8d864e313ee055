import { Suspense } from 'react';
import type { ActivityName } from '../activityKind';
import type { Activities } from '../useActivities';
import { CreationSpeedDial } from './CreationSpeedDial';

interface CompactCreateMenuProps {
  activities: Activities;
  /** The kinds that this screen adds from its overview. */
  offers: readonly ActivityName[];
}

/** The round button of a compact overview. It is grey when the user's rights allow none of its entries. */
export function CompactCreateMenu({ activities, offers }: CompactCreateMenuProps) {
  const { canCreate, isOffered, startCreation } = activities;
  const has = (name: ActivityName) => offers.includes(name) && isOffered(name);
  const medias = offers.includes('medias') ? activities.kindNamed('medias') : undefined;
  // Where a row offers more than its right allows, its entry only goes along with the others.
  const enables = (name: ActivityName) => canCreate(name) && !activities.kindNamed(name)?.creation?.isOffered;

  return (
    <>
      <CreationSpeedDial
        showFabs
        disabled={!offers.some(enables)}
        canCreateVisit={has('visits')}
        onCreateVisit={() => startCreation('visits')}
        canCreateNote={has('notes')}
        onCreateNote={() => startCreation('notes')}
        canCreateCollection={has('collections')}
        onCreateCollection={() => startCreation('collections')}
        canCreateOrder={has('orders')}
        onCreateOrder={() => startCreation('orders')}
        canCreateLitigation={has('litigations')}
        onCreateLitigation={() => startCreation('litigations')}
        canCreateContact={has('contacts')}
        onCreateContact={() => startCreation('contacts')}
        showAddPhotos={has('medias')}
      />
      {/* There before the dial opens: a browser opens camera and gallery only within the tap itself. */}
      {medias?.creation && 'Button' in medias.creation && (
        <Suspense>
          <medias.creation.Button {...activities.propsOf(medias)} isAllowed={canCreate('medias')} isFloating isHidden />
        </Suspense>
      )}
    </>
  );
}
