import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import type { CustomerRecord, CustomerTypeRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { pathPart } from '../../core/server/urls';
import { connexionManager } from '../connection/connexionManager';
import { OptionalPicture } from '../layout/OptionalPicture';
import { PlaceholderBar } from '../layout/PlaceholderRows';

export const customerTypeName = (customer: CustomerRecord) => findByRel<CustomerTypeRecord>(customer, 'cmr-type')?.name;

const Zones = styled('span')({
  display: 'grid',
  gridTemplate: '"identity logo" "address address" "type type" / minmax(0, 1fr) 56px',
  alignItems: 'center',
  gap: '0.25rem 1rem',
  width: '100%',
  padding: '0.6rem 1rem',
  fontSize: '0.875rem',
  textAlign: 'left',
  color: 'var(--text-tertiary)',
  '& b': { color: 'var(--text-primary)' },
  '@container (min-width: 480px)': {
    gridTemplate: '"identity identity logo" "address type type" / minmax(0, 1fr) 7rem 70px',
  },
  '@container (min-width: 860px)': {
    gridTemplate: '"identity logo address type" / minmax(0, 40fr) 70px minmax(0, 32fr) minmax(0, 22fr)',
  },
});

/** Lines of text under each other, each cut at the width of its zone. */
const Lines = styled('span')({
  display: 'grid',
  '& > *': { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
});

/** Shows a customer, laid out by the width of the nearest container. Taps belong to the component around it. */
export function BriselCustomerCard({ customer }: { customer: CustomerRecord }) {
  const { t } = useTranslation();
  const chainUid = customer['cmrch-uid'];
  const logo = chainUid ? connexionManager.imgUrl(`retailer/${pathPart(chainUid)}/logo`) : undefined;

  return (
    <Zones>
      <Lines sx={{ gridArea: 'identity' }}>
        <b style={{ fontSize: '1rem' }}>{customer.name}</b> <span>{customer['registered-name']}</span>{' '}
        <span>{customer.code}</span>
      </Lines>
      <Box component="span" sx={{ gridArea: 'logo', height: 56 }}>
        <OptionalPicture
          src={logo}
          style={{ objectFit: 'contain', objectPosition: 'center', backgroundColor: 'white' }}
        />
      </Box>
      <Lines sx={{ gridArea: 'address', color: 'var(--text-secondary)' }}>
        {/* Hidden in a narrow card, where the name stands just above. */}
        <Box component="span" sx={{ '@container (width < 860px)': { display: 'none' } }}>
          {customer.name}
        </Box>{' '}
        <span>{customer['address-1'] || t('customer:not-filled-out')}</span>{' '}
        <span>{`${customer.zip ?? ''}\u00a0${customer.city ?? ''}`}</span>
      </Lines>
      <Lines sx={{ gridArea: 'type', '@container (width < 480px)': { display: 'flex', gap: '0.5rem' } }}>
        <span style={{ flex: 'none' }}>{t('customer:type')}</span> <b>{customerTypeName(customer)}</b>
      </Lines>
    </Zones>
  );
}

export const BriselCustomerCardSkeleton = () => (
  <>
    <PlaceholderBar style={{ width: '60%', height: 30 }} />
    <div style={{ display: 'flex', justifyContent: 'space-between' }}>
      <div style={{ width: '35%' }}>
        <PlaceholderBar style={{ width: '90%', height: 14 }} />
        <PlaceholderBar style={{ width: '72%', height: 14 }} />
      </div>
      <PlaceholderBar style={{ width: '40%', height: 45 }} />
    </div>
  </>
);
