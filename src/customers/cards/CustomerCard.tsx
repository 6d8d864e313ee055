import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import type { CSSProperties, PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { CoveringLink } from '../../controls/cards/CardLink';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { configuredField, customerClassificationLabel, customerCode } from '../../core/customers/customerDisplay';
import { destinationText } from '../../core/customers/directions';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { AddressBlock } from './AddressBlock';
import { CustomerCardSkeleton } from './CustomerCardSkeleton';
import {
  CustomerCardBody,
  CustomerCardFrame,
  CustomerCardLogoBox,
  CustomerCardMainColumn,
  CustomerCardRow,
} from './cardBoxes';
import { useChainLogo } from './useChainLogo';

interface CustomerCardProps {
  /** Undefined while the customer loads: the card then shows a placeholder. */
  customer?: CustomerRecord;
  hideMapBtn?: boolean;
  disableLink?: boolean;
  $divider?: boolean;
  $paddingSides?: boolean;
  bigLogo?: boolean;
  style?: CSSProperties;
}

/** A customer with address, chain and code, wherever a feature shows one. */
export function CustomerCard({ customer, $divider, ...props }: CustomerCardProps) {
  if (!customer) return <CustomerCardSkeleton $divider={$divider} />;
  return (
    <>
      <FilledCard customer={customer} {...props} />
      {$divider && <Divider sx={{ margin: '0.4rem 0 0.3rem', borderColor: 'var(--divider)' }} />}
    </>
  );
}

function FilledCard(props: Omit<CustomerCardProps, '$divider'> & { customer: CustomerRecord }) {
  const { customer, disableLink, $paddingSides, style } = props;
  const config = useAppSelector((state) => state.user.config);
  const logoUrl = useChainLogo(customer);
  const logoSide = props.bigLogo ? 60 : 40;
  const href = disableLink ? undefined : customer['@href'];

  return (
    <CustomerCardFrame $paddingSides={$paddingSides} style={style}>
      <CustomerCardBody>
        <CustomerCardRow>
          <CustomerCardMainColumn>
            <Typography noWrap sx={{ fontWeight: 600 }}>
              {href ? <CoveringLink to={href}>{customer.name}</CoveringLink> : customer.name}
            </Typography>
            <CustomerCardAddress customer={customer} hideBtn={props.hideMapBtn} />
          </CustomerCardMainColumn>
          <CustomerCardLogoBox style={{ width: logoSide, height: logoSide }}>
            <FallbackImage src={logoUrl} isLogo imgNotFound={null} containerWidth="40px" containerHeight="40px" />
          </CustomerCardLogoBox>
        </CustomerCardRow>
        <CustomerCardRow>
          <SmallText>{customerCode(config, customer)}</SmallText>
          <SmallText>{customerClassificationLabel(config, customer)}</SmallText>
        </CustomerCardRow>
      </CustomerCardBody>
    </CustomerCardFrame>
  );
}

const SmallText = ({ children }: PropsWithChildren) => (
  <Typography variant="body2" noWrap style={{ color: 'var(--text-tertiary)' }}>
    {children}
  </Typography>
);

/** The address on a customer's card, below the field that the configuration puts first. */
export function CustomerCardAddress({ customer, hideBtn }: { customer: CustomerRecord; hideBtn?: boolean }) {
  const { t } = useTranslation();
  const subtitle = useAppSelector((state) => state.user.config.customer.card.subtitle);
  return (
    <AddressBlock
      line1={configuredField(customer, subtitle) || undefined}
      line2={customer['address-1'] || t('not-filled-out')}
      line3={customer['address-2']}
      line4={`${customer.zip ?? ''}\u00a0${customer.city ?? ''}`}
      address={destinationText(customer)}
      hideBtn={hideBtn}
    />
  );
}
