import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { inStore } from '../../../tests/support/unit/inStore';
import { SpeedDial } from './SpeedDial';

const entry = () => screen.queryByRole('button', { name: 'Visite' });

test('the keyboard opens the dial, leaves it without an action, and runs an entry, which closes it', async () => {
  const onClick = vi.fn();
  render(<SpeedDial label="Créer" actions={[{ label: 'Visite', icon: null, onClick }]} />, inStore);
  expect(entry()).toBeNull();

  await userEvent.keyboard('{Tab}{Enter}{Tab}');
  expect(document.activeElement).toBe(entry());
  await userEvent.keyboard('{Escape}');
  expect(entry()).toBeNull();
  expect(onClick).not.toHaveBeenCalled();

  await userEvent.keyboard('{Enter}{Tab}{Enter}');
  expect(onClick).toHaveBeenCalledOnce();
  expect(entry()).toBeNull();
});
