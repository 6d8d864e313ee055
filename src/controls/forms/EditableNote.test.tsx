import { act, cleanup, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { inStore } from '../../../tests/support/unit/inStore';
import '../../core/translator';
import { EditableNote } from './EditableNote';

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const typed = () => screen.getByRole<HTMLTextAreaElement>('textbox').value;

function Owner({ post, canEdit = true }: { post: (text: string) => Promise<void>; canEdit?: boolean }) {
  const [note, setNote] = useState('Rayon vide');
  const save = (text: string) => post(text).then(() => setNote(text));
  return <EditableNote note={note} draftName="note" save={save} canEdit={canEdit} />;
}

test('a refused text stays in its field until it is stored, even if the user leaves, and can then be deleted', async () => {
  const post = vi.fn().mockRejectedValueOnce(new Error('Refused')).mockResolvedValue(undefined);
  render(<Owner post={post} />, inStore);
  await press('Modifier');
  await userEvent.keyboard(' lundi');
  await press('Enregistrer');

  cleanup();
  render(<Owner post={post} />, inStore);
  expect(typed()).toBe('Rayon vide lundi');
  await press('Enregistrer');
  await press('Supprimer');
  expect(post.mock.calls).toEqual([['Rayon vide lundi'], ['Rayon vide lundi'], ['']]);
  expect(typed()).toBe('');
});

test('cancelling brings the note back, and a reader gets no button', async () => {
  const post = vi.fn();
  const { rerender } = render(<Owner post={post} />, inStore);
  await press('Modifier');
  await userEvent.keyboard('!');
  await press('Annuler');
  rerender(<Owner post={post} canEdit={false} />);
  expect(screen.getByText('Rayon vide').tagName).toBe('P');
  expect(screen.queryByRole('button')).toBeNull();
  expect(post).not.toHaveBeenCalled();
});

test('what the user types while a first text is being saved stays, even if he clears the field', async () => {
  let store = () => {};
  const post = () => new Promise<void>((resolve) => (store = resolve));
  const show = (note?: string) => <EditableNote note={note} draftName="first note" save={post} canEdit />;
  const { rerender } = render(show(), inStore);
  await userEvent.type(screen.getByRole('textbox'), 'Rayon vide');
  await press('Enregistrer');
  await userEvent.clear(screen.getByRole('textbox'));
  await act(async () => store());
  rerender(show('Rayon vide'));
  expect(typed()).toBe('');
  await press('Annuler');
  screen.getByText('Rayon vide');
});
