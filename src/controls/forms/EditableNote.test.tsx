import { cleanup, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { inStore } from '../../../tests/support/unit/inStore';
import '../../core/translator';
import { EditableNote } from './EditableNote';

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const typed = () => screen.getByRole<HTMLTextAreaElement>('textbox').value;

function Owner({ post, canEdit = true }: { post: (text: string) => boolean; canEdit?: boolean }) {
  const [note, setNote] = useState('Rayon vide');
  const save = (text: string) => {
    const isStored = post(text);
    if (isStored) setNote(text);
    return isStored;
  };
  return <EditableNote note={note} draftName="note" save={save} canEdit={canEdit} />;
}

test('a refused text stays in its field, also after leaving, until it is stored; then it can be deleted', async () => {
  const post = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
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

test('a text that is on its way cannot be changed', async () => {
  render(<EditableNote draftName="sent note" save={() => new Promise(() => {})} canEdit />, inStore);
  await userEvent.type(screen.getByRole('textbox'), 'Rayon vide');
  await press('Enregistrer');
  await userEvent.type(screen.getByRole('textbox'), '!');
  expect(typed()).toBe('Rayon vide');
});
