import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, record, refusal } from '../../../tests/support/unit/answerRequests';
import { appStore } from '../../core/store/appStore';
import { setSelectedShelf } from '../../core/store/userSlice';
import type { NoteRecord } from './noteRequests';
import '../../core/translator';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { NoteList } from './NoteList';
import { NoteModal } from './NoteModal';

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  answerRequests({});
  appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 4 }));
});

const own: NoteRecord = {
  '@rel': 'note',
  'id-resource': '5',
  date: '2026-03-14 09:05:00',
  subject: 'Livraison',
  note: 'Quai étroit',
  type: 0,
  context: 'cmr-shelf',
  '@can-modify': true,
  '@can-delete': false,
};
const ofVisit: NoteRecord = { ...own, 'id-resource': '1,9', context: 'appointment', '@can-modify': false };

const button = (name: string) => screen.getByRole('button', { name }) as HTMLButtonElement;
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: label }), { target: { value } });

test('a note opens to read, and only users with the right can change it', () => {
  renderInApp(<NoteList noteList={[own, ofVisit]} cmrUid={7} />);
  fireEvent.click(screen.getByText('Livraison'));
  screen.getByRole('heading', { name: 'Note du 14/03/2026' });
  expect([button('Modifier').disabled, button('Supprimer').disabled]).toEqual([false, true]);
  cleanup();

  renderInApp(<NoteList noteList={[ofVisit]} cmrUid={7} />);
  fireEvent.click(screen.getByText('Quai étroit'));
  screen.getByRole('heading', { name: 'Note de visite du 14/03/2026' });
  expect(screen.queryByRole('button', { name: 'Modifier' })).toBeNull();
});

test('a refused note keeps what was typed, whichever way the user leaves, until it is accepted', async () => {
  const answers = [refusal(500), record({ ...own, 'id-resource': '6' })];
  const requests = answerRequests({ 'customer/7/cmr-shelf/4/note': () => answers.shift() ?? refusal(404) });
  const closed = vi.fn();
  const open = () => renderInApp(<NoteModal $isOpen closeModal={closed} cmrUid={7} />);
  open();
  type('Sujet', 'Accueil');
  type('Note', 'Demander M. Faure\nle matin');
  fireEvent.click(button('Créer'));
  await waitFor(() => expect(button('Créer').disabled).toBe(false));
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' });
  expect(closed).not.toHaveBeenCalled();

  // Stands for the tablet's back button, which leaves the whole screen.
  cleanup();
  open();
  fireEvent.click(button('Créer'));
  await waitFor(() => expect(closed).toHaveBeenCalled());
  expect(requests).toHaveLength(2);
  expect(requests[1]).toContain('"context":"cmr-shelf:4,7","note":"Demander M. Faure\\nle matin","subject":"Accueil"');
});
