import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { useIsTablet } from '../../controls/breakpoints';
import { OnceRead } from '../../controls/lists/OnceRead';
import { InvoicesTabIcon, kindSquare } from '../../controls/pictures/RecordKindIcon';
import { nameAndCode } from '../../core/customers/customerDisplay';
import { useReading } from '../../core/reading/useRead';
import { Screen } from '../../shell/screen/Screen';
import { recordTitle } from '../../shell/top-bar/titleLooks';
import { PhoneInvoice, TabletInvoice } from './InvoiceDetails';
import { invoiceKindText } from './invoiceRecord';
import { fetchInvoice } from './invoiceRequests';

const Card = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  maxWidth: '90rem',
  margin: '0 auto',
  padding: '1rem',
  color: 'var(--text-primary)',
  background: '#fff',
  [theme.breakpoints.up('sm')]: { margin: '1rem auto', padding: '1.5rem', borderRadius: 8 },
}));

/** One invoice or credit note, with its lines. */
export function InvoiceDetailScreen() {
  const { t } = useTranslation();
  const { inv_code: code = '' } = useParams();
  const isTablet = useIsTablet();
  const read = useReading(() => fetchInvoice(code));
  const invoice = read.answer;
  const Layout = isTablet ? TabletInvoice : PhoneInvoice;

  return (
    <Screen
      title={t('invoice')}
      screenTitle={`${t(invoice ? invoiceKindText(invoice) : 'invoice')}\u00a0\u00a0\u00a0${code}`}
      titleColor={invoice?.['inv-credit'] ? 'var(--text-credit)' : undefined}
      subtitle={nameAndCode(invoice?.customer)}
      {...recordTitle}
      logo={<InvoicesTabIcon style={kindSquare} />}
      hideBottomMenu
      hideSettings
      greyBg
      fullWidth
      disablePaddingLeftRight={!isTablet}
      onFirstLoad={read.load}
    >
      <OnceRead read={read}>
        {(invoice) => (
          <Card>
            <Layout invoice={invoice} />
          </Card>
        )}
      </OnceRead>
    </Screen>
  );
}
