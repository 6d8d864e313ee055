import type { Identified } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import type { ProductCaseRecord } from '../../core/records/product';
import { formatDayMonthYear } from '../../core/values/dates';

export interface InvoiceRecord extends Identified {
  /** The invoice's key. May hold any character, also "/". */
  'inv-code': string;
  /** True for a credit note. */
  'inv-credit'?: boolean;
  'inv-date'?: string;
  'inv-payment-limit-date'?: string;
  /** The amount without tax. */
  price?: number;
  'ttc-price'?: number;
  /** The order that the invoice settles; missing or 0 when there is none. */
  'orf-uid'?: number;
  'orf-dtb-id'?: number;
  'cmr-uid'?: number;
  /** The customer's own reference. */
  'inv-cmr-ref'?: string;
  resource?: unknown;
  /** The billed and the delivered customer, which the app takes out of `resource`. */
  customer?: CustomerRecord | null;
  'cmr-delivered'?: CustomerRecord | null;
}

export interface InvoiceLineRecord {
  'invli-id': number;
  'prdcs-code'?: string;
  qty?: number;
  /** The amount of the whole line, without tax; 0 marks free goods. */
  price?: number;
  'discount-percent'?: number;
  'discount-price'?: number;
  'vat-rate'?: number;
  'vat-price'?: number;
  'ttc-price'?: number;
  /** The product case, added by the app; null when the line has no code, or its case no longer exists. */
  prdCase: ProductCaseRecord | null;
}

export interface InvoiceWithLines extends InvoiceRecord {
  lines: InvoiceLineRecord[];
}

/** The text key of the word "invoice" or "credit note". */
export const invoiceKindText = (invoice: InvoiceRecord) => (invoice['inv-credit'] ? 'credit' : 'invoice');

export const invoiceDayText = (day?: string) => formatDayMonthYear(day) ?? '--/--/--';

declare module '../../core/lists/listNews' {
  interface ListRecords {
    invoiceList: InvoiceRecord;
  }
}
