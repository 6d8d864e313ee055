import type { ActivityCardsProps } from '../../../customers/activities/activityKind';
import type { CollectionRecord } from '../collectionRecords';
import { typesOf } from '../customerCollections';
import { CollectionList, ProductCollectionList } from './CollectionList';

type CardsProps = ActivityCardsProps<CollectionRecord>;

const shown = ({ records, displayCount }: CardsProps) => records.slice(0, displayCount);

/** The cards of a customer's store checks, on the screens that show his activities. */
export const CollectionCards = (props: CardsProps) => <ProductCollectionList collectionList={shown(props)} bigCard />;

export const CompactCollectionCards = (props: CardsProps) => (
  <CollectionList collectionList={shown(props)} collectionTypeList={typesOf(props.list)} />
);
