import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { StatusChip } from './StatusChip';

test('a colour from the server’s settings cannot add rules to the style sheet', () => {
  render(<StatusChip text="Brouillon" color="red}html{--foreign:1}a{" textColor="red}html{--foreign:2}a{" />);
  expect(document.head.textContent).toContain('text-overflow');
  expect(document.head.textContent).not.toContain('--foreign');
});
