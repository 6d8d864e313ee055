import { styled } from '@mui/material/styles';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StepButtons } from '../../controls/buttons/StepButtons';
import { EmptyText } from '../../controls/EmptyText';
import { Pill } from '../../controls/Pill';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { destinationText } from '../../core/customers/directions';
import { useOnlineStatus } from '../../core/page/useOnlineStatus';
import type { CustomerRecord, CustomerTypeRecord, RetailerRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { MapDialog } from '../../shell/directions/MapDialog';
import { CustomerAddressLink } from '../cards/CustomerAddressLink';
import { ContactChannelLink } from '../contacts/ContactChannelLink';
import { useCustomerPicture } from './useCustomerPicture';
import { useStatusSteps } from './useStatusSteps';

const Columns = styled('div')(({ theme }) => ({
  display: 'grid',
  gap: '1rem',
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'minmax(50px, 1fr) minmax(0, 1.5fr) minmax(0, 1.5fr)' },
}));

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minWidth: 0 });

/** Shows who the customer is, where, and how to reach him. */
export function CustomerSection({ customer }: { customer: CustomerRecord }) {
  const { t } = useTranslation();
  const [isMapShown, setIsMapShown] = useState(false);
  const isOnline = useOnlineStatus() === 'online';
  const picture = useCustomerPicture(customer);
  const chain = findByRel<RetailerRecord>(customer, 'cmr-chain')?.['cmrch-name'];
  const type = findByRel<CustomerTypeRecord>(customer, 'cmr-type')?.name;

  return (
    <>
      {Boolean(customer.prospect) && <ProspectStage customer={customer} />}
      <Columns>
        <FallbackImage src={picture} containerHeight="175px" style={{ maxWidth: 300, borderRadius: 5 }} />
        <Column>
          <Field label={t('name')}>{customer.name || <EmptyText />}</Field>
          <Field label={t('banner')}>{chain || <Pill color="grey" text={t('no_banner')} />}</Field>
          <Field label={t('type')}>{type || <Pill color="grey" text={t('not-filled-out')} />}</Field>
          <Field label={t('note')}>{customer.note || <EmptyText />}</Field>
        </Column>
        <Column>
          <Field label={t('adress')}>
            <CustomerAddressLink customer={customer} isOnline={isOnline} setShowNav={setIsMapShown} />
          </Field>
          <Field label={t('phone')}>
            <ContactChannelLink kind="tel" value={customer.phone} noneText={t('no-phone-number')} />
          </Field>
          <Field label={t('email')}>
            <ContactChannelLink kind="mailto" value={customer.email} noneText={t('no-email')} />
          </Field>
        </Column>
      </Columns>
      <MapDialog destination={destinationText(customer)} show={isMapShown} setShow={setIsMapShown} />
    </>
  );
}

const Field = ({ label, children }: { label: string; children: ReactNode }) => (
  <div style={{ overflowWrap: 'anywhere', whiteSpace: 'pre-line', color: 'var(--text-primary)' }}>
    <div style={{ color: 'var(--text-tertiary)' }}>{label}</div>
    {children}
  </div>
);

/**
 * The stages of a prospect on the way to a customer. Scrolls to the stage reached, because a phone has no room for all.
 */
function ProspectStage({ customer }: { customer: CustomerRecord }) {
  const steps = useStatusSteps(customer);
  const reached = steps.findLastIndex(({ state }) => state === 'validate');
  const row = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (row.current) row.current.scrollLeft = (row.current.scrollWidth * reached) / steps.length;
  }, [reached, steps.length]);
  return (
    <div
      ref={row}
      style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', margin: '0 0 1rem', overflowX: 'auto' }}
    >
      <RecordKindIcon kind={ResourceKind.Client} style={{ fontSize: 24, borderRadius: 5 }} />
      <StepButtons buttonList={steps} buttonWidth="11.5rem" />
    </div>
  );
}
