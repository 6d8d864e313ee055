import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import '../../core/translator';
import { ValidityDates } from './ValidityDates';

test.each([
  [{}, 'du --/--/-- au --/--/--'],
  [{ from: '01/03/2026' }, 'du 01/03/2026 au --/--/--'],
  [{ from: '01/03/2026', to: null }, 'à partir du 01/03/2026'],
  [{ from: null, to: '31/03/2026' }, 'au 31/03/2026'],
])('%j reads "%s"', (dates, text) => {
  const { container } = render(<ValidityDates {...dates} label="" />);
  expect(container.textContent?.trim()).toBe(text);
});
