import { act, cleanup, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../../tests/support/unit/answerRequests';
import { inStore } from '../../../../tests/support/unit/inStore';
import { toastSource } from '../../../core/page/notify';
import { appStore } from '../../../core/store/appStore';
import { setSelectedShelf } from '../../../core/store/userSlice';
import '../../../core/translator';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { ContactCreationForm } from './ContactCreationForm';
import { ContactCreationModal } from './ContactCreationModal';
import { removeContact } from './removeContact';
import { useContactEdit } from './useContactEdit';

const contact = { 'id-resource': '1,5', 'last-name': 'Faure', phone: '0', deleted: false };
const toast = () => toastSource.read()?.message;
const sent = (request = '') => JSON.parse(request.slice(request.indexOf(' ') + 1)).resource;

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 4 }));
});

test('a refused change keeps what was typed, and a birthday is sent as the day that was picked', async () => {
  const answers = [refusal(409), {}];
  const requests = answerRequests({ 'contact/1,5?': () => answers.shift() ?? refusal(500) });
  const saved = vi.fn();
  const { result } = renderHook(() => useContactEdit(contact, saved), inStore);
  act(() => result.current.change('birth-date', new Date(1980, 2, 14)));
  await act(() => result.current.save());
  expect(toast()).toContain('409');
  expect(saved).not.toHaveBeenCalled();

  await act(() => result.current.save());
  expect(saved).toHaveBeenCalled();
  expect(result.current.edited.phone).toBe('');
  expect(sent(requests[1])).toMatchObject({ phone: '0', 'birth-date': '1980-03-14' });
});

test('"save" checks the last keystrokes too, and requires a last name', async () => {
  const requests = answerRequests({});
  const { result } = renderHook(() => useContactEdit(contact, vi.fn()), inStore);
  act(() => result.current.change('phone', '06 39'));
  await act(() => result.current.save());
  expect(result.current.errors).toEqual({ phone: 'invalid-number' });
  act(() => result.current.change('last-name', ' '));
  await act(() => result.current.save());
  expect(toast()).toBe('Veuillez renseigner le champ "Nom"');
  expect(requests).toEqual([]);
});

test('a refused contact keeps what was typed, and a field that is cleared afterwards is sent empty', async () => {
  const answers = [refusal(400), record({ 'id-resource': '1,9' })];
  const requests = answerRequests({ 'contact?': () => answers.shift() ?? refusal(500), enum: list() });
  const created = vi.fn();
  renderInApp(<ContactCreationForm cmrUid="7" end={created} />);
  const type = (label: RegExp, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  const create = screen.getByRole('button', { name: 'Créer le contact' }) as HTMLButtonElement;
  type(/^Nom/, 'Faure');
  type(/^Prénom/, 'Ane');
  type(/^Téléphone/, '\u202d+33 4 65 71 22 33\u202c');
  fireEvent.click(create);
  await waitFor(() => expect(toast()).toBe('Shelf not accepted'));

  type(/^Prénom/, '');
  fireEvent.click(create);
  await waitFor(() => expect(created).toHaveBeenCalledWith({ 'id-resource': '1,9' }));
  const posts = requests.filter((request) => request.startsWith('contact?'));
  expect(posts).toHaveLength(2);
  expect(sent(posts[1])).toMatchObject({
    'last-name': 'Faure',
    'first-name': '',
    phone: '+33 4 65 71 22 33',
    'birth-date': '',
    'cmr-shelf': { 'slf-uid': '4', 'cmr-uid': '7' },
  });
});

test('a half-typed contact stays until "cancel", whichever way the user leaves', () => {
  answerRequests({ enum: list() });
  const close = vi.fn();
  const openDialog = () =>
    renderInApp(
      <ContactCreationModal cmr_uid="8" addContactModal setAddContactModal={close} setSelectedContact={vi.fn()} />,
    );
  const name = () => screen.getByLabelText<HTMLInputElement>(/^Nom/);
  const { unmount } = openDialog();
  fireEvent.change(name(), { target: { value: 'Faure' } });
  fireEvent.keyDown(name(), { key: 'Escape' });
  expect(close).not.toHaveBeenCalled();

  unmount();
  openDialog();
  expect(name().value).toBe('Faure');
  fireEvent.click(screen.getByRole('button', { name: 'Annuler' }));
  expect(close).toHaveBeenCalledWith(false);
  cleanup();
  openDialog();
  expect(name().value).toBe('');
});

test.each([
  { isDeleting: true, answer: { status: 205 }, told: 'Le contact a bien été supprimé' },
  { isDeleting: true, answer: { status: 202 }, told: '202: Impossible de supprimer le contact' },
  { isDeleting: true, answer: refusal(409), told: '409: Impossible de supprimer le contact' },
  { isDeleting: true, answer: refusal(404), told: 'Le contact a bien été supprimé' },
  { isDeleting: false, answer: refusal(409), told: '409: Le contact ne peut être archivé' },
  { isDeleting: false, answer: { status: 200 }, told: 'Le contact a bien été archivé' },
])('the user is always told how a removal ended: $told', async ({ isDeleting, answer, told }) => {
  const requests = answerRequests({ contact: answer as object });
  const isGone = await removeContact(contact, isDeleting);
  expect([toast(), isGone]).toEqual([told, told.startsWith('Le contact a')]);
  if (isDeleting) expect(requests).toEqual(['contact/1,5/delete?format=json']);
  else expect(sent(requests[0])).toEqual({ ...contact, deleted: true });
});
