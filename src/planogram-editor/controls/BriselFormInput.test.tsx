import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BriselFormInput } from './BriselFormInput';
import { sameDayInMonth } from './dates/pickerDates';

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

test('moving the calendar from 31 January to February lands on its last day', () => {
  expect(sameDayInMonth(new Date(2025, 0, 31), new Date(2025, 1, 1))).toEqual(new Date(2025, 1, 28));
  expect(sameDayInMonth(new Date(2025, 0, 15), new Date(2024, 10, 1))).toEqual(new Date(2024, 10, 15));
});
