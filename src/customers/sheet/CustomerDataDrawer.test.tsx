import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { type AppConfig, defaultAppConfig } from '../../core/config/defaultAppConfig';
import { appStore } from '../../core/store/appStore';
import { setClientName, setConfig } from '../../core/store/userSlice';
import type { TextKey } from '../../core/translator';
import '../../core/translator';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import type { ActivityRow } from '../activities/activityKind';
import { ActivityKinds } from '../activities/useActivityKinds';
import { CustomerDataDrawer } from './CustomerDataDrawer';
import { type SheetTab, sheetTabs } from './sheetTabs';

const row = (title: TextKey, isOn = true) =>
  ({ kind: ResourceKind.Note, texts: { title }, isOn: () => isOn }) as unknown as ActivityRow;
const kinds = {
  planograms: row('planograms'),
  orders: row('orders', false),
  collections: row('collections'),
  litigations: row('litigations'),
  notes: row('notes'),
};

function open(config: Partial<AppConfig>, client = '', activeTab: SheetTab = overview) {
  appStore.dispatch(setConfig({ ...defaultAppConfig, ...config }));
  appStore.dispatch(setClientName(client));
  const choose = vi.fn();
  renderInApp(
    <ActivityKinds value={kinds}>
      <CustomerDataDrawer activeTab={activeTab} setTabValue={choose} />
    </ActivityKinds>,
  );
  return choose;
}

const tabs = () => screen.getAllByTestId(/^drawer-item-/).map((item) => Number(item.dataset.testid?.split('-').at(-1)));
const { overview, perfectStore, review, details, notes, collections, strata, litigations, planograms } = sheetTabs;
const off = { showModule: false };

test.each<[string, Partial<AppConfig>, string, SheetTab[]]>([
  ['what is switched on', {}, '', [overview, perfectStore, notes, collections, litigations, planograms]],
  [
    'strata and the report, once they have what they need',
    { 'customer-category': { showModule: true }, kpiCustomer: { showModule: true, powerBIUrl: '/report' } },
    'DAVELMORE',
    [overview, review, notes, collections, strata, litigations, planograms],
  ],
  [
    'no report without an address',
    { perfectStore: { ...defaultAppConfig.perfectStore, ...off }, kpiCustomer: { showModule: true, powerBIUrl: '' } },
    '',
    [overview, notes, collections, litigations, planograms],
  ],
])('the drawer leads to %s', (_, config, client, expected) => {
  open(config, client);
  expect(tabs()).toEqual(expected);
});

test('no two pages of the sheet have the same number', () => {
  expect(Object.values(sheetTabs).toSorted()).toEqual([...new Set(Object.values(sheetTabs))].toSorted());
});

test('the open drawer shows the names of its entries, and closes after a choice', async () => {
  const choose = open({}, '', details);
  expect(screen.getByTestId('drawer-item-0').getAttribute('aria-current')).toBe('page');
  fireEvent.click(screen.getByRole('button', { name: 'Fiche client' }));
  fireEvent.click(screen.getByText('Vue 360°'));
  expect(choose).toHaveBeenCalledWith(overview);
  await vi.waitFor(() => expect(screen.queryByText('Vue 360°')).toBeNull());
});
