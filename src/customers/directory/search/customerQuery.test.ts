import { expect, test } from 'vitest';
import { answerRequests, list, record } from '../../../../tests/support/unit/answerRequests';
import { appStore } from '../../../core/store/appStore';
import { setSelectedShelf } from '../../../core/store/userSlice';
import { fetchBagCustomerCodes, searchCustomers } from './customerQuery';

const queryOf = (request = '') => new URLSearchParams(request.split('?')[1]);

test('a typed text reaches the server as one value, whatever characters it contains', async () => {
  const requests = answerRequests({ customer: list() });
  await searchCustomers({ page: 2, filter: { name: 'É&é #1 100%', zip: '74', code: '12' }, sort: '-city' });
  const query = queryOf(requests[0]);
  expect(Object.fromEntries(query)).toMatchObject({
    name: '%É&é #1 100%%',
    zip: '74%',
    code: '%12%',
    sort: '-city',
    count: '24',
    offset: '48',
    'is-customer': '1',
  });
  expect(query.has('slf-uid')).toBe(false);

  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 7 }));
  await searchCustomers({});
  expect(queryOf(requests[1]).get('slf-uid')).toBe('7');
});

test('a chosen list limits the search to its customers, and a typed code limits it further', async () => {
  const requests = answerRequests({ customer: list() });
  const bagCodes = ['A 1', 'A2', 'B1'];
  await searchCustomers({ filter: { customerBag: '1,5' }, bagCodes });
  await searchCustomers({ filter: { customerBag: '1,5', code: '1' }, bagCodes });
  expect(requests.map((request) => queryOf(request).getAll('code'))).toEqual([bagCodes, ['A 1', 'B1']]);

  const nobody = { resource: [], xTotalCount: 0 };
  expect(await searchCustomers({ filter: { code: 'Z' }, bagCodes })).toEqual(nobody);
  expect(await searchCustomers({ bagCodes: [] })).toEqual(nobody);
  expect(requests).toHaveLength(2);
});

test('a list gives the codes of its customers, even when it holds only one', async () => {
  const customer = { '@rel': 'customer', code: 'A1' };
  answerRequests({
    'customer-bag/1,1': record({ resource: customer }),
    'customer-bag/1,2': record({
      resource: [customer, { '@rel': 'user', code: 'U' }, { '@rel': 'customer', code: 'B1' }],
    }),
    'customer-bag/1,3': record({ name: 'Vide' }),
  });
  expect(await Promise.all(['1,1', '1,2', '1,3'].map(fetchBagCustomerCodes))).toEqual([['A1'], ['A1', 'B1'], []]);
});
