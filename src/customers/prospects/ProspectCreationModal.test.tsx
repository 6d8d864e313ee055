import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { toastSource } from '../../core/page/notify';
import { appStore } from '../../core/store/appStore';
import { setSelectedShelf } from '../../core/store/userSlice';
import { ProspectCreationModal } from './ProspectCreationModal';

const type = (label: RegExp, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('a refused prospect keeps what was typed, and a field that is cleared afterwards is sent empty', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 3 }));
  const answers = [refusal(400), record({ 'cmr-uid': 88 })];
  const requests = answerRequests({
    'customer-type': list({ 'cmrtp-uid': 2, name: 'Supermarché' }),
    'customer?': () => answers.shift() ?? refusal(500),
  });
  const close = vi.fn();
  const { opened } = renderInApp(<ProspectCreationModal $isOpen closeModal={close} />);

  type(/^Nom/, 'Épicerie du Lac');
  type(/Ville/, 'Anecy');
  type(/^Téléphone/, '+49 171 12345678');
  fireEvent.keyDown(screen.getByLabelText(/Ville/), { key: 'Escape' });
  expect(close).not.toHaveBeenCalled();
  fireEvent.mouseDown(screen.getByRole('combobox'));
  fireEvent.click(await within(screen.getByRole('listbox')).findByText('Supermarché'));
  fireEvent.click(screen.getByText('Créer le prospect'));
  await waitFor(() => expect(toastSource.read()?.message).toContain('400'));

  type(/Ville/, '');
  fireEvent.click(screen.getByText('Créer le prospect'));
  await waitFor(() => expect(opened.path).toBe('/customer/88'));
  const { resource } = JSON.parse(requests.at(-1)?.replace(/^\S+ /, '') ?? '');
  expect(resource).toMatchObject({
    name: 'Épicerie du Lac',
    city: '',
    phone: '+4917112345678',
    fax: '',
    'address-2': '',
    'cmrtp-uid': 2,
    'cmr-shelf': { 'slf-uid': '3' },
  });
});
