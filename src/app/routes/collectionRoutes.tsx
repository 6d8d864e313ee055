import { lazyComponent } from '../../controls/lazyComponent';
import { appEdition } from '../../core/config/edition';
import { recordRoute } from './recordRoute';

const CollectionDetailScreen = lazyComponent(
  async () => (await import('../../store-checks/table/CollectionDetailScreen')).CollectionDetailScreen,
);
const CollectionEntryScreen = lazyComponent(
  async () => (await import('../../store-checks/guided/CollectionEntryScreen')).CollectionEntryScreen,
);
const MentrelFamilyCollectionScreen = lazyComponent(
  async () => (await import('../../store-checks/guided/MentrelFamilyCollectionScreen')).MentrelFamilyCollectionScreen,
);

// Mentrel guides its users through a store check line by line; the other edition shows the check as a table.
const isGuided = appEdition === 'MENTREL';
const screens = {
  '/collection-4p/:id_resource': isGuided ? CollectionEntryScreen : CollectionDetailScreen,
  '/collection-family/:id_resource': isGuided ? MentrelFamilyCollectionScreen : CollectionDetailScreen,
};

export const collectionRoutes = Object.entries(screens).map(([path, Screen]) => recordRoute(path, Screen));
