import Typography from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { customerClassificationLabel, customerCode } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { useChainLogo } from './useChainLogo';

interface CustomerIdentityBlockProps {
  customer: CustomerRecord;
  hideLogo?: boolean;
  style?: CSSProperties;
}

/** Who the customer is: name, code, type and the logo of his chain. */
export function CustomerIdentityBlock({ customer, hideLogo, style }: CustomerIdentityBlockProps) {
  const config = useAppSelector((state) => state.user.config);
  const logoUrl = useChainLogo(customer);
  return (
    <div style={{ display: 'flex', justifyContent: 'space-between', alignItems: 'center', gap: '1rem', ...style }}>
      <div style={{ minWidth: 0 }}>
        {customer.name && (
          <Typography variant="subtitle1" component="div" sx={{ fontWeight: 600, overflowWrap: 'anywhere' }}>
            {customer.name}
          </Typography>
        )}
        <Typography
          variant="body2"
          component="div"
          sx={{ display: 'flex', flexWrap: 'wrap', columnGap: '0.75rem', color: 'var(--text-tertiary)' }}
        >
          <span>{customerCode(config, customer)}</span>
          <span>{customerClassificationLabel(config, customer)}</span>
        </Typography>
      </div>
      {!hideLogo && (
        <div style={{ flexShrink: 0, width: 60, height: 60 }}>
          <FallbackImage src={logoUrl} isLogo />
        </div>
      )}
    </div>
  );
}
