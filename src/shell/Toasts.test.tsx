import Dialog from '@mui/material/Dialog';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { notify } from '../core/page/notify';
import '../core/translator';
import { Toasts } from './Toasts';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('the newest notice replaces the one on display and leaves after three seconds of its own', () => {
  vi.useFakeTimers();
  render(<Toasts />);
  act(() => notify('info', 'Envoi de la photo'));
  act(() => vi.advanceTimersByTime(2000));
  act(() => notify('success', 'Photo envoyée'));
  expect(screen.getByRole('alert').textContent).toContain('Photo envoyée');

  act(() => vi.advanceTimersByTime(2900));
  expect(screen.queryByRole('alert')).not.toBeNull();
  act(() => vi.advanceTimersByTime(200));
  expect(screen.queryByRole('alert')).toBeNull();
});

test('an error stands for its time, or until the next one, and a success waits for its end', () => {
  vi.useFakeTimers();
  render(<Toasts />);
  const shown = () => screen.getByRole('alert').textContent;
  act(() => notify('error', 'Photo refusée'));
  act(() => notify('success', 'Note envoyée'));
  act(() => vi.advanceTimersByTime(2900));
  expect(shown()).toContain('Photo refusée');

  act(() => notify('error', 'Visite refusée'));
  act(() => vi.advanceTimersByTime(2900));
  expect(shown()).toContain('Visite refusée');
  act(() => vi.advanceTimersByTime(200));
  expect(shown()).toContain('Note envoyée');
});

test('a notice stays when the user taps elsewhere, and leaves when he closes it', () => {
  render(<Toasts />);
  act(() => notify('warning', 'Code trop court'));
  fireEvent.click(document.body);
  expect(screen.getByRole('alert').textContent).toContain('Code trop court');
  fireEvent.click(screen.getByRole('button', { name: 'Fermer' }));
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a notice leaves the button under it free: in its time though the pointer rests on it, at once at a tap', () => {
  vi.useFakeTimers();
  render(<Toasts />);
  act(() => notify('error', 'Photo refusée'));
  fireEvent.mouseEnter(screen.getByRole('alert'));
  act(() => vi.advanceTimersByTime(3100));
  expect(screen.queryByRole('alert')).toBeNull();

  act(() => notify('error', 'Photo refusée'));
  fireEvent.click(screen.getByText('Photo refusée'));
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a notice over an open dialog is there for screen readers too', () => {
  render(
    <>
      <Toasts />
      <Dialog open>Photo</Dialog>
    </>,
  );
  act(() => notify('error', 'Photo refusée'));
  expect(screen.getByRole('alert').textContent).toContain('Photo refusée');
});
