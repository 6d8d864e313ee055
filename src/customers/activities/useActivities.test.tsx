/*
 * Tests `useActivities` through the components that use it: sections, menu entries and the
 * creation dialog. A small table of made-up kinds stands in the `ActivityKinds` context, and each
 * kind's `read` logs its name and returns the same three records. `open` renders this overview,
 * waits for the reads and hands back an object whose `activities` follows later renders. The tests
 * then look at the rendered text, at the mock calls or at that object.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import type { ListName } from '../../core/lists/listNews';
import type { VisitRecord } from '../../core/records/visit';
import type { TextKey } from '../../core/translator';
import '../../core/translator';
import MenuList from '@mui/material/MenuList';
import { ActivityCreationDialog } from './ActivityCreationDialog';
import { ActivityMenuEntries } from './ActivityMenuEntries';
import { ActivitySection } from './ActivitySection';
import type { ActivityRow } from './activityKind';
import type { ActivityName } from './activityNames';
import { type Activities, useActivities } from './useActivities';
import { ActivityKinds } from './useActivityKinds';

const read = vi.fn();
const download = vi.fn();
// The mocks are shared by the whole file. Without the clearing, the exact list of reads that a
// test expects would also hold those of earlier tests.
beforeEach(() => vi.clearAllMocks());

/**
 * Three records out of a total of 30, so that a count of the loaded records cannot be confused
 * with one of the total.
 */
const threeOfThirty = { resource: ['1', '2', '3'].map((id) => ({ 'id-resource': id })), xTotalCount: 30 };

/**
 * Prints how many records it would draw. Without `displayCount`, `slice` runs to the end and all
 * records count.
 */
const Cards: ActivityRow['Cards'] = ({ records, displayCount }) => <p>{records.slice(0, displayCount).length} cards</p>;

/** Passes a text off as a key. It has no translation, so it shows as it is. */
const text = (key: string) => key as TextKey;

/**
 * `more` is spread last and replaces whole fields, not parts of them: `orders` passes its own
 * `texts`, so it has no `page` text.
 */
const row = (name: ActivityName, more: Partial<ActivityRow> = {}): ActivityRow => ({
  kind: ResourceKind.Note,
  texts: { title: text(`${name}-title`), caption: text(`${name}-line`), page: text(`${name}-page`) },
  listName: `${name}List` as ListName,
  readWhen: 'first-display',
  read: async () => {
    read(name);
    return threeOfThirty;
  },
  Cards,
  ...more,
});

const adding = { text: 'add-contact', isAllowed: () => true } as const;
/**
 * `visits` is switched on but missing from `names`, while `invoices` is named but switched off, so
 * each is left out for a different reason. `contacts` comes after `orders` here and before it in
 * `names`, which shows that the order of `names` counts.
 */
const table = {
  visits: row('visits'),
  invoices: row('invoices', { isOn: () => false }),
  orders: row('orders', {
    texts: { title: text('orders-title'), caption: text('orders-line'), visitCaption: text('orders-line-visit') },
    countsTotal: true,
    hasFuture: true,
    creation: { text: 'add-order', isAllowed: () => false, Dialog: () => <p>order dialog</p> },
    menuEntry: { text: 'sales-plan-download', Icon: () => null, run: download },
  }),
  contacts: row('contacts', {
    creation: { ...adding, Dialog: () => <p>contact dialog</p> },
    onVisit: { displayCount: 10 },
    compact: { displayCount: 1, creation: { ...adding, path: ({ cmrUid }) => `/add-contact/${cmrUid}` } },
  }),
};

const names: ActivityName[] = ['contacts', 'invoices', 'orders'];
const visit = { 'cll-status': 1 } as VisitRecord;

type Known = { visit?: VisitRecord; isCompact?: boolean };

function Overview({ known, shown }: { known: Known; shown: { activities: Activities } }) {
  const activities = useActivities(names, { cmrUid: '7', ...known });
  // Runs at each render, so `shown.activities` is the newest result. A copy taken out of `shown`
  // earlier keeps its old `view`.
  shown.activities = activities;
  return (
    <>
      {activities.kinds.map((kind) => (
        <ActivitySection key={kind.name} activities={activities} kind={kind} />
      ))}
      <MenuList>
        <ActivityMenuEntries activities={activities} run={(action) => action} />
      </MenuList>
      <ActivityCreationDialog activities={activities} />
    </>
  );
}

async function open(known: Known) {
  const shown = {} as { activities: Activities };
  const view = renderInApp(
    <ActivityKinds value={table}>
      <Overview known={known} shown={shown} />
    </ActivityKinds>,
  );
  // Lets the pending reads settle and their state updates render before a test looks at the
  // screen.
  await act(async () => {});
  // Returns `shown` itself, extended with the render helpers. A new object would keep the
  // `activities` of this moment and miss later renders.
  return Object.assign(shown, view);
}

test('a screen reads, shows and saves only the kinds that it names and that are on, in its order', async () => {
  const { activities } = await open({ visit });
  expect(read.mock.calls.flat()).toEqual(['contacts', 'orders']);
  expect(screen.getAllByRole('heading').map((title) => title.textContent)).toEqual(['contacts-title', 'orders-title']);
  // Lists are saved under their `listName`, and the view is added beside them under `view`.
  expect(Object.keys(activities.saved)).toEqual(['contactsList', 'ordersList', 'view']);
  // A kind that is not shown gives an empty list that is not loading, so nobody waits for a read
  // that will not start.
  expect(activities.listOf('invoices')).toMatchObject({ isLoading: false, list: { resource: [] } });
});

// Each pattern follows from the table. On a visit, `contacts` counts its 3 loaded records, and its
// `displayCount` of 10 lets all 3 show; `orders` has `countsTotal`, so it counts 30 but still
// shows 2 cards. On a compact visit both sets of differences apply, and `compact` is spread after
// `onVisit`, so 1 replaces 10.
test.each([
  ['the sheet', {}, /contacts-lineAfficher tout2 cards.*orders-line2 cards/],
  ['a visit', { visit }, /\(3\)contacts-lineAfficher tout3 cards.*\(30\)orders-line-visit2 cards/],
  ['a compact visit', { visit, isCompact: true }, /Afficher tout1 cards/],
])('captions, counts and the number of records on %s', async (_, known, text) => {
  expect((await open(known)).container.textContent).toMatch(text);
});

test('a creation without its button opens only when allowed, and on a compact screen on its own page', async () => {
  const wide = await open({});
  // `orders` has no `isOffered`, so `startCreation` falls back on `isAllowed`, which is false
  // here, and returns before it looks at the dialog.
  act(() => wide.activities.startCreation('orders'));
  expect(screen.queryByText('order dialog')).toBeNull();
  act(() => wide.activities.startCreation('contacts'));
  expect(screen.queryByText('contact dialog')).not.toBeNull();
  // `screen` searches the whole document, so the open contact dialog has to go before the compact
  // part can check that none is shown.
  wide.unmount();

  const compact = await open({ isCompact: true });
  // The `creation` of `compact` replaces the wide one entirely. It has a `path` and no `Dialog`,
  // so `startCreation` navigates, with the `cmrUid` of 7 filled in.
  act(() => compact.activities.startCreation('contacts'));
  expect(compact.opened.path).toBe('/add-contact/7');
  expect(screen.queryByText('contact dialog')).toBeNull();
});

test('choosing the page that is already open keeps its period', async () => {
  const shown = await open({});
  // Months count from 0, so this runs from 1 January to 31 December 2025.
  const lastYear = { lastYear: true, startDate: new Date(2025, 0, 1), endDate: new Date(2025, 11, 31) };
  act(() => shown.activities.open('orders'));
  act(() => shown.activities.changeView({ period: lastYear }));
  act(() => shown.activities.open('orders'));
  // `open` returns the old view untouched when the name is already open, so even the identity of
  // the period object survives, which `toBe` checks.
  expect(shown.activities.view.period).toBe(lastYear);
});

test('the menu entry of a kind receives its list', async () => {
  await open({});
  fireEvent.click(screen.getByRole('menuitem', { name: 'Télécharger plan de vente' }));
  // The entry's `run` gets a function rather than a list. Calling it gives the loaded list, since
  // nothing is loading or has failed.
  const [wholeList, host] = download.mock.lastCall ?? [];
  expect([await wholeList(), host]).toMatchObject([threeOfThirty, { cmrUid: '7' }]);
});
