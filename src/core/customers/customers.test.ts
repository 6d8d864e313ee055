import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { defaultAppConfig } from '../config/defaultAppConfig';
import { appStore } from '../store/appStore';
import { setSelectedShelf } from '../store/userSlice';
import { fetchCustomerVisits } from './customerActivities';
import {
  customerSearchBaseFilter,
  fetchCustomer,
  fetchCustomerByCode,
  fetchCustomersByCodeList,
  fetchCustomersPage,
  fetchCustomerTypeOptions,
  readCustomerInfo,
} from './customers';

const link = (slfUid: number, deleted: boolean) => ({ '@rel': 'cmr-shelf', 'slf-uid': slfUid, deleted });
const customer = { 'cmr-uid': 7, name: 'Pharmacie', resource: [link(1, false), link(2, true)] };

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test('a customer belongs to the shelves whose link is not deleted', async () => {
  answerRequests({ 'customer/7': record(customer), 'customer?': list(customer) });
  expect((await fetchCustomer(7))?.['mtl-cmr-shelf']).toEqual([1]);
  expect((await fetchCustomersPage()).resource[0]?.['mtl-cmr-shelf']).toEqual([1]);
});

test('a server without regions is asked once more without them', async () => {
  const requests = answerRequests({ customer: refusal(400) });
  expect(await fetchCustomer(7, true)).toBeUndefined();
  expect(requests).toEqual([
    'customer/7?fields=+cmr-shelf,+cmr-chain,+cmr-type,+customer-addresses,+panel-region&format=json',
    'customer/7?fields=+cmr-shelf,+cmr-chain,+cmr-type,+customer-addresses&format=json',
  ]);
});

test('a typed name, a scanned code or an id adds no condition to the query, whatever signs it holds', async () => {
  const requests = answerRequests({ customer: list() });
  await fetchCustomersPage(25, 2, 'slf-uid=1', 'M&S pharma', 'name');
  await fetchCustomerByCode('7&deleted=1');
  await fetchCustomersByCodeList(['A+1', 'B#2']);
  await fetchCustomerVisits('7&slf-uid=2');
  expect(requests).toEqual([
    'customer?count=25&fields=+cmr-chain,+cmr-type,+cmr-shelf&deleted=0&name=%25M%26S%20pharma%25&sort=name&slf-uid=1&offset=50&format=json',
    'customer?code=7%26deleted%3D1&fields=+cmr-shelf,+cmr-chain,+cmr-type&count=1&format=json',
    'customer?fields=+cmr-shelf,+cmr-chain,+cmr-type&code=A%2B1&code=B%232&format=json',
    'customer-interaction?cmr-uid=7%26slf-uid%3D2&count=10&offset=0&sort=-cll-date,-cll-start-time,-dtb-id,-cll-uid&format=json',
  ]);
});

test('without a selected shelf no query names one', async () => {
  const requests = answerRequests({ 'customer-interaction': list() });
  await fetchCustomerVisits(7);
  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 4 }));
  await fetchCustomerVisits(7);
  expect(requests.map((path) => /slf-uid=[^&]*/.exec(path)?.[0])).toEqual([undefined, 'slf-uid=4']);

  const unfiltered = { ...defaultAppConfig, customer: { ...defaultAppConfig.customer, searchFilter: '' } };
  expect(customerSearchBaseFilter(defaultAppConfig, 4)).toBe('is-customer=1&is-supplier=0&slf-uid=4');
  expect(customerSearchBaseFilter(defaultAppConfig)).toBe('is-customer=1&is-supplier=0');
  expect(customerSearchBaseFilter(unfiltered, 4)).toBe('slf-uid=4');
});

test('a single customer type is still a choice', async () => {
  answerRequests({ 'customer-type': list({ 'cmrtp-uid': 200, name: 'Pharmacie' }) });
  expect(await fetchCustomerTypeOptions()).toEqual([{ label: 'Pharmacie', value: 200 }]);
});

test("only the server's own 404 says that a customer has no figures", async () => {
  const proxyPage = { status: 404, data: '<html>Not found</html>', headers: { 'content-type': 'text/html' } };
  answerRequests({ 'cmr-info/7': refusal(404), 'cmr-info/8': Object.assign(refusal(404), { response: proxyPage }) });
  expect(await readCustomerInfo(7)).toBeNull();
  await expect(readCustomerInfo(8)).rejects.toThrow();
});
