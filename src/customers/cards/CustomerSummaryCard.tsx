import ArrowForward from '@mui/icons-material/ArrowForward';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { MouseEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import {
  configuredField,
  customerClassificationLabel,
  customerCode,
  townLine,
} from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { AddressBlock } from './AddressBlock';

interface CustomerSummaryCardProps {
  customer?: CustomerRecord;
  /** Replaces the user's own configuration. */
  config?: AppConfig;
  /** Called on a click, in place of opening the customer's sheet. */
  onClick?: () => void;
  hideMapBtn?: boolean;
}

const OutlinedCard = styled('section')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  alignItems: 'flex-start',
  gap: '0.5rem 1rem',
  padding: '1rem',
  border: '1px solid var(--divider)',
  borderRadius: 8,
  background: '#fff',
});

const DetailsLink = styled(Link)({
  display: 'inline-flex',
  alignItems: 'center',
  gap: '0.25rem',
  minHeight: 44,
  marginTop: '-0.75rem',
  color: 'var(--text-link)',
  fontSize: '0.875rem',
  textDecorationThickness: 1,
  textUnderlineOffset: 2,
});

const SmallText = styled('div')({ fontSize: 12, color: '#8b95a7' });

/** A customer in short, with a link to his sheet. */
export function CustomerSummaryCard({ customer, config, onClick, hideMapBtn }: CustomerSummaryCardProps) {
  const { t } = useTranslation();
  const userConfig = useAppSelector((state) => state.user.config);
  if (!customer) return null;

  const texts = summaryTexts(config ?? userConfig, customer);
  const href = customer['@href'];
  const open = (event: MouseEvent) => {
    if (href && !onClick) return;
    event.preventDefault();
    onClick?.();
  };

  return (
    <OutlinedCard>
      <div style={{ flex: '1 1 12rem', minWidth: 0 }}>
        <Typography sx={{ fontWeight: 700 }}>{customer.name}</Typography>
        {texts.subtitle && <Typography style={{ color: 'var(--text-secondary)' }}>{texts.subtitle}</Typography>}
        {customer['address-1'] && (
          <AddressBlock
            line1={customer['address-1']}
            line2={customer['address-2'] || customer['address-3']}
            line4={townLine(customer)}
            variant="body2"
            address={texts.address}
            hideBtn={hideMapBtn}
          />
        )}
        {texts.code && <SmallText>{texts.code}</SmallText>}
        {texts.classification && <SmallText>{texts.classification}</SmallText>}
      </div>
      <DetailsLink to={href ?? '#'} onClick={open}>
        {t('see-customer-details')}
        <ArrowForward sx={{ fontSize: 14 }} />
      </DetailsLink>
    </OutlinedCard>
  );
}

function summaryTexts(config: AppConfig, customer: CustomerRecord) {
  const { subtitle, typeKey } = config.customer.card;
  const type = configuredField(customer, typeKey);
  const addressParts = ['address-1', 'address-2', 'address-3', 'zip', 'city'] as const;
  return {
    subtitle: configuredField(customer, subtitle) || customer['registered-name'] || '',
    code: `${customerCode(config, customer)}${type && ` - ${type}`}`,
    classification: customerClassificationLabel(config, customer),
    address: addressParts
      .map((part) => customer[part])
      .filter(Boolean)
      .join(', '),
  };
}
