import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { RecordRoute } from './RecordRoute';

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
  <Route key="media" path="/media/:idMedia" element={<RecordRoute Screen={MediaDetailScreen} param="idMedia" />} />,
  <Route
    key="media-category"
    path="/:basePath/:id/media/:idCategory"
    element={<RecordRoute Screen={MediaCategoryPage} param={['basePath', 'id', 'idCategory']} />}
  />,
  // The picker shows only when a control opens it: by its address alone it is an empty page.
  <Route key="select-media" path="/select-media" element={<MediaPickerOverlay />} />,
];
