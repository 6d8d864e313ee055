import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { connection } from '../connection/serverUrls';
import { draftNamed, forgetDrafts, hasDraft, useDraft } from './drafts';

test('what was typed about one customer never shows at another, nor on another server', () => {
  const form = renderHook(({ name }) => useDraft(name, ''), { initialProps: { name: 'customer 1' } });
  act(() => form.result.current.change(() => 'Ask for the key'));

  form.rerender({ name: 'customer 2' });
  expect(form.result.current.draft).toBe('');
  form.rerender({ name: 'customer 1' });
  expect(form.result.current.draft).toBe('Ask for the key');

  connection.serverUrl = 'https://other.example';
  expect(hasDraft('customer 1')).toBe(false);
  connection.serverUrl = '';
  act(() => forgetDrafts('customer 1'));
});

test('a deleted record takes its drafts with it, also out of an open form, and no others', () => {
  const form = renderHook(() => useDraft('claim 7/comment', ''));
  act(() => {
    for (const name of ['claim 7', 'claim 7/comment', 'claim 70']) draftNamed(name).write('Broken');
  });
  expect(form.result.current.draft).toBe('Broken');

  act(() => forgetDrafts('claim 7'));

  expect([form.result.current.draft, hasDraft('claim 7'), hasDraft('claim 70')]).toEqual(['', false, true]);
  forgetDrafts('claim 70');
});

test('the browser asks before leaving only while something is typed', () => {
  const asks = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }));
  const form = renderHook(() => useDraft('comment', ''));
  expect(asks()).toBe(false);
  act(() => form.result.current.change(() => 'B'));
  expect(asks()).toBe(true);
  act(() => form.result.current.change(() => ''));
  expect(asks()).toBe(false);
});
