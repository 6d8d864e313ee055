import DownloadIcon from '@mui/icons-material/FileDownloadOutlined';
import ReceiptIcon from '@mui/icons-material/ReceiptLongOutlined';
import UndoIcon from '@mui/icons-material/Undo';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { coveringLink } from '../../controls/cards/coveringLink';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { oneLine } from '../../controls/oneLine';
import { pathPart } from '../../core/server/urls';
import { useAppSelector } from '../../core/store/appStore';
import { formatCurrency } from '../../core/values/amounts';
import { type InvoiceRecord, invoiceDayText, invoiceKindText } from './invoiceRecord';
import { downloadInvoicePdf } from './invoiceRequests';

interface PieceProps {
  invoice: InvoiceRecord;
}

const codeLook = { display: 'block', ...oneLine, fontSize: '1rem', fontWeight: 700, color: 'var(--text-primary)' };

const CodeLink = styled(Link)({ ...codeLook, ...coveringLink });

/** The invoice's code. Where the app has a screen for invoices, a link that covers the whole card. */
export function InvoiceCode({ invoice, noClick }: PieceProps & { noClick?: boolean }) {
  const hasScreen = useAppSelector(({ user }) => user.config.invoice.showModule);
  const code = invoice['inv-code'];
  if (noClick || !hasScreen) return <div style={codeLook}>{code}</div>;
  return <CodeLink to={`/invoice/${pathPart(code)}`}>{code}</CodeLink>;
}

const Chip = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: '0.25rem',
  padding: '0.15rem 0.5rem',
  borderRadius: 15,
  fontSize: '0.75rem',
  fontWeight: 600,
  whiteSpace: 'nowrap',
  color: 'var(--text-primary)',
});

export function InvoiceKindChip({ invoice }: PieceProps) {
  const { t } = useTranslation();
  const [Icon, background] = invoice['inv-credit'] ? [UndoIcon, '#f1f2f4'] : [ReceiptIcon, '#cce4f5'];
  return (
    <Chip style={{ background }}>
      <Icon sx={{ fontSize: '1rem' }} />
      {t(invoiceKindText(invoice))}
    </Chip>
  );
}

export function InvoiceDates({ invoice }: PieceProps) {
  const { t } = useTranslation();
  const due = invoice['inv-payment-limit-date'];
  return (
    <div>
      <div>{invoiceDayText(invoice['inv-date'])}</div>
      {due && (
        <div
          style={{ fontSize: '0.75rem', color: 'var(--text-tertiary)' }}
        >{`${t('due-date-of')} ${invoiceDayText(due)}`}</div>
      )}
    </div>
  );
}

const amounts = [
  ['price', 'HT'],
  ['ttc-price', 'TTC'],
] as const;

/** The amounts without and with tax; an amount of 0 is left out. */
export function InvoiceAmounts({ invoice }: PieceProps) {
  const { t } = useTranslation();
  return (
    <div style={{ textAlign: 'end', whiteSpace: 'nowrap', color: 'var(--text-primary)' }}>
      {amounts.map(([member, label]) => {
        const amount = invoice[member];
        return amount ? (
          <div key={member}>
            <b>{formatCurrency(amount)}</b> {t(label)}
          </div>
        ) : null;
      })}
    </div>
  );
}

/** The menu that downloads the invoice as a PDF. Renders nothing where the installation prints no invoices. */
export function InvoicePdfMenu({ invoice, isDrawer }: PieceProps & { isDrawer?: boolean }) {
  const { t } = useTranslation();
  const isOn = useAppSelector(({ user }) => user.config.invoice.showDownloadPDF);
  const code = invoice['inv-code'];
  if (!isOn) return null;
  return (
    <MoreActionsButton of={code} isDrawer={isDrawer}>
      {(run) => (
        <MenuEntry
          icon={<DownloadIcon />}
          text={t('pdf-download')}
          onClick={run(() => void downloadInvoicePdf(code))}
        />
      )}
    </MoreActionsButton>
  );
}
