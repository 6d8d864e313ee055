import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { formatCurrency, formatDecimal } from '../../core/values/amounts';
import type { InvoiceLineRecord } from './invoiceRecord';

const Columns = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: '50% 20% 30%',
  alignItems: 'baseline',
  padding: '0.15rem 0.5rem',
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: '50% 25% 25%', paddingRight: '1rem' },
}));

const band = { background: 'var(--backcolor-total)', borderRadius: 4 };

interface InvoiceLineColumnsProps {
  label: string;
  middle?: ReactNode;
  amount?: ReactNode;
  style?: CSSProperties;
}

const InvoiceLineColumns = ({ label, middle, amount, style }: InvoiceLineColumnsProps) => (
  <Columns style={style}>
    <span>{label}</span>
    <span style={{ textAlign: 'center' }}>{middle}</span>
    <span style={{ textAlign: 'end' }}>{amount}</span>
  </Columns>
);

/** The lines of an invoice, by their number. */
export function InvoiceLineList({ invLines }: { invLines: InvoiceLineRecord[] }) {
  const { t } = useTranslation();
  const lines = invLines.toSorted((first, second) => Number(first['invli-id']) - Number(second['invli-id']));
  return (
    <div style={{ fontSize: '0.875rem', color: 'var(--text-tertiary)' }}>
      <InvoiceLineColumns
        label={t('product')}
        middle={t('quantity')}
        amount={t('total-price-invoice-header')}
        style={{ ...band, paddingBlock: '0.5rem', fontWeight: 600, color: 'var(--text-primary)' }}
      />
      <div style={{ padding: '0.5rem 0.5rem 0' }}>{t('lines-count', { count: lines.length })}</div>
      <ul style={{ margin: 0, padding: 0, listStyle: 'none' }}>
        {lines.map((line) => (
          <InvoiceLineCard key={line['invli-id']} line={line} />
        ))}
      </ul>
    </div>
  );
}

const isGiven = (value: number | null | undefined): value is number => value !== undefined && value !== null;

/** The cells of a discount or tax: its word with rate and amount, or the word alone when there is no rate. */
const rateRow = (word: string, rate?: number, amount?: number) =>
  isGiven(rate) ? { label: `${word} ${formatDecimal(rate)} %`, amount: formatCurrency(amount ?? 0) } : { label: word };

function InvoiceLineCard({ line }: { line: InvoiceLineRecord }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const total = line['ttc-price'];
  return (
    <li style={{ padding: '0.75rem 0', borderBottom: '1px solid var(--divider)' }}>
      <span
        style={{
          ...band,
          marginLeft: '0.5rem',
          padding: '0.1rem 0.5rem',
          fontSize: '0.75rem',
          color: 'var(--text-secondary)',
        }}
      >
        {line['invli-id']}
      </span>
      <div style={{ width: isTablet ? '50%' : undefined, padding: '0.4rem 0.5rem' }}>
        <div style={{ fontSize: '1rem', fontWeight: 700, color: 'var(--text-primary)' }}>{line.prdCase?.name}</div>
        <div>{line['prdcs-code']}</div>
      </div>
      <InvoiceLineColumns
        label={t(line.price === 0 ? 'free-qty' : 'invoiced-qty')}
        middle={line.qty}
        amount={formatCurrency(line.price ?? 0)}
        style={{ fontWeight: 600, color: 'var(--text-secondary)' }}
      />
      <InvoiceLineColumns {...rateRow(t('order-discount'), line['discount-percent'], line['discount-price'])} />
      <InvoiceLineColumns {...rateRow(t('vat'), line['vat-rate'], line['vat-price'])} />
      <InvoiceLineColumns
        label={t('amount-ttc')}
        amount={isGiven(total) && formatCurrency(total)}
        style={{ fontSize: isTablet ? '1rem' : undefined, fontWeight: 700, color: 'var(--text-primary)' }}
      />
    </li>
  );
}
