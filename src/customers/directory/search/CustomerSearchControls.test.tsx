import { fireEvent, render, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, refusal } from '../../../../tests/support/unit/answerRequests';
import { inStore } from '../../../../tests/support/unit/inStore';
import { enumService } from '../../../core/enums/enumService';
import { appStore } from '../../../core/store/appStore';
import { setClientName } from '../../../core/store/userSlice';
import { useCustomerBags } from '../../bags/useCustomerBags';
import { CustomerSearchControls } from './CustomerSearchControls';
import { CustomerSortChip } from './CustomerSortChip';
import { useCustomerSearch } from './useCustomerSearch';

function Controls() {
  return <CustomerSearchControls search={useCustomerSearch()} lists={useCustomerBags()} />;
}

let requests: string[];
beforeEach(() => {
  requests = answerRequests({ customer: list() });
  vi.spyOn(enumService, 'get').mockReturnValue(new Promise(() => {}));
});

test('the filled fields filter the list, and can be removed one by one from the chips', async () => {
  render(<Controls />, inStore);
  fireEvent.click(screen.getByRole('button', { name: 'Filtres' }));
  const sheet = await screen.findByRole('dialog', { name: 'Filtres' });
  const submit = within(sheet).getByRole<HTMLButtonElement>('button', { name: 'Afficher les résultats' });
  expect(submit.disabled).toBe(true);

  fireEvent.change(within(sheet).getByLabelText('Ville'), { target: { value: ' Thonon & Évian ' } });
  fireEvent.change(within(sheet).getByLabelText('Code postal'), { target: { value: '74' } });
  fireEvent.click(submit);
  await screen.findByText('Ville : Thonon & Évian');
  expect(requests.at(-1)).toContain('zip=74%25&city=%25Thonon%20%26%20%C3%89vian%25');
  expect(screen.getByRole('button', { name: 'Filtres 2', hidden: true })).toBeTruthy();

  fireEvent.keyUp(screen.getByRole('button', { name: /^Ville :/, hidden: true }), { key: 'Delete' });
  expect(screen.queryByText(/^Ville :/)).toBeNull();
  await vi.waitFor(() => expect(requests.at(-1)).not.toContain('city'));
  fireEvent.click(screen.getByText('Effacer les filtres'));
  await vi.waitFor(() => expect(requests.at(-1)).not.toContain('zip'));
});

test('lists of the user that cannot be read are not shown as missing, and can be tried again', async () => {
  const bag = { 'dtb-id': 1, 'cmrbg-uid': 5, 'id-resource': '1,5', name: 'Tournée du mardi' };
  const answers = [refusal(404), list(bag)];
  answerRequests({ 'customer-bag?': () => answers.shift() ?? refusal(500), customer: list() });
  render(<Controls />, inStore);
  fireEvent.click(screen.getByRole('button', { name: 'Mes Listes' }));
  const retry = await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByText('Aucune Liste')).toBeNull();
  fireEvent.click(retry);
  await screen.findByRole('menuitemradio', { name: 'Tournée du mardi' });
});

test.each([
  { client: 'DAVELMORE', displayStoreScore: true, orders: 26 },
  { client: 'NORVANE', displayStoreScore: true, orders: 8 },
  { client: '', displayStoreScore: false, orders: 6 },
])('customers of "$client" can be sorted in $orders ways', ({ client, displayStoreScore, orders }) => {
  appStore.dispatch(setClientName(client));
  const setSort = vi.fn();
  render(<CustomerSortChip sort="" setSort={setSort} displayStoreScore={displayStoreScore} />, inStore);
  fireEvent.click(screen.getByRole('button', { name: 'Nom (A à Z)' }));
  expect(screen.getAllByRole('menuitemradio')).toHaveLength(orders);
  fireEvent.click(screen.getByRole('menuitemradio', { name: 'Ville (Z à A)' }));
  expect(setSort).toHaveBeenCalledWith('-city');
});
