import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../../tests/support/unit/answerRequests';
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

function open(props: Partial<AddToListProps>, answers: Parameters<typeof answerRequests>[0] = {}) {
  answerRequests({ 'customer-bag?private': list(...bags), ...answers });
  const calls = { closeModal: vi.fn() };
  renderInApp(<AddToListDialog $isOpen {...calls} {...props} />);
  return calls;
}
const nameField = () => screen.getByRole<HTMLInputElement>('textbox', { name: /Nom/ });
const type = (name: string) => fireEvent.change(nameField(), { target: { value: name } });
const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name });

test('two lists cannot have the same name, not even in other letter case', async () => {
  open({ editOnly: true, customerBagToEdit: bags[0] });
  await waitFor(() => expect(button('Confirmer').disabled).toBe(false));
  type('DRIVES');
  expect(screen.getByText('Une autre liste porte déjà ce nom')).toBeTruthy();
  expect(button('Confirmer').disabled).toBe(true);
});

test('while the lists are being read, none is said to be missing and none can be created', async () => {
  open({ customer }, { 'customer-bag?private': () => new Promise(() => {}) });
  expect(screen.queryByText("Aucune liste n'est disponible")).toBeNull();
  fireEvent.click(button('Créer une liste'));
  type('Mardi');
  expect(button('Confirmer').disabled).toBe(true);
});

test('a refused creation shows an error and keeps what was typed', async () => {
  const { closeModal } = open({ createOnly: true }, { 'customer-bag?format': refusal(409) });
  type('Jeudi');
  await waitFor(() => expect(button('Confirmer').disabled).toBe(false));
  fireEvent.click(button('Confirmer'));
  await waitFor(() => expect(toastSource.read()?.severity).toBe('error'));
  fireEvent.keyDown(nameField(), { key: 'Escape' });
  expect(nameField().value).toBe('Jeudi');
  expect(closeModal).not.toHaveBeenCalled();
  fireEvent.click(button('Annuler'));
  expect(closeModal).toHaveBeenCalled();
});

test('when a new list is made but its first customer refused, the list shows, ready for another try', async () => {
  const { closeModal } = open({ customer }, { 'customer-bag?format': record(bag(9, 'Jeudi')) });
  await screen.findByRole('button', { name: 'Drives' });
  fireEvent.click(button('Créer une liste'));
  type('Jeudi');
  fireEvent.click(button('Confirmer'));
  await waitFor(() => expect(button('Jeudi')).toBeTruthy());
  expect(button('Drives')).toBeTruthy();
  expect(closeModal).not.toHaveBeenCalled();
});

test('a customer who cannot be added is told as an error', async () => {
  const { closeModal } = open({ customer });
  fireEvent.click(await screen.findByRole('button', { name: 'Mardi' }));
  await waitFor(() => expect(closeModal).toHaveBeenCalled());
  expect(toastSource.read()).toMatchObject({ severity: 'error', message: expect.stringContaining('404') });
});
