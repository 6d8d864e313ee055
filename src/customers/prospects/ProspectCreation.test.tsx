import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { answerRequests } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { appStore } from '../../core/store/appStore';
import { setSelectedShelf } from '../../core/store/userSlice';
import { ProspectCreation } from './ProspectCreation';

test('a prospect can be created only when a shelf is selected', async () => {
  answerRequests({});
  renderInApp(<ProspectCreation />);
  const button = await screen.findByRole<HTMLButtonElement>('button', { name: 'Créer un prospect' });
  expect(button.disabled).toBe(true);
  act(() => void appStore.dispatch(setSelectedShelf({ '@rel': 'shelf', 'slf-uid': 3 })));
  expect(button.disabled).toBe(false);
});
