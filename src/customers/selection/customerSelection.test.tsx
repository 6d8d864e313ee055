import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { defaultAppConfig } from '../../core/config/defaultAppConfig';
import { toastSource } from '../../core/page/notify';
import { appStore } from '../../core/store/appStore';
import { setConfig, setSelectedShelf } from '../../core/store/userSlice';
import { CustomerPickerField } from './CustomerPickerField';
import { DeliveredCustomerField } from './DeliveredCustomerField';

const onShelf = (uid: number, name: string, slfUid: number) => ({
  '@rel': 'customer',
  'cmr-uid': uid,
  name,
  resource: { '@rel': 'cmr-shelf', 'slf-uid': slfUid, deleted: false },
});

const channels = [
  { 'cmrcn-uid': 4, name: 'Entrepôt Sud' },
  { 'cmrcn-uid': 5, name: 'Livraison directe', code: 'LD' },
];

const orderField = { canEdit: true, onChangeCmr: () => {}, onChangeCmrAddress: () => {} };

beforeEach(() => {
  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 3 }));
  const order = { ...defaultAppConfig.order, useCmrChannel: true };
  appStore.dispatch(setConfig({ ...defaultAppConfig, order }));
  answerRequests({
    'customer?': list(onShelf(1, 'Épicerie du Lac', 3), onShelf(2, 'Halles Perrin', 9)),
    'customer-bag?': list(),
    'customer/7': record({ 'cmr-uid': 7, 'customer-addresses': channels }),
  });
});

test('only a customer of the selected shelf can be picked', async () => {
  const changed = vi.fn();
  renderInApp(<CustomerPickerField label="Client" changed={changed} />);
  fireEvent.click(screen.getByRole('button', { name: /Choisissez un client/ }));
  expect(screen.queryByText('Canaux de distribution')).toBeNull();

  fireEvent.click(await screen.findByText('Halles Perrin'));
  expect(toastSource.read()?.message).toBe('Ce client ne possède pas de rayon permettant la visite');
  expect(changed).not.toHaveBeenCalled();

  fireEvent.click(screen.getByText('Épicerie du Lac'));
  expect(changed).toHaveBeenCalledWith(expect.objectContaining({ 'cmr-uid': 1 }));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('another channel of the ordering customer can be chosen for an order', async () => {
  const changeChannel = vi.fn();
  renderInApp(
    <DeliveredCustomerField {...orderField} valueChannel={4} cmrForChannel={7} onChangeCmrAddress={changeChannel} />,
  );
  expect(await screen.findByText('Entrepôt Sud')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Modifier' }));
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('Canaux de distribution');
  fireEvent.click(screen.getByRole('button', { name: /Livraison directe/ }));
  fireEvent.click(screen.getByRole('button', { name: 'Confirmer' }));
  expect(changeChannel).toHaveBeenCalledWith(channels[1]);
});

test('channels that cannot be read load at another try', async () => {
  const answers = [refusal(409), record({ 'cmr-uid': 7, 'customer-addresses': channels })];
  answerRequests({ 'customer?': list(), 'customer-bag?': list(), 'customer/7': () => answers.shift() ?? refusal(404) });
  renderInApp(<DeliveredCustomerField {...orderField} valueChannel={4} cmrForChannel={7} />);
  fireEvent.click(screen.getByRole('button', { name: 'Modifier' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Réessayer' }));
  expect(await screen.findByRole('button', { name: /Livraison directe/ })).toBeTruthy();
});

test('an order without a customer offers no channel', () => {
  renderInApp(<DeliveredCustomerField {...orderField} />);
  fireEvent.click(screen.getByRole('button', { name: 'Modifier' }));
  expect(screen.getByText('Aucun canal')).toBeTruthy();
});
