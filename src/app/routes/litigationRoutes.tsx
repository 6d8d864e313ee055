import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { appEdition } from '../../core/config/edition';
import { RecordRoute } from './RecordRoute';

const LitigationDetailScreen = lazyComponent(async () =>
  appEdition === 'MENTREL'
    ? (await import('../../claims/litigations/detail/MentrelLitigationDetailScreen')).MentrelLitigationDetailScreen
    : (await import('../../claims/litigations/detail/LitigationDetailScreen')).LitigationDetailScreen,
);
const LitigationFormScreen = lazyComponent(
  async () => (await import('../../claims/litigations/form/LitigationFormScreen')).LitigationFormScreen,
);
const TicketDetailScreen = lazyComponent(
  async () => (await import('../../claims/tickets/TicketDetailScreen')).TicketDetailScreen,
);
const TicketFormScreen = lazyComponent(
  async () => (await import('../../claims/tickets/TicketFormScreen')).TicketFormScreen,
);
const LocationScreen = lazyComponent(
  async () => (await import('../../claims/locations/LocationScreen')).LocationScreen,
);
const InventoryElementScreen = lazyComponent(
  async () => (await import('../../claims/locations/InventoryElementScreen')).InventoryElementScreen,
);

const claimForm = <RecordRoute Screen={LitigationFormScreen} param={['cmr_uid', 'litigationId']} />;
const ticketForm = <RecordRoute Screen={TicketFormScreen} param={['cmr_uid', 'inventory_id', 'litigationId']} />;

/** Claims, and the locations of a store with their tickets. */
export const litigationRoutes = (config: AppConfig) => (
  <>
    <Route path="/customer/:cmr_uid/litigation/create" element={claimForm} />
    {config.litigation.showModule && (
      <>
        <Route path="/customer/:cmr_uid/litigation/:litigationId/edit" element={claimForm} />
        <Route
          path="/customer/:cmr_uid/litigation/:litigationId"
          element={<RecordRoute Screen={LitigationDetailScreen} param={['cmr_uid', 'litigationId']} />}
        />
      </>
    )}
    {/* A switch to another location keeps the screen, with its tab. */}
    <Route path="/subcustomer/:cmr_uid" element={<LocationScreen />} />
    <Route
      path="/subcustomer/:cmr_uid/inventory/:dtb_uid/:id_resource"
      element={<RecordRoute Screen={InventoryElementScreen} param={['cmr_uid', 'dtb_uid', 'id_resource']} />}
    />
    <Route path="/ticket/:id_resource" element={<RecordRoute Screen={TicketDetailScreen} param="id_resource" />} />
    <Route path="/add-ticket/:cmr_uid" element={ticketForm} />
    <Route path="/add-ticket/:cmr_uid/inventory/:inventory_id" element={ticketForm} />
    <Route path="/edit-ticket/:cmr_uid/:litigationId" element={ticketForm} />
  </>
);
