import { withoutRecord } from '../../../core/lists/recordLists';
import type { ActivityCardsProps } from '../../../customers/activities/activityKind';
import type { CollectionRecord } from '../collectionRecords';
import { typesOf } from '../customerCollections';
import { CollectionList, ProductCollectionList } from './CollectionList';

type CardsProps = ActivityCardsProps<CollectionRecord>;

const listProps = ({ records, displayCount, changeList }: CardsProps) => ({
  collectionList: records.slice(0, displayCount),
  onDeleted: (deleted: CollectionRecord) => changeList((list) => withoutRecord(list, deleted)),
});

/** The store checks among a customer's other activities. */
export const CollectionCards = (props: CardsProps) => <ProductCollectionList {...listProps(props)} bigCard />;

export const CompactCollectionCards = (props: CardsProps) => (
  <CollectionList {...listProps(props)} collectionTypeList={typesOf(props.list)} />
);
