import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { lookOf } from '../../../controls/pictures/recordKinds';
import type { ActivityKind } from '../activityKind';
import type { ActivityName } from '../activityNames';
import type { Activities } from '../useActivities';
import { CreationSpeedDial } from './CreationSpeedDial';

interface CompactCreateMenuProps {
  activities: Activities;
  /** The kinds on the overview. */
  kinds: readonly ActivityKind[];
}

/**
 * The round button of a compact overview, with a menu of what can be added. Disabled when the user may add none of it.
 */
export function CompactCreateMenu({ activities, kinds }: CompactCreateMenuProps) {
  const { t } = useTranslation();
  const { canCreate, isOffered, startCreation } = activities;
  const offered: Partial<Record<ActivityName, () => void>> = Object.fromEntries(
    kinds.filter(({ name }) => isOffered(name)).map(({ name }) => [name, () => startCreation(name)]),
  );
  const { visits, notes, collections, orders, litigations, contacts, medias, ...others } = offered;
  const pictures = kinds.find(({ name }) => name === 'medias');

  return (
    <>
      <CreationSpeedDial
        showFabs
        // Kinds with `isOffered` have an entry although the user may lack the right, so they do not enable the menu.
        disabled={!kinds.some(({ name, creation }) => canCreate(name) && !creation?.isOffered)}
        canCreateVisit={Boolean(visits)}
        onCreateVisit={visits}
        canCreateNote={Boolean(notes)}
        onCreateNote={notes}
        canCreateCollection={Boolean(collections)}
        onCreateCollection={collections}
        canCreateOrder={Boolean(orders)}
        onCreateOrder={orders}
        canCreateLitigation={Boolean(litigations)}
        onCreateLitigation={litigations}
        canCreateContact={Boolean(contacts)}
        onCreateContact={contacts}
        showAddPhotos={Boolean(medias)}
        others={kinds.flatMap(({ name, kind, creation }) => {
          if (!(name in others) || !creation || !('text' in creation)) return [];
          const { Glyph, color } = lookOf(kind);
          return { label: t(creation.text), icon: <Glyph />, color, onClick: () => startCreation(name) };
        })}
      />
      {/* Rendered before the menu opens: a browser opens camera and gallery only during the tap itself, so the
          inputs must exist. */}
      {pictures?.creation && 'Button' in pictures.creation && (
        <Suspense>
          <pictures.creation.Button
            {...activities.propsOf(pictures)}
            isAllowed={canCreate('medias')}
            isFloating
            isHidden
          />
        </Suspense>
      )}
    </>
  );
}
