import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, record, refusal } from '../../../tests/support/unit/answerRequests';
import { inStore } from '../../../tests/support/unit/inStore';
import type { ShelfRecord } from '../../core/records/user';
import { appStore } from '../../core/store/appStore';
import { addBreadcrumbs } from '../../core/store/historySlice';
import { setSelectedShelf } from '../../core/store/userSlice';
import { ShelfChoicePopover } from './ChoicePopovers';

const shelf = (id: number, name: string, working?: string): ShelfRecord => ({
  '@rel': 'shelf',
  'slf-uid': id,
  name,
  'working-shelf': working,
});

const shelves = [shelf(1, 'Parfums', '1'), shelf(2, 'Parfums'), shelf(3, 'Archives', '0'), shelf(4, 'Épicerie')];

beforeEach(() => {
  appStore.dispatch(setSelectedShelf(shelf(2, 'Parfums')));
  render(<ShelfChoicePopover anchor={document.body} close={() => undefined} shelves={shelves} />, inStore);
});

const selected = () => appStore.getState().user.selectedShelf['slf-uid'];
const option = (place: number) => screen.getByTestId(`shelf-option-${place}`);

test('of two shelves with the same name only the current one is marked, and choosing it again sends nothing', () => {
  const requests = answerRequests({});
  expect(screen.getAllByRole('option').map((row) => row.textContent)).toEqual(['Épicerie', 'Parfums', 'Parfums']);
  expect(screen.getAllByRole('option', { selected: true })).toEqual([option(2)]);
  fireEvent.click(option(2));
  expect(requests).toEqual([]);
});

test('the shelf changes once the server knows it, and stays when the server refuses', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const requests = answerRequests({ variables: refusal(500) });
  fireEvent.click(option(0));
  await waitFor(() => expect(appStore.getState().ui.transparentLoading).toBe(false));
  expect(selected()).toBe(2);

  answerRequests({ variables: record({}) });
  appStore.dispatch(addBreadcrumbs({ title: 'Clients of the former shelf' }));
  appStore.dispatch(addBreadcrumbs({ title: 'My account' }));
  fireEvent.click(option(0));
  await waitFor(() => expect(selected()).toBe(4));
  expect(appStore.getState().breadcrumbs).toEqual([{ title: 'My account' }]);
  expect(requests[0]).toContain('"value":"4"');
});
