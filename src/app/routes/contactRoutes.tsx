import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { RecordRoute } from './RecordRoute';

const ContactListScreen = lazyComponent(
  async () => (await import('../../customers/contacts/directory/ContactListScreen')).ContactListScreen,
);
const ContactDetailScreen = lazyComponent(
  async () => (await import('../../customers/contacts/ContactDetailScreen')).ContactDetailScreen,
);
const ContactCreationPage = lazyComponent(
  async () => (await import('../../customers/contacts/editing/ContactCreationPage')).ContactCreationPage,
);

export const contactRoutes = [
  <Route key="contacts" path="/contacts" element={<ContactListScreen />} />,
  <Route
    key="contact"
    path="/contact/:contact_id"
    element={<RecordRoute Screen={ContactDetailScreen} param="contact_id" />}
  />,
  <Route key="add-contact" path="/add-contact/:cmr_uid" element={<ContactCreationPage />} />,
];
