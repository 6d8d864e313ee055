import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '../../core/translator';
import { CustomerChannelList } from './CustomerChannelList';

const channels = [
  { 'cmrcn-uid': 1, name: 'Entrepôt', 'payby-address': { '@rel': 'payby-address', 'cmr-uid': 5, name: 'Siège' } },
  { 'cmrcn-uid': 2, name: 'Livraison directe', code: 'LD', 'shipto-address': { 'cmr-uid': 6, name: 'Quai 4' } },
];
const confirm = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Confirmer' });
const panel = (name: RegExp) => screen.getByRole('button', { name });

test('a chosen channel shows its addresses, and is passed on when confirmed', () => {
  const choose = vi.fn();
  render(<CustomerChannelList cmrChannels={channels} onChangeCmrAddress={choose} valueChannel={1} />);
  expect(panel(/Entrepôt/).getAttribute('aria-expanded')).toBe('true');
  expect(screen.getByText('Payé par')).toBeTruthy();

  fireEvent.click(panel(/Livraison directe/));
  expect(panel(/Entrepôt/).getAttribute('aria-expanded')).toBe('false');
  fireEvent.click(confirm());
  expect(choose.mock.calls).toEqual([[channels[1]]]);

  fireEvent.click(screen.getByText('Quai 4'));
  expect(panel(/Livraison directe/).getAttribute('aria-expanded')).toBe('false');
  expect(confirm().disabled).toBe(true);
});

test('no channel is chosen when the given one is not among the customer’s', () => {
  render(<CustomerChannelList cmrChannels={channels} valueChannel="1" />);
  expect(confirm().disabled).toBe(true);
});
