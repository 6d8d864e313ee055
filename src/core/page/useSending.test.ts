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

/** Each opening is another copy of one form; it gives what ended it. */
function openForm(isNew = false) {
  const end = vi.fn();
  const form = renderHook(() => useDraftForm<Note, string>('note', { end, isNew }));
  return { ...form, end, now: () => form.result.current };
}

/** Sends without an answer, and gives the ways to end that. */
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

test('an answer ends what it answers; what was typed since waits for its own', async () => {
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

test('a save that waits for the one before it does not take along what is typed meanwhile', async () => {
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

test('a record to come is made once, by whichever copy of its form', async () => {
  const left = openForm(true);
  act(() => left.now().change({ text: 'Ask' }));
  const { answer } = send(left);
  left.unmount();

  const form = openForm(true);
  const { post } = send(form);
  await answer('stored');
  expect([post.mock.calls, form.end.mock.calls, form.now().typed]).toEqual([[], [['stored']], {}]);
});
