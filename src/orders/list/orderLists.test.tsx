import { fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { sampleOrder } from '../../../tests/support/unit/sampleOrder';
import { type AppConfig, defaultAppConfig } from '../../core/config/defaultAppConfig';
import { asList } from '../../core/lists/recordLists';
import { toastSource } from '../../core/page/notify';
import { endSession } from '../../core/session/untilLogout';
import { appStore } from '../../core/store/appStore';
import { draftNamed } from '../../core/store/drafts';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { setConfig, setSelectedShelf } from '../../core/store/userSlice';
import { createOrder } from './createOrder';
import { OrderList } from './OrderList';
import { OrdersScreen } from './OrdersScreen';
import { fetchOrders, fetchOrdersByFinalCode } from './orderListRequests';

const configure = (options: Partial<AppConfig['order']>) =>
  appStore.dispatch(setConfig({ ...defaultAppConfig, order: { ...defaultAppConfig.order, ...options } }));

appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 2 }));
afterEach(() => {
  configure({});
  appStore.dispatch(resetBreadcrumbs());
});

test('requests for orders are written as the server reads them, and a code cannot add to them', async () => {
  const requests = answerRequests({ 'order?': list() });
  await fetchOrders({ page: 2, count: 10, status: '0', sort: '-date', condition: 'date>=2031-01-01&', cmrUid: 12 });
  await fetchOrders();
  await fetchOrdersByFinalCode('A&B/1');
  expect(requests).toEqual([
    'order?offset=20&count=10&status=0&sort=-date&date>=2031-01-01&cmr-uid=12&slf-uid=2&format=json',
    'order?count=24&format=json',
    'order?final-code=A%26B%2F1&slf-uid=2&format=json',
  ]);
});

test('a new order enters the saved lists of its customer, and of no other', async () => {
  for (const cmrUid of [12, 13]) {
    const customerList = { resource: [{ 'cmr-uid': cmrUid }] };
    appStore.dispatch(addBreadcrumbs({ title: 'Client', customerList, orderList: { resource: [], xTotalCount: 0 } }));
  }
  const requests = answerRequests({ 'order?': record(sampleOrder()) });
  await createOrder({ 'orfmd-uid': '1', 'delivery-date': '2031-03-04', 'cmr-uid': '12' });
  expect(requests).toEqual([
    'order?format=json {"resource":{"@href":"/order","@rel":"order","orfmd-uid":"1","delivery-date":"2031-03-04","cmr-uid":"12","slf-uid":2}}',
  ]);
  expect(appStore.getState().breadcrumbs).toMatchObject([1, 0].map((xTotalCount) => ({ orderList: { xTotalCount } })));
});

test('a second press creates no second order, also after a sign-out', async () => {
  const { until, letGo } = heldBack();
  const requests = answerRequests({ 'order?': () => until.then(() => record(sampleOrder())) });
  const create = () => createOrder({ 'orfmd-uid': '1', 'delivery-date': '2031-03-04', 'cmr-uid': '12' });
  const first = create();
  endSession();
  const second = create();
  letGo();
  expect(await second).toBe(await first);
  expect(requests).toHaveLength(1);
});

test.each([
  [record({}), 'Commande supprimée', true],
  [refusal(403), "Vous n'avez pas les droits pour supprimer cette commande", false],
  [refusal(500), 'Refused 500', false],
])('a deletion tells how it went, and the draft ends only with its order', async (answer, words, isGone) => {
  answerRequests({ 'order/1,7/delete': answer });
  const draft = draftNamed('order 1,7');
  draft.write('typed');
  const orders = [sampleOrder({ '@can-delete': true })];
  appStore.dispatch(addBreadcrumbs({ title: 'Client', orderList: asList(orders) }));
  renderInApp(<OrderList orderList={orders} />);
  fireEvent.click(screen.getByRole('button', { name: "Plus d'actions : (42)" }));
  fireEvent.click(screen.getByRole('menuitem', { name: 'Supprimer la commande' }));
  fireEvent.click(screen.getByRole('button', { name: 'Supprimer' }));
  await vi.waitFor(() => expect(toastSource.read()?.message).toBe(words));
  const listed = appStore.getState().breadcrumbs[0]?.orderList;
  expect([listed, draft.read()]).toEqual(isGone ? [asList([]), undefined] : [asList(orders), 'typed']);
});

test.each([
  [{}, 1, 1],
  [{ orderDetailBlocked: true }, 0, 1],
  [{ orderActionsBlocked: true }, 1, 0],
])('under %j a card has %i link and %i menu', (options, links, menus) => {
  answerRequests({});
  configure(options);
  renderInApp(<OrderList orderList={[sampleOrder()]} />);
  expect([screen.queryAllByRole('link').length, screen.queryAllByRole('button').length]).toEqual([links, menus]);
});

test('after a failed change of page the orders on display keep their page marked', async () => {
  const firstPage = { data: { resource: { resource: sampleOrder() } }, headers: { 'x-total-count': '60' } };
  answerRequests({ 'order?count=25': firstPage, 'order?offset=50': refusal(400) });
  renderInApp(<OrdersScreen />, '/orders');
  fireEvent.click(await screen.findByRole('button', { name: 'Page 3' }));
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.getByRole('button', { current: 'page' }).textContent).toBe('1');
  screen.getByRole('link', { name: '(42)' });
});

test('the deletion of the only order on the last page shows the page before', async () => {
  const ofPages = (order: object) => ({ ...list(order), headers: { 'x-total-count': '26' } });
  answerRequests({
    'order?offset=25': ofPages(sampleOrder({ 'orf-number': 43, '@can-delete': true })),
    'order?': ofPages(sampleOrder()),
    'order/': record({}),
  });
  renderInApp(
    <>
      <OrdersScreen />
      <div id="modalBottomPortal" />
    </>,
    '/orders',
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Page 2' }));
  fireEvent.click(await screen.findByRole('button', { name: "Plus d'actions : (43)" }));
  fireEvent.click(screen.getByRole('menuitem', { name: 'Supprimer la commande' }));
  fireEvent.click(screen.getByRole('button', { name: 'Supprimer' }));
  await screen.findByRole('link', { name: '(42)' });
});
