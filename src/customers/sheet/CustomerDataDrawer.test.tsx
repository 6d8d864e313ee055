import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { type AppConfig, defaultAppConfig } from '../../core/config/defaultAppConfig';
import { appStore } from '../../core/store/appStore';
import { setClientName, setConfig } from '../../core/store/userSlice';
import '../../core/translator';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import type { ActivityKind, ActivityName } from '../activities/activityKind';
import { ActivityKinds } from '../activities/useActivityKinds';
import { CustomerDataDrawer } from './CustomerDataDrawer';
import { SheetTab } from './sheetTabs';

const row = (name: ActivityName, isOn = true) =>
  ({ name, kind: ResourceKind.Note, texts: { title: name }, isOn: () => isOn }) as unknown as ActivityKind;
const kinds = [row('planograms'), row('orders', false), row('collections'), row('litigations'), row('notes')];

function open(config: Partial<AppConfig>, client = '', activeTab = SheetTab.Overview) {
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
const { Overview, PerfectStore, Review, Notes, Collections, Strata, Litigations, Planograms } = SheetTab;
const off = { showModule: false };

test.each<[string, Partial<AppConfig>, string, SheetTab[]]>([
  ['what is switched on', {}, '', [Overview, PerfectStore, Notes, Collections, Litigations, Planograms]],
  [
    'strata and the report, once they have what they need',
    { 'customer-category': { showModule: true }, kpiCustomer: { showModule: true, powerBIUrl: '/report' } },
    'DAVELMORE',
    [Overview, Review, Notes, Collections, Strata, Litigations, Planograms],
  ],
  [
    'no report without an address',
    { perfectStore: { ...defaultAppConfig.perfectStore, ...off }, kpiCustomer: { showModule: true, powerBIUrl: '' } },
    '',
    [Overview, Notes, Collections, Litigations, Planograms],
  ],
])('the drawer leads to %s', (_, config, client, expected) => {
  open(config, client);
  expect(tabs()).toEqual(expected);
});

test('the open drawer names its entries, and closes with a choice', async () => {
  const choose = open({}, '', SheetTab.Details);
  expect(screen.getByTestId('drawer-item-0').getAttribute('aria-current')).toBe('page');
  fireEvent.click(screen.getByRole('button', { name: 'Fiche client' }));
  fireEvent.click(screen.getByText('Vue 360°'));
  expect(choose).toHaveBeenCalledWith(SheetTab.Overview);
  await vi.waitFor(() => expect(screen.queryByText('Vue 360°')).toBeNull());
});
