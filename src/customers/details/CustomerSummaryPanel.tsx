import Typography from '@mui/material/Typography';
import type { PropsWithChildren } from 'react';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { configuredField, customerClassificationLabel, townLine } from '../../core/customers/customerDisplay';
import { destinationText } from '../../core/customers/directions';
import type { CustomerRecord } from '../../core/records/customer';
import { DetailValue } from './DetailValue';
import { detailRoom, LabelledDetail } from './LabelledDetail';
import { MapsLink } from './MapsLink';
import { OpeningHoursView } from './opening-hours/OpeningHoursView';
import { PharmacyCustomerDetails } from './ReadOnlyDetails';

interface CustomerSummaryPanelProps {
  customer?: CustomerRecord;
  config: AppConfig;
}

/** The head of a narrow sheet: who and where the customer is, and when he is open. */
export function CustomerSummaryPanel({ customer, config }: CustomerSummaryPanelProps) {
  if (!customer) return null;
  const { card, customerDetailForm } = config.customer;
  const subtitle = configuredField(customer, card.subtitle);
  return (
    <div>
      <div style={{ textAlign: 'center' }}>
        <Typography variant="h3" component="h2" sx={{ fontWeight: 600, overflowWrap: 'anywhere' }}>
          {customer.name}
        </Typography>
        {subtitle && <Typography>{subtitle}</Typography>}
        <Typography sx={{ color: 'var(--text-tertiary)' }}>{customerClassificationLabel(config, customer)}</Typography>
      </div>
      <Block label="adress">
        <MapsLink lines={[customer['address-1'], townLine(customer)]} destination={destinationText(customer)} />
      </Block>
      {customerDetailForm === 'Pharmacy' && <PharmacyCustomerDetails customerObj={customer} />}
      <Block label="openning-hours">
        <OpeningHoursView customerObj={customer} />
      </Block>
      <Block label="website">
        <DetailValue name="website" source={{ customer }} />
      </Block>
    </div>
  );
}

const Block = (props: PropsWithChildren<{ label: string }>) => (
  <div style={detailRoom}>
    <LabelledDetail {...props} />
  </div>
);
