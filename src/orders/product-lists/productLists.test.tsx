import { renderHook, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { endSession } from '../../core/session/untilLogout';
import { ProductDetailPanel } from '../products/sheet/ProductDetailPanel';
import { addProductToProductBag, updateProductBag } from './productBagRequests';
import { useProductBags } from './useProductBags';

const bag = { 'id-resource': '1,7', 'dtb-id': 1, 'prdbg-uid': 7, name: 'Promo' };
const held = { '@rel': 'product', '@href': '/product/A', 'prd-code': 'A', name: 'Miel' };
const product = { '@rel': 'product', 'prd-code': 'B', name: 'Thé', width: 0, 'gross-weight': 0 } as const;

test('a product is added to those that the server holds, and only once', async () => {
  const requests = answerRequests({ 'product-bag/1,7': record({ ...bag, resource: held }) });
  await addProductToProductBag(bag, { 'prd-code': 'A', name: 'Miel' });
  await addProductToProductBag(bag, product);
  expect(requests.slice(1)).toEqual([
    'product-bag/1,7?fields=+product&format=json',
    'product-bag/1,7?format=json {"resource":{"id-resource":"1,7","dtb-id":1,"prdbg-uid":7,"name":"Promo","resource":[{"@rel":"product","@href":"/product/A","prd-code":"A","name":"Miel"},{"@rel":"product","@href":"","prd-code":"B","name":"Thé"}]}}',
  ]);
});

test('a list that could not be read is not saved, which would empty it', async () => {
  const requests = answerRequests({ 'product-bag/1,7': { data: {} } });
  await expect(addProductToProductBag(bag, product)).rejects.toThrow();
  await expect(updateProductBag(bag, 'Soldes', '')).rejects.toThrow();
  expect(requests).toEqual(Array(2).fill('product-bag/1,7?fields=+product&format=json'));
});

test('a list that was created without its product is offered at once, also while the lists cannot be read', async () => {
  const requests = answerRequests({
    'product/B': record(product),
    'product-bag?private': refusal(409),
    'product-bag?format': record(bag),
  });
  renderInApp(<ProductDetailPanel prdCode="B" setShowDetail={() => {}} />);
  expect((await screen.findByText('Largeur (mm)')).nextSibling?.textContent).toBe('0');
  expect(screen.getByText('Poids brut').nextSibling?.textContent).toBe('Non renseigné');

  await userEvent.click(screen.getByTestId('show-more'));
  await userEvent.click(screen.getByText('Ajouter à une liste'));
  await userEvent.click(screen.getByText('Créer une liste'));
  await userEvent.type(screen.getByLabelText(/^Nom/), 'Promo{Enter}');
  await screen.findByRole('button', { name: 'Promo' });
  expect(requests.filter((request) => request.startsWith('product-bag?format'))).toEqual([
    'product-bag?format=json {"resource":{"@rel":"product-bag","name":"Promo","note":"","private":true,"type":1}}',
  ]);
});

test('the lists seen last show at once, but never under another sign-in', async () => {
  answerRequests({ 'product-bag?': list(bag) });
  const first = renderHook(useProductBags);
  await waitFor(() => expect(first.result.current.bags).toEqual([bag]));

  answerRequests({ 'product-bag?': () => new Promise(() => {}) });
  expect(renderHook(useProductBags).result.current).toMatchObject({ bags: [bag], isLoading: false });
  endSession();
  expect(renderHook(useProductBags).result.current).toMatchObject({ bags: [], isLoading: true });
});
