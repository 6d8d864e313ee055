import { expect, test } from 'vitest';
import { answerRequests, list, refusal } from '../../../tests/support/unit/answerRequests';
import { productCountText } from './productCountText';
import { fetchBrandProductCodes, fetchProductsByEan, fetchProductsPage } from './products';

test('the third page of a family starts after two pages', async () => {
  const requests = answerRequests({ product: list({ 'prd-code': 'A' }) });
  expect(await fetchProductsPage('1,7', 24, 2, 5)).toEqual({ totalCount: 1, productList: [{ 'prd-code': 'A' }] });
  expect(requests[0]).toBe(
    'product?count=24&offset=48&cmr-uid=5&product-family-up=1%2C7&closed=false&sort=%2Border%2Cname%2Cprd-code&format=json',
  );
});

test('a list of products that cannot be read is a failure, not an empty list', async () => {
  answerRequests({ product: refusal(500) });
  await expect(fetchProductsPage(undefined, 24, 0)).rejects.toThrow('Refused 500');
  await expect(fetchBrandProductCodes('1,7', 3)).rejects.toThrow('Refused 500');
});

test('a scanned code adds no condition to the query, whatever signs it holds', async () => {
  const requests = answerRequests({ product: list({ 'prd-code': 'A' }) });
  expect(await fetchProductsByEan('30&closed=true#+')).toEqual([{ 'prd-code': 'A' }]);
  expect(requests).toEqual(['product?ean-code=30%26closed%3Dtrue%23%2B&format=json']);
});

test('a single product is counted by its name', () => {
  expect([0, 1, 2].map(productCountText)).toEqual(['0 produit', '1 Produit', '2 produits']);
});
