import { CardFrame } from '../../../controls/cards/CardFrame';
import { formatDayMonthYear } from '../../../core/values/dates';
import { collectionStatusStyle } from '../collectionKinds';
import type { CollectionRecord } from '../collectionRecords';
import { BrandAndType, CardLine, CollectionStatusPill } from './cardParts';

interface CollectionSummaryCardProps {
  collection: CollectionRecord;
  /** How many lines the check has, as a text; only phones show it here. */
  prdCountStr?: string;
}

/** The day, brand, type and status of the open check. */
export const CollectionSummaryCard = ({ collection, prdCountStr }: CollectionSummaryCardProps) => (
  <CardFrame $statusColor={collectionStatusStyle(collection).color} style={{ cursor: 'default', background: 'none' }}>
    <div>
      <div style={{ display: 'flex', justifyContent: 'space-between' }}>
        <CardLine style={{ fontWeight: 700 }}>{formatDayMonthYear(collection.date)}</CardLine>
        <CardLine sx={{ display: { sm: 'none' } }}>{prdCountStr}</CardLine>
      </div>
      <BrandAndType collection={collection} />
      <CollectionStatusPill collection={collection} />
    </div>
  </CardFrame>
);
