import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCatcher } from '../EventCatcher';
import { StampedConfirmDialog } from './ConfirmDialogs';

const setOpen = vi.fn();
const confirmAction = vi.fn();
const openCard = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  localStorage.clear();
});

function ask(href: string) {
  return (
    <EventCatcher onClick={openCard}>
      <StampedConfirmDialog
        $open
        setOpen={setOpen}
        confirmAction={confirmAction}
        title="Démarrer?"
        cancelBtnText="Non"
        confirmBtnText="Oui"
        href={href}
      />
    </EventCatcher>
  );
}

test('a refusal is remembered with its time and closes the dialog', () => {
  render(ask('visit/1'));
  fireEvent.click(screen.getByRole('button', { name: 'Non' }));
  expect(Number(localStorage.getItem('visit/1'))).toBeCloseTo(Date.now(), -4);
  expect(setOpen).toHaveBeenCalledWith(false);
});

test('a confirmation leaves closing to the screen, and does not open the card behind', () => {
  render(ask('visit/1'));
  fireEvent.click(screen.getByRole('button', { name: 'Oui' }));
  expect(confirmAction).toHaveBeenCalledOnce();
  expect(setOpen).not.toHaveBeenCalled();
  expect(openCard).not.toHaveBeenCalled();
  expect(localStorage).toHaveLength(0);
});
