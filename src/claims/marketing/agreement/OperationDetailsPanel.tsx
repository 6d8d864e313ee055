import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { Pill } from '../../../controls/Pill';
import { daysUntil } from '../../../core/values/dates';
import { fullName } from '../../../core/values/people';
import { CustomerCard } from '../../../customers/cards/CustomerCard';
import { ContractStatus } from '../marketingRecords';
import { inStoreWindow, presentationWindow } from '../operationWindows';
import { ContractInfoRow, Day, Person } from './infoRows';
import { ServiceDateInput } from './ServiceDates';
import type { OperationScreen } from './useOperationScreen';

const Heading = styled('h3')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0 0.5rem',
  margin: '0.75rem 0 0.25rem',
  fontSize: '1rem',
  fontWeight: 600,
});

function Period({ days: [start, end] }: { days: readonly (string | null | undefined)[] }) {
  const { t } = useTranslation();
  if (useIsTablet()) {
    return (
      <>
        <ContractInfoRow label={t('from')}>
          <Day day={start} />
        </ContractInfoRow>
        <ContractInfoRow label={t('to')}>
          <Day day={end} />
        </ContractInfoRow>
      </>
    );
  }
  return (
    <Typography variant="body2">
      {t('from')} <Day day={start} />
      <span style={{ marginLeft: '1.5rem' }}>
        {' '}
        {t('to')} <Day day={end} />
      </span>
    </Typography>
  );
}

/** The periods of the operation, and the dates, owner, contact and customer of the agreement. */
export function OperationDetailsPanel({ screen }: { screen: OperationScreen }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const { operation, agreement, contract, owner, contact, contactRead, customer } = screen;
  const presentedUntil = operation?.['present-end-date'];
  const canSetDates = agreement?.isEditing && contract?.status === ContractStatus.InPreparation;

  return (
    <div>
      {isTablet && (
        <Typography component="h2" sx={{ margin: '0.5rem 0', fontWeight: 700 }}>
          {t('details-of-operation')}
        </Typography>
      )}
      {contract && (
        <>
          <ContractInfoRow label={t('mko-contract')}>
            <Day day={contract['signature-date']} />
          </ContractInfoRow>
          <ContractInfoRow label={t('responsable')}>
            {fullName(owner) ? <Person id={contract['usr-uid']} name={fullName(owner)} /> : t('no-reponsable')}
          </ContractInfoRow>
        </>
      )}
      {operation && (
        <>
          <Heading>
            {t('Negociation')}
            <Pill
              text={t('daysleft', { count: presentedUntil ? daysUntil(presentedUntil) : 0 })}
              color="var(--very-light-grey)"
              textColor="var(--text-secondary)"
            />
          </Heading>
          <Period days={presentationWindow(operation)} />
          <Heading>{t('realisation-in-store')}</Heading>
          <Period days={inStoreWindow(operation)} />
        </>
      )}
      {contract && <Heading>{t('prestation')}</Heading>}
      {contract && !canSetDates && <Period days={[contract['action-start-date'], contract['action-end-date']]} />}
      {canSetDates && (
        <>
          <ServiceDateInput agreement={agreement} mkoct={contract} field="action-start-date" label={t('from')} />
          <ServiceDateInput agreement={agreement} mkoct={contract} field="action-end-date" label={t('to')} />
        </>
      )}
      {contract && isTablet && (
        <>
          <Heading>{t('contact')}</Heading>
          {contact && <Person id={contact['cmrshct-uid']} name={fullName(contact)} />}
          {contactRead.failure && <LoadFailure failure={contactRead.failure} retry={contactRead.retry} />}
          {!contract['cmrshct-uid'] && <Typography variant="body2">{t('no-contact')}</Typography>}
          {customer && (
            <>
              <Heading>{t('customer')}</Heading>
              <CustomerCard customer={customer} hideMapBtn disableLink />
            </>
          )}
        </>
      )}
    </div>
  );
}
