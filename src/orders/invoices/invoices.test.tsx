import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { answerRequests, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { defaultAppConfig } from '../../core/config/defaultAppConfig';
import { appStore } from '../../core/store/appStore';
import { setConfig } from '../../core/store/userSlice';
import { InvoiceHomeCard } from './InvoiceCards';
import { InvoiceLineList } from './InvoiceLineList';
import { fetchInvoice, fetchInvoices } from './invoiceRequests';

const line = (id: number, code?: string) => ({ '@rel': 'inv-line', 'invli-id': id, 'prdcs-code': code });

test('an invoice shows its lines by number, also for a case that no longer exists, and reads each case once', async () => {
  const requests = answerRequests({
    'invoice/': record({ resource: [line(10, 'A'), line(2, 'GONE'), line(1, 'A'), line(3)] }),
    'prd-case/A': record({ name: 'Miel' }),
  });
  const { lines, customer } = await fetchInvoice('F/1');
  expect(requests).toEqual(['invoice/F%2F1?format=json', 'prd-case/A?format=json', 'prd-case/GONE?format=json']);
  expect(customer).toBeNull();
  renderInApp(<InvoiceLineList invLines={lines} />);
  const heads = screen.getAllByRole('listitem').map((item) => item.textContent?.split('Quantité')[0]);
  expect(heads).toEqual(['1MielA', '2GONE', '3', '10MielA']);
});

test('a failed read is told as a failure, not as an empty list or a case that no longer exists', async () => {
  const requests = answerRequests({
    'invoice?': refusal(500),
    'invoice/': record({ resource: line(1, 'A') }),
    'prd-case/': refusal(500),
  });
  await expect(fetchInvoices({ cmrUid: 7, page: 1 })).rejects.toThrow('Refused 500');
  await expect(fetchInvoice('F1')).rejects.toThrow('Refused 500');
  expect(requests[0]).toBe('invoice?offset=24&count=24&format=json&sort=-inv-date&cmr-uid=7');
});

test.each([
  [{}, ['/invoice/F1', '/order/1,55']],
  [{ showModule: false }, ['/invoice/F1']],
  [{ orderDetailBlocked: true }, ['/invoice/F1']],
])('the attached order is a link only where it has a screen: %o', (order, links) => {
  appStore.dispatch(setConfig({ ...defaultAppConfig, order: { ...defaultAppConfig.order, ...order } }));
  const invoice = { 'inv-code': 'F1', 'orf-dtb-id': 1, 'orf-uid': 55, price: 0, 'ttc-price': 120 };
  renderInApp(<InvoiceHomeCard invoice={invoice} />);
  expect(screen.getAllByRole('link').map((link) => link.getAttribute('href'))).toEqual(links);
  expect(screen.getByRole('article').textContent).toBe('F1Commande liée 55--/--/--120\u00a0€ TTCFacture');
  expect(screen.queryByRole('button')).toBeNull();
});
