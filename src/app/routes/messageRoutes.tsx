import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';

const MessagingRoute = lazyComponent(
  async () => (await import('../../content/messages/box/MessagingRoute')).MessagingRoute,
);
const NewsfeedScreen = lazyComponent(async () => (await import('../../content/news/NewsfeedScreen')).NewsfeedScreen);
const NewsAdminScreen = lazyComponent(
  async () => (await import('../../content/news/administration/NewsAdminScreen')).NewsAdminScreen,
);

export const messageRoutes = ({ messaging, newsfeed }: AppConfig) => (
  <>
    {messaging.showModule && <Route path="/messages" element={<MessagingRoute />} />}
    {newsfeed.showModule && <Route path="/newsfeed" element={<NewsfeedScreen />} />}
    <Route path="/news" element={<NewsAdminScreen />} />
  </>
);
