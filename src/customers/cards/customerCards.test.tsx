import { cleanup, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { toastSource } from '../../core/page/notify';
import type { CustomerRecord } from '../../core/records/customer';
import { AddressBlock } from './AddressBlock';
import { CustomerAddressLink } from './CustomerAddressLink';
import { CustomerCard } from './CustomerCard';
import { CustomerSummaryCard } from './CustomerSummaryCard';

const customer: CustomerRecord = {
  'cmr-uid': 7,
  '@href': '/customer/7',
  name: 'Épicerie & Cie',
  'address-1': '3 rue du Lac #2',
  zip: '74000',
  city: 'Annecy',
};
const windows = () => vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla (Windows NT 10.0)');

test('a card opens its customer, and its directions button only the directions', () => {
  windows();
  const { opened } = renderInApp(<CustomerCard customer={customer} />);
  fireEvent.click(screen.getByRole('button', { name: 'Itinéraire' }));
  expect(opened.path).toBe('/direction/3+rue+du+Lac+%232%2C+%2C+74000%2C+Annecy');
  fireEvent.click(screen.getByRole('link', { name: 'Épicerie & Cie' }));
  expect(opened.path).toBe('/customer/7');
});

test('outside Windows the directions open in the maps service', () => {
  const leave = vi.spyOn(window.location, 'assign').mockImplementation(() => {});
  renderInApp(<AddressBlock line1="3 rue du Lac" address="3 rue du Lac, Annecy" />);
  fireEvent.click(screen.getByRole('button'));
  expect(leave).toHaveBeenCalledWith(expect.stringMatching(/\/maps\?daddr=3\+rue\+du\+Lac%2C\+Annecy$/));
});

test('an empty address shows as not filled out, without a directions button', () => {
  renderInApp(<AddressBlock line2=" " line3=" " address=", , , " />);
  expect(screen.getByText('Non renseigné')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  { where: 'to the customer', record: customer, opens: '/customer/7' },
  { where: 'nowhere without an address of his own', record: { ...customer, '@href': undefined }, opens: '/visits' },
])("a summary's link leads $where", ({ record, opens }) => {
  const { opened } = renderInApp(<CustomerSummaryCard customer={record} />, '/visits');
  fireEvent.click(screen.getByRole('link'));
  expect(opened.path).toBe(opens);
});

test('a summary with `onClick` calls it in place of following its link', () => {
  const open = vi.fn();
  const { opened } = renderInApp(<CustomerSummaryCard customer={customer} onClick={open} />, '/visits');
  fireEvent.click(screen.getByRole('link'));
  expect(open).toHaveBeenCalledOnce();
  expect(opened.path).toBe('/visits');
});

test('without a connection, a click on an address shows a message and stays in the app', () => {
  const showMap = vi.fn();
  windows();
  const link = (isOnline: boolean) => (
    <CustomerAddressLink customer={customer} isOnline={isOnline} setShowNav={showMap} />
  );
  renderInApp(link(false));
  fireEvent.click(screen.getByRole('button'));
  expect(toastSource.read()?.message).toBe("Vous n'êtes pas connecté à internet");
  expect(showMap).not.toHaveBeenCalled();

  cleanup();
  renderInApp(link(true));
  fireEvent.click(screen.getByRole('button'));
  expect(showMap).toHaveBeenCalledWith(true);
});
