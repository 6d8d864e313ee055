import DownloadIcon from '@mui/icons-material/FileDownloadOutlined';
import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { isDayInPeriod } from '../../customers/activities/activityFilter';
import { activityKind } from '../../customers/activities/activityKind';
import type { CollectionRecord } from './collectionRecords';
import { fetchOfferedCollections, offeredModels } from './customerCollections';
import { downloadSalesPlan } from './downloadSalesPlan';

/** A customer's store checks on the selected shelf, as his sheet and his visits list them. */
export const collectionsActivity = activityKind<CollectionRecord>({
  kind: ResourceKind.Collection,
  texts: {
    title: 'collections',
    caption: 'collection-caption',
    visitCaption: 'collection-caption-visit',
    page: 'collection-list',
  },
  isOn: (config) => config.collection.showModule,
  listName: 'collectionList',
  read: ({ cmrUid, slfUid = 0 }) => fetchOfferedCollections(cmrUid, slfUid),
  readWhen: 'first-display',
  needsCustomer: true,
  needsShelf: true,
  isInPeriod: (collection, period) => isDayInPeriod(period, collection.date),
  Cards: lazyComponent(async () => (await import('./cards/CollectionCards')).CollectionCards),
  compact: {
    Cards: lazyComponent(async () => (await import('./cards/CollectionCards')).CompactCollectionCards),
    menuEntry: undefined,
  },
  menuEntry: { text: 'sales-plan-download', Icon: DownloadIcon, run: downloadSalesPlan },
  creation: {
    text: 'add-collection',
    isAllowed: ({ rights }, list) => rights.collection && offeredModels(list).length > 0,
    Dialog: lazyComponent(async () => (await import('./CollectionCreationModal')).CollectionCreationModal),
  },
});
