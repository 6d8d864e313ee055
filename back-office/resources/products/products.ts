import type { Fields } from '../../records';
import { sampleCheckedProducts } from '../../sample/collections/checkedProducts';
import { sampleProductCases, sampleProducts } from '../../sample/products';
import { drawnPack, pictureRoute } from '../pictures';
import type { Resource } from '../resource';
import { familyLine } from './productFamilies';

/** The prices and the choice of products are the same for every customer, day and order model. */
const ignored = ['cmr-uid', 'order-date', 'orfmd-uid'];

/** What an order pays, as an agreed price a little below the list's. */
const orderPrice = ({ price }: Fields) => ({ price: Math.round(Number(price) * 95) / 100 });

/** The last of the biscuits, far from any first page: the browser logs a missing picture as an error. */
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
    // Asked for here, but it stands in the product.
    'product-order-price': { read: () => undefined },
  },
};
