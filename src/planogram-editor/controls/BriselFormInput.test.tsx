import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BriselFormInput } from './BriselFormInput';

const range = { min: 1, max: 10, step: 5 };

test.each([
  ['does not go below its least value', 1, { ...range, step: 1 }, '-', undefined],
  ['goes up by one step', 1, { ...range, step: 1 }, '+', 2],
  ['does not go above its greatest value', 6, range, '+', undefined],
  ['goes down to its least value', 6, range, '-', 1],
  ['does not leave zero', 0, undefined, '+', undefined],
  ['does not go below one without a range', 1, undefined, '-', undefined],
  ['goes up without a range', 1, undefined, '+', 2],
])('a stepper %s', (_case, value, config, button, expected) => {
  const changed = vi.fn();
  render(<BriselFormInput inputType="number" label="Largeur" value={value} config={config} changed={changed} />);
  fireEvent.click(screen.getByRole('button', { name: `Largeur ${button}` }));
  expect(changed.mock.calls).toEqual(expected === undefined ? [] : [[expected]]);
});

test('a password shows only while its eye is pressed', () => {
  render(<BriselFormInput inputType="password" label="Mot de passe" value="secret" changed={() => undefined} />);
  const field = screen.getByLabelText(/Mot de passe/);
  expect(field).toHaveProperty('type', 'password');
  fireEvent.click(screen.getByRole('button', { name: 'toggle password visibility' }));
  expect(field).toHaveProperty('type', 'text');
});

test('a look at another month leaves the day as it was', async () => {
  const changed = vi.fn();
  const field = () => <BriselFormInput inputType="date" label="Jour" value={new Date(2025, 0, 31)} changed={changed} />;
  const { rerender } = render(field());
  fireEvent.click(await screen.findByRole('button', { name: /^Choisir la date/ }, { timeout: 10_000 }));
  fireEvent.click(await screen.findByRole('button', { name: 'Mois suivant' }));
  await screen.findByText('février 2025');
  expect(changed).not.toHaveBeenCalled();
  // A list has arrived while the user looks at February.
  rerender(field());
  fireEvent.click(await screen.findByRole('gridcell', { name: '14' }));
  expect(changed).toHaveBeenLastCalledWith(new Date(2025, 1, 14));
}, 20_000);
