import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { emptyList } from '../../core/lists/recordLists';
import { activityKind } from '../../customers/activities/activityKind';
import { readHostMedia } from './hostMedia';
import type { MediaRecord } from './mediaRecord';

const cards = () => import('./MediaCards');

/** The pictures of a customer; on a visit's screen, those of the visit. */
export const mediasActivity = activityKind<MediaRecord>({
  kind: ResourceKind.Media,
  texts: { title: 'medias', caption: 'media-caption', visitCaption: 'media-caption-visit', page: 'media-list' },
  listName: 'mediaList',
  // The compact customer sheet has no section of pictures, and its gallery reads its own pages.
  read: async (host) => (host.isCompact && !host.visit ? emptyList : readHostMedia(host)),
  readWhen: 'first-display',
  needsCustomer: true,
  countsTotal: true,
  displayCount: 4,
  Cards: lazyComponent(async () => (await cards()).MediaCards),
  Page: lazyComponent(async () => (await cards()).MediaGalleryPage),
  creation: {
    isAllowed: ({ rights }) => rights.media,
    Button: lazyComponent(async () => (await cards()).AddMediaToActivity),
  },
  onVisit: { displayCount: 2 },
  compact: { drawsEmpty: true, Cards: lazyComponent(async () => (await cards()).CompactMediaCards) },
});
