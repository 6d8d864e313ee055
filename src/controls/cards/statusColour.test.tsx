import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CardFrame } from './CardFrame';
import { StatusStripeCard } from './StatusStripeCard';

test.each([
  ['CardFrame', CardFrame],
  ['StatusStripeCard', StatusStripeCard],
])('a status colour adds no rule to the style sheet: %s', (_, Card) => {
  render(<Card $statusColor="red}}html{--foreign:1}a{b{">Noté</Card>);
  expect(document.head.textContent).toContain('border-radius');
  expect(document.head.textContent).not.toContain('--foreign');
});
