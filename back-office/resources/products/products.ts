import type { Fields } from '../../records';
import { sampleCheckedProducts } from '../../sample/collections/checkedProducts';
import { sampleProductCases, sampleProducts } from '../../sample/products';
import { drawnPack, pictureRoute } from '../pictures';
import type { Resource } from '../resource';
import { familyLine } from './productFamilies';

/** Parameters without effect: prices and choice of products are the same for every customer, day and order model. */
const ignored = ['cmr-uid', 'order-date', 'orfmd-uid'];

/** The price of a product in an order: an agreed one, a little below the list price. */
const orderPrice = ({ price }: Fields) => ({ price: Math.round(Number(price) * 95) / 100 });

/** The last of the biscuits, far from any first page, because the browser logs a missing picture as an error. */
const PRODUCT_WITHOUT_PICTURE = 'BV10251';

const productPicture = pictureRoute('product', 'main-image', (product) =>
  product['prd-code'] === PRODUCT_WITHOUT_PICTURE ? undefined : drawnPack(String(product.name)),
);

export const products: Resource = {
  name: 'product',
  key: ['prd-code'],
  ignored,
  sample: (records) =>
    [sampleProducts, sampleCheckedProducts].flatMap((sample) => sample(records.all('product-family'))),
  lookups: { 'product-family-up': (product, records) => familyLine(product['product-family'], records) },
  relations: { 'product-order-price': { read: orderPrice } },
  routes: [
    {
      ...productPicture,
      // A case has the picture of its product.
      answer: (request) => {
        const id = request.part('id');
        const code = String(request.records.find('prd-case', id)?.['prd-code'] ?? id);
        return productPicture.answer({ ...request, part: () => code });
      },
    },
  ],
};

export const productCases: Resource = {
  name: 'prd-case',
  key: ['prdcs-code'],
  ignored,
  sample: (records) => sampleProductCases(records.all('product')),
  lookups: {
    'product-family-up': (productCase, records) =>
      familyLine(records.find('product', productCase['prd-code'])?.['product-family'], records),
  },
  relations: {
    product: {
      always: true,
      read: (productCase, records) => {
        const product = records.find('product', productCase['prd-code']);
        return product && { ...product, resource: { '@rel': 'product-order-price', ...orderPrice(product) } };
      },
    },
    'order-price': { read: orderPrice },
    // Clients ask for it here too, but it stands in the product.
    'product-order-price': { read: () => undefined },
  },
};
