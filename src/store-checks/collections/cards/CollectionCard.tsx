import { CardFrame } from '../../../controls/cards/CardFrame';
import { formatDayMonthYear } from '../../../core/values/dates';
import { CollectionModelIcon } from '../CollectionModelIcon';
import { collectionRouteForType, collectionStatusStyle, typeOfCollection } from '../collectionKinds';
import type { CollectionTypeRecord } from '../collectionRecords';
import { CollectionMenu } from './CollectionMenu';
import { BrandAndType, CardNote, type CollectionCardProps, CollectionStatusPill, DateLink } from './cardParts';

/** The card of a store check on the compact screens. Opens the check in the screen of its type. */
export function CollectionCard(props: CollectionCardProps & { collectionTypeList: readonly CollectionTypeRecord[] }) {
  const { collection } = props;
  const type = typeOfCollection(props.collectionTypeList, collection);
  const route = collectionRouteForType(type);
  return (
    <CardFrame $statusColor={collectionStatusStyle(collection).color} $divider={props.$divider}>
      <div style={{ display: 'flex', alignItems: 'flex-start' }}>
        <div style={{ flex: 1, minWidth: 0 }}>
          <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', marginBottom: '0.25rem' }}>
            <CollectionModelIcon is4P={type?.['clntp-code'] === '4P_MENTREL'} isRound />
            {route ? <DateLink collection={collection} route={route} /> : <b>{formatDayMonthYear(collection.date)}</b>}
          </div>
          <BrandAndType collection={collection} />
          <CollectionStatusPill collection={collection} />
          <CardNote sx={{ minHeight: { sm: 24 } }}>{collection.note}</CardNote>
        </div>
        <CollectionMenu {...props} confirmText="confirm" />
      </div>
    </CardFrame>
  );
}
