import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { recordRoute } from './recordRoute';

const ContactListScreen = lazyComponent(
  async () => (await import('../../customers/contacts/directory/ContactListScreen')).ContactListScreen,
);
const ContactDetailScreen = lazyComponent(
  async () => (await import('../../customers/contacts/detail/ContactDetailScreen')).ContactDetailScreen,
);
const ContactCreationPage = lazyComponent(
  async () => (await import('../../customers/contacts/editing/ContactCreationPage')).ContactCreationPage,
);

export const contactRoutes = [
  <Route key="contacts" path="/contacts" element={<ContactListScreen />} />,
  recordRoute('/contact/:contact_id', ContactDetailScreen),
  <Route key="add-contact" path="/add-contact/:cmr_uid" element={<ContactCreationPage />} />,
];
