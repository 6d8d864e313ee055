/*
 * Checks the page bar from the outside: which page numbers it shows, which page a press asks for,
 * and when the list scrolls back up. The translator is imported for its effect, since buttons are
 * found by their French labels.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '../../core/translator';
import { Pagination } from './Pagination';

/**
 * The arrows are icons without text, so '1...456...10' is the page buttons and gaps run together.
 */
const shownRow = () => screen.getByRole('navigation').textContent;

// Page 4 counted from 0 is the fifth, hence 5 in the middle of 456.
test.each([
  [2, 10, '1234...10'],
  [4, 10, '1...456...10'],
  [7, 10, '1...78910'],
  [3, 7, '1...345...7'],
  [0, 6, '123456'],
])('page %i (from 0) of %i', (curPage, totalPageNb, row) => {
  render(<Pagination curPage={curPage} totalPageNb={totalPageNb} handlePageChange={() => {}} />);
  expect(shownRow()).toBe(row);
});

test('a press asks for the page, counted from 0; the current page and the ends ask for nothing', () => {
  const ask = vi.fn();
  render(<Pagination curPage={0} totalPageNb={3} handlePageChange={ask} />);
  fireEvent.click(screen.getByRole('button', { name: 'Page 1' }));
  fireEvent.click(screen.getByRole('button', { name: 'Page précédente' }));
  expect(ask).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Page 3' }));
  fireEvent.click(screen.getByRole('button', { name: 'Page suivante' }));
  // The mock never changes `curPage`, so "next" still starts from page 0 and asks for 1.
  expect(ask.mock.calls).toEqual([[2], [1]]);
});

test('a new page starts at its top, also when it is the only one left', () => {
  const scrollIntoView = vi.fn();
  const pageOfList = (curPage: number, totalPageNb: number) => (
    <>
      <div id="list" ref={(list) => void (list && Object.assign(list, { scrollIntoView }))} />
      <Pagination curPage={curPage} totalPageNb={totalPageNb} handlePageChange={() => {}} scrollToTopCustomId="list" />
    </>
  );
  const { rerender } = render(pageOfList(1, 2));
  rerender(pageOfList(0, 1));
  // One call comes from the first render, the other from the change of page 1 to 0, although the
  // bar itself is gone by then.
  expect(scrollIntoView).toHaveBeenCalledTimes(2);
  expect(screen.queryByRole('navigation')).toBeNull();
});
