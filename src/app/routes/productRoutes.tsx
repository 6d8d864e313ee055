import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { RecordRoute } from './RecordRoute';

const CatalogScreen = lazyComponent(async () => (await import('../../orders/catalogue/CatalogScreen')).CatalogScreen);
const ProductBagDetailScreen = lazyComponent(
  async () => (await import('../../orders/product-lists/ProductBagDetailScreen')).ProductBagDetailScreen,
);
const InvoiceDetailScreen = lazyComponent(
  async () => (await import('../../orders/invoices/InvoiceDetailScreen')).InvoiceDetailScreen,
);

export const productRoutes = (config: AppConfig) => (
  <>
    {['/products', '/products/catalog/:catalogId'].map((path) => (
      <Route key={path} path={path} element={<RecordRoute Screen={CatalogScreen} param="catalogId" />} />
    ))}
    <Route
      path="/product-bag/:id_resource"
      element={<RecordRoute Screen={ProductBagDetailScreen} param="id_resource" />}
    />
    {config.invoice.showModule && (
      <Route path="/invoice/:inv_code" element={<RecordRoute Screen={InvoiceDetailScreen} param="inv_code" />} />
    )}
  </>
);
