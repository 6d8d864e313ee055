import { downloadRecordPdf } from '../../core/files/recordPdf';
import type { ListResult } from '../../core/lists/recordLists';
import { fetchPrdCase } from '../../core/products/products';
import type { CustomerRecord } from '../../core/records/customer';
import { apiClient } from '../../core/server/apiClient';
import { childrenByRel, findByRel, listResult } from '../../core/server/envelope';
import { unlessNotFound } from '../../core/server/failureKinds';
import { requiredRecord } from '../../core/server/requiredRecord';
import { buildQueryString, pathPart } from '../../core/server/urls';
import { translator } from '../../core/translator';
import type { InvoiceLineRecord, InvoiceRecord, InvoiceWithLines } from './invoiceRecord';

interface InvoiceQuery {
  cmrUid?: number | string;
  count?: number;
  /** Counts from 0. */
  page?: number;
}

const withCustomers = (invoice: InvoiceRecord): InvoiceRecord => ({
  ...invoice,
  customer: findByRel<CustomerRecord>(invoice, 'customer') ?? null,
  'cmr-delivered': findByRel<CustomerRecord>(invoice, 'customer-delivered') ?? null,
});

/** Reads one page of invoices, newest first, without their lines. */
export async function fetchInvoices({
  cmrUid,
  count = 24,
  page = 0,
}: InvoiceQuery): Promise<ListResult<InvoiceRecord>> {
  const query = buildQueryString({
    offset: page * count,
    count,
    format: 'json',
    sort: '-inv-date',
    'cmr-uid': cmrUid ? pathPart(cmrUid) : undefined,
  });
  const { resource, xTotalCount } = listResult<InvoiceRecord>(await apiClient.apiGet(`invoice${query}`));
  return { resource: resource.map(withCustomers), xTotalCount };
}

export async function fetchInvoice(code: string): Promise<InvoiceWithLines> {
  const answer = await apiClient.apiGet(`invoice/${pathPart(code)}?format=json`);
  const invoice = requiredRecord<InvoiceRecord>(answer, 'no-invoice');
  const lines = childrenByRel<InvoiceLineRecord>(invoice, 'inv-line');
  const codes = [...new Set(lines.flatMap((line) => line['prdcs-code'] || []))];
  // An invoice outlives the products on it.
  const cases = new Map(
    await Promise.all(codes.map(async (each) => [each, await unlessNotFound(fetchPrdCase(each))] as const)),
  );
  return {
    ...withCustomers(invoice),
    lines: lines.map((line) => ({ ...line, prdCase: cases.get(line['prdcs-code'] ?? '') ?? null })),
  };
}

export const downloadInvoicePdf = (code: string) =>
  downloadRecordPdf(`/invoice/${pathPart(code)}/pdf`, `${translator.t('invoice')} ${code}.pdf`);
