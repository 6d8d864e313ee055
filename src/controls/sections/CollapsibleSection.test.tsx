import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '../../core/translator';
import { CollapsibleSection } from './CollapsibleSection';

const header = () => screen.getByRole('button', { name: /^Photos/ });
const isOpen = () => header().getAttribute('aria-expanded') === 'true';

test('a section starts open and folds at its header, not at "show all"', () => {
  const showAll = vi.fn();
  render(<CollapsibleSection title="Photos" count={2} showMore onClickShowMore={showAll} />);
  fireEvent.click(screen.getByRole('button', { name: 'Afficher tout: Photos' }));
  expect(showAll).toHaveBeenCalledOnce();
  expect(isOpen()).toBe(true);
  fireEvent.click(header());
  expect(isOpen()).toBe(false);
});

test('a section whose owner keeps it folded asks the owner', () => {
  const ask = vi.fn();
  render(<CollapsibleSection title="Photos" showMore expandedOverride={false} setExpandedOverride={ask} />);
  fireEvent.click(header());
  expect(ask).toHaveBeenCalledWith(true);
  expect(isOpen()).toBe(false);
  expect(screen.queryByText('Afficher tout')).toBeNull();
});
