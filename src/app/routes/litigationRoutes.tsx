import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { appEdition } from '../../core/config/edition';
import { recordRoute } from './recordRoute';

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

/** Claims, and the locations of a store with their tickets. */
export const litigationRoutes = (config: AppConfig) => (
  <>
    {recordRoute('/customer/:cmr_uid/litigation/create', LitigationFormScreen)}
    {config.litigation.showModule && (
      <>
        {recordRoute('/customer/:cmr_uid/litigation/:litigationId/edit', LitigationFormScreen)}
        {recordRoute('/customer/:cmr_uid/litigation/:litigationId', LitigationDetailScreen)}
      </>
    )}
    {/* No `recordRoute`: a switch to another location keeps the screen, with its tab. */}
    <Route path="/subcustomer/:cmr_uid" element={<LocationScreen />} />
    {recordRoute('/subcustomer/:cmr_uid/inventory/:dtb_uid/:id_resource', InventoryElementScreen)}
    {recordRoute('/ticket/:id_resource', TicketDetailScreen)}
    {recordRoute('/add-ticket/:cmr_uid', TicketFormScreen)}
    {recordRoute('/add-ticket/:cmr_uid/inventory/:inventory_id', TicketFormScreen)}
    {recordRoute('/edit-ticket/:cmr_uid/:litigationId', TicketFormScreen)}
  </>
);
