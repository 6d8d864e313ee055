import { screen, within } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { EnumList } from '../../../core/enums/enumList';
import { enumService } from '../../../core/enums/enumService';
import type { CustomerRecord } from '../../../core/records/customer';
import { appStore } from '../../../core/store/appStore';
import { setClientName } from '../../../core/store/userSlice';
import { CustomerListGrid } from './CustomerListGrid';

const store = (fields: Partial<CustomerRecord>): CustomerRecord => ({ 'cmr-uid': 7, name: 'Noël', ...fields });

beforeEach(() => {
  vi.spyOn(enumService, 'get').mockResolvedValue(new EnumList([{ value: 'cmrin-n1', text: 'Assortiment' }]));
});

function showList(changes: Partial<ComponentProps<typeof CustomerListGrid>>) {
  renderInApp(
    <CustomerListGrid
      loading={false}
      cmrList={[]}
      lastEightVisited={() => {}}
      isPS={false}
      selected={[]}
      handleSelect={() => {}}
      handleSelectAllClick={() => {}}
      {...changes}
    />,
  );
}

test.each([
  { shop: store({ ca: 0, 'shelf-length': 0 }), shows: /Chiffre d'affairesNon renseigné.*Score magasin0\spoints/ },
  { shop: store({ ca: 1200.5, R: 3, T: 4, RT: 75 }), shows: /Type3\/4 \(75\.0%\)$/ },
  { shop: store({ prospect: 1, code: 'P1', 'address-1': '1 rue' }), shows: /^Noël(Prospect)?1 rue\sType$/ },
])('a card shows what is known of a customer: $shows', ({ shop, shows }) => {
  showList({ cmrList: [shop] });
  expect(document.querySelector('#cutomer-list-scroll-top')?.textContent).toMatch(shows);
});

const scored = store({
  'shelf-length': 50,
  resource: [
    { '@rel': 'cmr-shelf', 'slf-uid': 1, deleted: false, resource: { '@rel': 'potential', name: 'A+' } },
    { '@rel': 'cmr-info', 'cmr-uid': 7, 'cmrin-n1': 1234 },
  ],
});

test.each([
  { client: 'DAVELMORE', columns: 12, first: ['A+', '12,34'] },
  { client: 'NORVANE', columns: 13, first: ['50', '1234'] },
])('the table of $client has its own figures', async ({ client, columns, first }) => {
  appStore.dispatch(setClientName(client));
  showList({ cmrList: [scored], isPS: true });
  expect(await screen.findByText('Assortiment')).toBeTruthy();
  const [head, row] = screen.getAllByRole('row');
  expect(within(head as HTMLElement).getAllByRole('columnheader')).toHaveLength(columns);
  const cells = within(row as HTMLElement).getAllByRole('cell');
  expect(cells.slice(1, 3).map((cell) => cell.textContent)).toEqual(first);
  expect(cells).toHaveLength(columns);
});

test.each([
  { selected: [], box: { checked: false, indeterminate: false } },
  { selected: ['8', '99'], box: { checked: false, indeterminate: true } },
  { selected: ['7', '8'], box: { checked: true, indeterminate: false, disabled: false } },
  { selected: [], loading: true, box: { disabled: true } },
])('the checkbox above the list reflects the selection, and is disabled while loading: %#', (each) => {
  const { selected, loading = false, box } = each;
  showList({ cmrList: [store({}), store({ 'cmr-uid': 8 })], selected, loading });
  expect(screen.getByRole('checkbox', { name: 'Tout sélectionner' })).toMatchObject(box);
});
