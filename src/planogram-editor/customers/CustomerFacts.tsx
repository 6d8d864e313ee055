import EmailOutlined from '@mui/icons-material/EmailOutlined';
import PhoneOutlined from '@mui/icons-material/PhoneOutlined';
import PlaceOutlined from '@mui/icons-material/PlaceOutlined';
import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { mailLink } from '../../core/customers/customerDisplay';
import type { CustomerRecord, RetailerRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { StatusChip } from '../controls/StatusChip';
import { customerTypeName } from './BriselCustomerCard';

const Facts = styled('dl')({
  flex: '55 1 14rem',
  minWidth: 0,
  margin: 0,
  '& dt': { fontSize: '0.75rem', color: 'var(--text-tertiary)' },
  '& dd': {
    margin: '0 0 0.4rem',
    fontWeight: 'bold',
    color: 'var(--text-primary)',
    whiteSpace: 'pre-line',
    overflowWrap: 'anywhere',
  },
});

const ContactLine = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.6rem',
  minHeight: 44,
  color: 'var(--text-link)',
  textDecoration: 'none',
  '& svg': { fontSize: '1.25rem', color: 'var(--text-tertiary)' },
  '& span': { overflow: 'hidden', textOverflow: 'ellipsis' },
});

const MailLine = ContactLine.withComponent('a');

const Missing = styled('span')({ fontWeight: 300, color: 'var(--text-tertiary)' });

const joinPresent = (parts: (string | undefined)[], separator: string) => parts.filter(Boolean).join(separator);

/** Street and town, each on its own line; a single character is no address. */
function addressOf(customer: CustomerRecord): string | undefined {
  const street = joinPresent([customer['address-1'], customer['address-2']], ', ');
  const address = joinPresent([street, joinPresent([customer.zip, customer.city], ' ')], '\n');
  return address.length >= 2 ? address : undefined;
}

/** A customer's name, type and contact data, in two columns where they fit. */
export function CustomerFacts({ customer }: { customer: CustomerRecord }) {
  const { t } = useTranslation();
  const { name, note, phone, email } = customer;
  const badge = (key: string) => (
    <StatusChip text={t(key)} color="var(--medium-grey)" textColor="var(--text-color)" style={{ fontWeight: 400 }} />
  );
  const orMissing = (text: string | undefined, key: string) =>
    text ? <span>{text}</span> : <Missing>{t(key)}</Missing>;
  const mail = (
    <>
      <EmailOutlined />
      {orMissing(email, 'customer:no-email')}
    </>
  );

  return (
    <>
      <Facts>
        <dt>{t('customer:name')}</dt>
        <dd>{name || badge('customer:not-filled-out')}</dd>
        <dt>{t('customer:banner')}</dt>
        <dd>{findByRel<RetailerRecord>(customer, 'cmr-chain')?.['cmrch-name'] || badge('customer:no_banner')}</dd>
        <dt>{t('customer:type')}</dt>
        <dd>{customerTypeName(customer) || badge('customer:not-filled-out')}</dd>
        <dt>{t('customer:note')}</dt>
        <dd>{orMissing(note, 'customer:not-filled-out')}</dd>
      </Facts>
      <Box sx={{ flex: '45 1 14rem', minWidth: 0, whiteSpace: 'nowrap' }}>
        <ContactLine sx={{ whiteSpace: 'pre-line' }}>
          <PlaceOutlined />
          {orMissing(addressOf(customer), 'customer:no-address-available')}
        </ContactLine>
        <ContactLine>
          <PhoneOutlined />
          {orMissing(phone, 'customer:no-phone-number')}
        </ContactLine>
        {email && email !== '0' ? (
          <MailLine href={mailLink(email)}>{mail}</MailLine>
        ) : (
          <ContactLine>{mail}</ContactLine>
        )}
      </Box>
    </>
  );
}
