import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { setApiRoot } from '../server/serverUrls';
import { hasDraft, useDraft } from './drafts';

test('what was typed about one customer never shows at another, nor on another server', () => {
  const form = renderHook(({ name }) => useDraft(name, ''), { initialProps: { name: 'customer 1' } });
  act(() => form.result.current.change(() => 'Ask for the key'));

  form.rerender({ name: 'customer 2' });
  expect(form.result.current.draft).toBe('');
  form.rerender({ name: 'customer 1' });
  expect(form.result.current.draft).toBe('Ask for the key');

  setApiRoot('https://other.example');
  expect(hasDraft('customer 1')).toBe(false);
  setApiRoot('');
});
