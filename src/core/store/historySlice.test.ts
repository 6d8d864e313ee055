import { describe, expect, test } from 'vitest';
import { addBreadcrumbs, type HistoryEntry, historyReducer, updateBreadcrumbs } from './historySlice';

const trail = (...titles: string[]) => titles.map((title) => ({ title }) as HistoryEntry);

describe('the screen history', () => {
  test('keeps the last ten screens', () => {
    let history = historyReducer(undefined, { type: 'start' });
    for (let screen = 1; screen <= 11; screen++)
      history = historyReducer(history, addBreadcrumbs({ title: `${screen}` }));
    expect(history.map(({ title }) => title)).toEqual(['2', '3', '4', '5', '6', '7', '8', '9', '10', '11']);
  });

  test('keeps what a screen saved, whatever the screen does with its own lists afterwards', () => {
    const visits = [{ name: 'Monday' }];
    const history = historyReducer([], addBreadcrumbs({ title: 'Visits', visitList: { resource: visits } }));
    visits.push({ name: 'Tuesday' });
    expect(history[0]?.visitList).toEqual({ resource: [{ name: 'Monday' }] });
  });

  test('copies only the records that changed, and leaves those of the screen unfrozen', () => {
    const [first, second] = [{ facing: 1 }, { facing: 2 }];
    const before = historyReducer([], addBreadcrumbs({ title: 'Check', lines: [first, second] }));
    const after = historyReducer(before, updateBreadcrumbs({ breadcrumbObj: { lines: [first, { facing: 3 }] } }));
    const lines = (history: HistoryEntry[]) => history[0]?.lines as object[];
    expect(lines(after)).toEqual([{ facing: 1 }, { facing: 3 }]);
    expect(lines(after)[0]).toBe(lines(before)[0]);
    expect(Object.isFrozen(first)).toBe(false);
  });

  test.each([
    ['the last entry takes the new members and keeps the others', 0, ['Home', 'Clients', 'Client+page']],
    ['an earlier entry is replaced whole', 1, ['Home', 'new', 'Client']],
    ['an entry that is not there changes nothing', 5, ['Home', 'Clients', 'Client']],
  ])('%s', (_, level, expected) => {
    const update = level === 0 ? { page: 2 } : { title: 'new' };
    const history = historyReducer(
      trail('Home', 'Clients', 'Client'),
      updateBreadcrumbs({ breadcrumbObj: update, level }),
    );
    expect(history.map((entry) => entry.title + ('page' in entry ? '+page' : ''))).toEqual(expected);
  });

  test('an update of an empty history makes its first entry', () => {
    expect(historyReducer([], updateBreadcrumbs({ breadcrumbObj: { title: 'Home' } }))).toEqual(trail('Home'));
  });

  test('a contact changed on its own screen shows changed on the customer it was opened from', () => {
    const customer = {
      title: 'Client',
      contactList: { resource: [{ id: 1 }, { id: 2, name: 'Léa' }], xTotalCount: 2 },
    };
    const changed = { contactList: { resource: [{ id: 2, name: 'Léa Roy' }] } };
    const history = historyReducer([customer, { title: 'Contact' }], updateBreadcrumbs({ breadcrumbObj: changed }));
    expect(history[0]?.contactList).toEqual({ resource: [{ id: 1 }, { id: 2, name: 'Léa Roy' }], xTotalCount: 2 });
  });
});
