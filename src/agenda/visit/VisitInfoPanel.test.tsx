import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { toastSource } from '../../core/page/notify';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import { VisitInfoPanel } from './VisitInfoPanel';

const visit = { 'cll-status': 0, 'cll-date': '2026-03-14', 'cll-start-time': '08:30:00', 'cll-end-time': '09:15:00' };
const customer = { 'cmr-uid': 7, name: 'Halles', 'address-1': '3 rue Neuve', zip: '74000', city: 'Annecy' };

const show = (phone?: string) =>
  renderInApp(<VisitInfoPanel visit={visit as VisitRecord} customer={{ ...customer, phone } as CustomerRecord} />);

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  answerRequests({});
});

test.each([
  ['0450', ['/customer/7', 'tel:0450']],
  ['0', ['/customer/7']],
])('with the phone number "%s" the panel links to %j', (phone, links) => {
  show(phone);
  expect(screen.getAllByRole('link').map((link) => link.getAttribute('href'))).toEqual(links);
});

test('the address opens the directions, or says that there is no network', () => {
  const leave = vi.spyOn(window.location, 'assign').mockImplementation(() => undefined);
  show();
  const address = screen.getByRole('button', { name: /3 rue Neuve\s74000, Annecy/ });
  fireEvent.click(address);
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  fireEvent.click(address);
  expect(leave.mock.calls).toEqual([[expect.stringMatching(/daddr=3\+rue\+Neuve%2C\+%2C\+74000%2C\+Annecy$/)]]);
  expect(toastSource.read()?.message).toBe("Vous n'êtes pas connecté à internet");
});
