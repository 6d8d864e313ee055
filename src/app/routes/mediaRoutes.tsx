import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { recordRoute } from './recordRoute';

const MediaLibraryScreen = lazyComponent(
  async () => (await import('../../content/media/lists/MediaLibraryScreen')).MediaLibraryScreen,
);
const MediaCategoryPage = lazyComponent(
  async () => (await import('../../content/media/lists/MediaCategoryPage')).MediaCategoryPage,
);
const MediaDetailScreen = lazyComponent(
  async () => (await import('../../content/media/detail/MediaDetailScreen')).MediaDetailScreen,
);
const MediaPickerOverlay = lazyComponent(
  async () => (await import('../../content/media/grid/MediaPickerOverlay')).MediaPickerOverlay,
);

export const mediaRoutes = [
  <Route key="medias" path="/medias" element={<MediaLibraryScreen />} />,
  recordRoute('/media/:idMedia', MediaDetailScreen),
  recordRoute('/:basePath/:id/media/:idCategory', MediaCategoryPage),
  // The picker shows only when a control opens it: by its address alone it is an empty page.
  <Route key="select-media" path="/select-media" element={<MediaPickerOverlay />} />,
];
