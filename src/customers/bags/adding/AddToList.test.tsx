import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, record, refusal } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { toastSource } from '../../../core/page/notify';
import type { CustomerBagRecord } from '../customerBagRecord';
import { AddToListDialog, type AddToListProps } from './AddToList';

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

const bag = (uid: number, name: string): CustomerBagRecord => ({
  'dtb-id': 1,
  'cmrbg-uid': uid,
  'id-resource': `1,${uid}`,
  name,
});

const bags = [bag(5, 'Mardi'), bag(6, 'Drives')];
const customer = { 'cmr-uid': 7, name: 'Épicerie du Lac' };

function open(props: Partial<AddToListProps>) {
  const calls = { closeModal: vi.fn() };
  renderInApp(<AddToListDialog $isOpen listBag={bags} {...calls} {...props} />);
  return calls;
}
const nameField = () => screen.getByRole<HTMLInputElement>('textbox', { name: /Nom/ });
const type = (name: string) => fireEvent.change(nameField(), { target: { value: name } });
const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name });

test('a name can stand for one list only, however it is written', () => {
  open({ editOnly: true, customerBagToEdit: bags[0] });
  expect(button('Confirmer').disabled).toBe(false);
  type('DRIVES');
  expect(screen.getByText('Une autre liste porte déjà ce nom')).toBeTruthy();
  expect(button('Confirmer').disabled).toBe(true);
});

test('a refused creation says so and keeps what was typed', async () => {
  answerRequests({ 'customer-bag?': refusal(409) });
  const { closeModal } = open({ createOnly: true });
  type('Jeudi');
  fireEvent.click(button('Confirmer'));
  await waitFor(() => expect(toastSource.read()?.severity).toBe('error'));
  fireEvent.keyDown(nameField(), { key: 'Escape' });
  expect(nameField().value).toBe('Jeudi');
  expect(closeModal).not.toHaveBeenCalled();
  fireEvent.click(button('Annuler'));
  expect(closeModal).toHaveBeenCalled();
});

test('a new list whose first customer is refused is shown, ready for another try', async () => {
  answerRequests({ 'customer-bag?': record(bag(9, 'Jeudi')), 'customer-bag/1,9': refusal(404) });
  const { closeModal } = open({ customer });
  fireEvent.click(button('Créer une liste'));
  type('Jeudi');
  fireEvent.click(button('Confirmer'));
  await waitFor(() => expect(button('Jeudi')).toBeTruthy());
  expect(button('Drives')).toBeTruthy();
  expect(closeModal).not.toHaveBeenCalled();
});

test('an addition that fails says so', async () => {
  answerRequests({});
  const { closeModal } = open({ customer });
  fireEvent.click(button('Mardi'));
  await waitFor(() => expect(closeModal).toHaveBeenCalled());
  expect(toastSource.read()).toMatchObject({ severity: 'error', message: expect.stringContaining('404') });
});
