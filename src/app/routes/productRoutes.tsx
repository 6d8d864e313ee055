import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { recordRoute } from './recordRoute';

const CatalogScreen = lazyComponent(async () => (await import('../../orders/catalogue/CatalogScreen')).CatalogScreen);
const ProductBagDetailScreen = lazyComponent(
  async () => (await import('../../orders/product-lists/ProductBagDetailScreen')).ProductBagDetailScreen,
);
const InvoiceDetailScreen = lazyComponent(
  async () => (await import('../../orders/invoices/InvoiceDetailScreen')).InvoiceDetailScreen,
);

export const productRoutes = (config: AppConfig) => (
  <>
    {['/products', '/products/catalog/:catalogId'].map((path) => recordRoute(path, CatalogScreen))}
    {recordRoute('/product-bag/:id_resource', ProductBagDetailScreen)}
    {config.invoice.showModule && recordRoute('/invoice/:inv_code', InvoiceDetailScreen)}
  </>
);
