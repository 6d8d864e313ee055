import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyText } from '../../controls/EmptyText';
import { fewLines } from '../../controls/oneLine';
import { townLine } from '../../core/customers/customerDisplay';
import { destinationText } from '../../core/customers/directions';
import type { CustomerRecord, CustomerTypeRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { detailRoom, LabelledDetail } from '../details/LabelledDetail';
import { MapsLink } from '../details/MapsLink';

const Value = styled('div')({
  marginTop: '0.2rem',
  color: 'var(--text-primary)',
  fontWeight: 600,
  overflowWrap: 'anywhere',
  whiteSpace: 'pre-line',
});

const ShowAll = styled(ButtonBase)({
  position: 'absolute',
  top: -4,
  right: 0,
  minHeight: 44,
  color: 'var(--text-link)',
  font: 'inherit',
  fontSize: '0.875rem',
});

interface CompactSummaryProps {
  customer: CustomerRecord;
  /** Opens the page with all details of the customer. Leave out when there is no such page. */
  showAll?: () => void;
}

/** Shows in four rows who the customer is and where. */
export function CompactSummary({ customer, showAll }: CompactSummaryProps) {
  const { t } = useTranslation();
  const type = findByRel<CustomerTypeRecord>(customer, 'cmr-type')?.name;
  const town = townLine(customer);
  return (
    <div style={{ position: 'relative' }}>
      {showAll && (
        <ShowAll
          aria-label={`${t('show-all')}: ${t('customer-file')}`}
          data-testid="customer-display-all"
          onClick={showAll}
        >
          {t('show-all')}
        </ShowAll>
      )}
      <Row label="name">
        <div data-testid="customer-name" style={fewLines(2)}>
          {customer.name || <EmptyText />}
        </div>
      </Row>
      <Row label="type">{type || <EmptyText />}</Row>
      <Row label="adress">
        <MapsLink
          lines={[customer['address-1'], customer['address-2'], town]}
          destination={destinationText(customer)}
        />
      </Row>
      <Row label="note">{customer.note || <EmptyText />}</Row>
    </div>
  );
}

const Row = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <div style={detailRoom}>
    <LabelledDetail label={label}>
      <Value>{children}</Value>
    </LabelledDetail>
  </div>
);
