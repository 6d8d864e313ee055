import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests } from '../../../tests/support/unit/answerRequests';
import { inStore } from '../../../tests/support/unit/inStore';
import { appStore } from '../store/appStore';
import { setEnums } from '../store/norvaneSlice';
import { useClientEnums, useConfigEnums, useEnumText } from './enumHooks';
import { enumService } from './enumService';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  enumService.clear();
});

test('a label appears once it has arrived, and follows the code', async () => {
  answerRequests({});
  const { result, rerender } = renderHook(({ status }) => useEnumText('LitStatus', status), {
    initialProps: { status: 1 },
  });
  expect(result.current).toBeUndefined();
  await waitFor(() => expect(result.current).toBe('Ouvert'));
  rerender({ status: 4 });
  expect(result.current).toBe('Clôturé');
});

test("the configuration's and the client's own tables are there at once", () => {
  appStore.dispatch(setEnums({ CllType: ['Visu', 'Appel'].map((text, index) => ({ value: String(index), text })) }));
  const { result } = renderHook(() => ({ ...useConfigEnums(), ...useClientEnums() }), inStore);
  const labels = (options: { label: string }[]) => options.map((option) => option.label);
  expect(labels(result.current.getSelectOptionSortedStd('LitStatus'))).toEqual([
    'Brouillon',
    'Clôturé',
    'En cours',
    'Ouvert',
    'Traité',
  ]);
  expect([result.current.lookupEnumStd('LitStatus', 4), result.current.lookupEnumStd('LitStatus', 9)]).toEqual([
    'Clôturé',
    '',
  ]);
  expect(labels(result.current.getSelectOption('CllType'))).toEqual(['Visu', 'Appel']);
  expect(labels(result.current.getSelectOptionSorted('CllType'))).toEqual(['Appel', 'Visu']);
  expect([result.current.lookupEnum('CllType', 1), result.current.lookupEnum('Other', 1)]).toEqual([
    'Appel',
    undefined,
  ]);
});
