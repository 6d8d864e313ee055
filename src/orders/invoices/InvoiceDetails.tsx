import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { pressable } from '../../controls/lists/pressable';
import { fetchCustomer } from '../../core/customers/customers';
import { notify } from '../../core/page/notify';
import { useRead } from '../../core/reading/useRead';
import type { CustomerRecord } from '../../core/records/customer';
import { formatCurrency } from '../../core/values/amounts';
import { CustomerCard } from '../../customers/cards/CustomerCard';
import { AttachedOrder } from './AttachedOrder';
import { InvoiceAmounts } from './InvoiceCardPieces';
import { InvoiceLineList } from './InvoiceLineList';
import { type InvoiceWithLines, invoiceDayText, invoiceKindText } from './invoiceRecord';

interface LayoutProps {
  invoice: InvoiceWithLines;
}

const Pair = styled('div')({ display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: '1rem' });

const Band = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '1rem',
  padding: '0.75rem',
  borderRadius: 4,
  background: 'var(--backcolor-total)',
});

const DetailsHead = styled('div')({
  display: 'flex',
  alignItems: 'baseline',
  justifyContent: 'space-between',
  padding: '0.5rem 0',
  borderBottom: '1px solid var(--divider)',
});

/** A value under its label; `label` is a text key. */
function Field({ label, isAtEnd, children }: { label: string; isAtEnd?: boolean; children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <div style={{ textAlign: isAtEnd ? 'end' : undefined, overflowWrap: 'anywhere' }}>
      <div style={{ marginBottom: '0.2rem', fontSize: '0.875rem', color: 'var(--text-tertiary)' }}>{t(label)}</div>
      {children}
    </div>
  );
}

function Customer({ customer, disableLink }: { customer?: CustomerRecord | null; disableLink?: boolean }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  if (!customer) return t('not-filled-out');
  return <CustomerCard customer={customer} hideMapBtn bigLogo={isTablet} disableLink={disableLink} />;
}

/**
 * The billed and the delivered customer. The latter may be another representative's: his link works only once the
 * server has let this user read him.
 */
function CustomerFields({ invoice }: LayoutProps) {
  const { t } = useTranslation();
  const delivered = invoice['cmr-delivered'];
  const { answer: readable, isLoading } = useRead(delivered?.['cmr-uid'], (cmrUid) => fetchCustomer(cmrUid));
  const refuse = () => notify('error', t('cant-open-customer-detail'));
  return (
    <>
      <Field label="billed-customer">
        <Customer customer={invoice.customer} />
      </Field>
      <Field label="delivered-customer">
        <div {...pressable(delivered && !readable && !isLoading ? refuse : undefined)}>
          <Customer customer={delivered} disableLink={!readable} />
        </div>
      </Field>
    </>
  );
}

const DateFields = ({ invoice, isSpread }: LayoutProps & { isSpread?: boolean }) => (
  <Pair>
    <Field label="invoice-date">{invoiceDayText(invoice['inv-date'])}</Field>
    <Field label="due-date" isAtEnd={isSpread}>
      {invoiceDayText(invoice['inv-payment-limit-date'])}
    </Field>
  </Pair>
);

export function TabletInvoice({ invoice }: LayoutProps) {
  const { t } = useTranslation();
  const amount = (value?: number) => (value ? formatCurrency(value) : null);
  return (
    <>
      <Pair>
        <Field label="invoice">
          <b>{invoice['inv-code']}</b>
        </Field>
        <Field label="invoice-type">{t(invoiceKindText(invoice))}</Field>
        <Field label="amount-ht">{amount(invoice.price)}</Field>
        <Field label="amount-ttc">{amount(invoice['ttc-price'])}</Field>
      </Pair>
      <DateFields invoice={invoice} />
      <Pair>
        <Field label="customer-ref">{invoice['inv-cmr-ref']}</Field>
        <Field label="attached-order">
          <AttachedOrder invoice={invoice} />
        </Field>
        <CustomerFields invoice={invoice} />
      </Pair>
      <DetailsHead>
        <h2 style={{ margin: 0, fontSize: '1.125rem' }}>{t('details')}</h2>
        {t('lines-count', { count: invoice.lines.length })}
      </DetailsHead>
      <InvoiceLineList invLines={invoice.lines} />
    </>
  );
}

function InvoiceTotalsBlock({ invoice }: LayoutProps) {
  const { t } = useTranslation();
  return (
    <Band>
      <b>{t('amount-to-pay')}</b>
      <InvoiceAmounts invoice={invoice} />
    </Band>
  );
}

export const PhoneInvoice = ({ invoice }: LayoutProps) => (
  <>
    <InvoiceTotalsBlock invoice={invoice} />
    <DateFields invoice={invoice} isSpread />
    <CustomerFields invoice={invoice} />
    <Pair>
      <Field label="attached-order">
        <AttachedOrder invoice={invoice} prefix="N°" />
      </Field>
      <Field label="customer-ref" isAtEnd>
        {invoice['inv-cmr-ref']}
      </Field>
    </Pair>
    <InvoiceLineList invLines={invoice.lines} />
    <InvoiceTotalsBlock invoice={invoice} />
  </>
);
