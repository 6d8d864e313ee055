import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '../translator';
import { hasDraft } from '../store/drafts';
import { toastSource } from './notify';
import { useDraftForm } from './useDraftForm';

interface Note {
  subject: string;
  text: string;
}

/** Opens a form on the draft "note", which all calls share. The returned mock `end` is called when the form closes. */
function openForm(isNew = false) {
  const end = vi.fn();
  const form = renderHook(() => useDraftForm<Note, string>('note', { end, isNew }));
  return { ...form, end, now: () => form.result.current };
}

/** Sends the form, and gives the functions that answer or refuse the request. */
function send({ now }: ReturnType<typeof openForm>) {
  let answer = (_text: string) => {};
  let refuse = (_failure: Error) => {};
  const post = vi.fn(
    () =>
      new Promise<string>((resolve, reject) => {
        answer = resolve;
        refuse = reject;
      }),
  );
  act(() => void now().send(post));
  return {
    post,
    answer: (text: string) => act(async () => answer(text)),
    refuse: () => act(async () => refuse(new Error('No'))),
  };
}

test('an answer ends only what was sent; what was typed since stays until it is saved too', async () => {
  const left = openForm();
  act(() => left.now().change({ subject: 'Key', text: 'Ask' }));
  const first = send(left);
  left.unmount();

  const form = openForm();
  expect(form.now().typed).toEqual({ subject: 'Key', text: 'Ask' });
  act(() => form.now().change({ text: 'Ask twice' }));
  const second = send(form);
  expect(second.post).not.toHaveBeenCalled();
  await first.answer('stored');
  expect([form.now().typed, form.end.mock.calls]).toEqual([{ text: 'Ask twice' }, []]);

  expect(second.post).toHaveBeenCalledOnce();
  await second.refuse();
  expect([form.now().typed, toastSource.read()?.message]).toEqual([{ text: 'Ask twice' }, 'Error: No']);
  await send(form).answer('stored');
  expect([form.end.mock.calls, left.end.mock.calls, hasDraft('note')]).toEqual([[['stored']], [], false]);
});

test('what is typed while a save waits for the one before it stays, and is not taken for saved', async () => {
  const form = openForm();
  const typeAndSend = (text: string) => {
    act(() => form.now().change({ text }));
    return send(form);
  };
  const first = typeAndSend('One');
  const second = typeAndSend('Two');
  act(() => form.now().change({ text: 'Three' }));
  await first.answer('stored');
  await second.answer('stored');
  expect([form.now().typed, form.end.mock.calls]).toEqual([{ text: 'Three' }, []]);
  act(() => form.now().cancel());
});

test('a new record is created once, also when its form is opened and sent again', async () => {
  const left = openForm(true);
  act(() => left.now().change({ text: 'Ask' }));
  const { answer } = send(left);
  left.unmount();

  const form = openForm(true);
  act(() => form.now().change({ text: 'Ask twice' }));
  expect(form.now().typed).toEqual({ text: 'Ask' });
  const { post } = send(form);
  await answer('stored');
  expect([post.mock.calls, form.end.mock.calls, form.now().typed]).toEqual([[], [['stored']], {}]);
});
