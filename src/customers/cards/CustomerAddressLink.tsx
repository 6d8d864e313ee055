import ButtonBase from '@mui/material/ButtonBase';
import { useTranslation } from 'react-i18next';
import { EmptyText } from '../../controls/EmptyText';
import { fewLines } from '../../controls/oneLine';
import { townLine } from '../../core/customers/customerDisplay';
import { openDirections } from '../../core/customers/directions';
import { notify } from '../../core/page/notify';
import type { CustomerRecord } from '../../core/records/customer';

interface CustomerAddressLinkProps {
  customer: CustomerRecord;
  isOnline: boolean;
  /** Opens the screen's `MapDialog`, on hosts without an outside maps service. */
  setShowNav: (show: true) => void;
}

/** The address, without its empty lines. */
const addressLines = (customer: CustomerRecord) =>
  [customer['address-1'], customer['address-2'], townLine(customer)].filter((line): line is string => Boolean(line));

/** The customer's address. A click opens the directions to it. */
export function CustomerAddressLink({ customer, isOnline, setShowNav }: CustomerAddressLinkProps) {
  const { t } = useTranslation();
  const lines = addressLines(customer);
  const text = lines.join('\n');
  if (text.length <= 1) return <EmptyText text={t('no-address-available')} />;

  const open = () => {
    if (isOnline) openDirections(text, () => setShowNav(true));
    else notify('error', t('your-are-not-connected-to-internet'));
  };

  return (
    <ButtonBase
      onClick={open}
      sx={{
        display: 'block',
        minHeight: 44,
        textAlign: 'start',
        color: 'var(--text-link)',
        fontFamily: 'inherit',
        fontSize: '1rem',
        overflowWrap: 'anywhere',
      }}
      style={{ cursor: isOnline ? 'pointer' : 'default' }}
    >
      {lines.map((line) => (
        <span key={line} style={twoLinesAtMost}>
          {line}
        </span>
      ))}
    </ButtonBase>
  );
}

const twoLinesAtMost = fewLines(2);
