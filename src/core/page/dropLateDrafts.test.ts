import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import '../translator';
import { connection } from '../connection/serverUrls';
import { draftNamed, forgetDrafts, hasDraft } from '../store/drafts';
import { dropLateDrafts } from './dropLateDrafts';
import { toastSource } from './notify';
import { useDraftForm } from './useDraftForm';

test('what was typed about deleted records is dropped, but not in an open form, nor for records of another connection mode', () => {
  const type = (name: string) => draftNamed(name).write('Ring twice');
  const notes = ['notes/there', 'notes/gone', 'notes/open', 'notes/offline'];
  notes.slice(0, 3).map(type);
  connection.mode = 'offline';
  type('notes/offline');
  connection.mode = 'online';
  const form = renderHook(() => useDraftForm('notes/open', { end: () => {} }));

  dropLateDrafts('notes', ['notes/there']);
  expect(notes.filter(hasDraft)).toEqual(['notes/there', 'notes/open', 'notes/offline']);
  expect(toastSource.read()?.severity).toBe('warning');

  form.unmount();
  dropLateDrafts('notes', ['notes/there']);
  expect(notes.filter(hasDraft)).toEqual(['notes/there', 'notes/offline']);
  forgetDrafts('notes');
});
