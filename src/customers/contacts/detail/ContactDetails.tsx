import EmailIcon from '@mui/icons-material/Email';
import PhoneIcon from '@mui/icons-material/Phone';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { IconActionButton } from '../../../controls/buttons/IconActionButton';
import { EmptyText } from '../../../controls/EmptyText';
import { filledChannel, mailLink, phoneLink } from '../../../core/customers/customerDisplay';
import { openInOtherApp } from '../../../core/page/leaveQuestion';
import type { CustomerRecord } from '../../../core/records/customer';
import { formatDayMonthYear } from '../../../core/values/dates';
import { ContactAvatar } from '../ContactAvatar';
import { ContactChannelLink } from '../ContactChannelLink';
import { ContactName } from '../ContactName';
import type { ContactRecord } from '../contactRecord';
import { ContactEditForm } from '../editing/ContactEditForm';
import { useContactCustomers } from '../useContactCustomers';
import { useContactPositions } from '../useContactPositions';

interface ContactDetailsProps {
  contact: ContactRecord;
  isEditing: boolean;
  stopEditing: () => void;
  renderCustomer: (customer: CustomerRecord) => ReactNode;
  hideCustomers?: boolean;
  /** Shows the position among the details too. */
  showLevel?: boolean;
  /** Keeps "save" and "cancel" at the bottom of the screen. */
  fixedActions?: boolean;
}

const Rows = styled('dl')({
  margin: 0,
  '& dt': { marginTop: '0.75rem', fontSize: '0.75rem', color: 'var(--text-tertiary)' },
  '& dd': { margin: 0, overflowWrap: 'anywhere' },
});

/** Shows who a contact is and how to reach him, or the form to edit him. */
export function ContactDetails(props: ContactDetailsProps) {
  const { contact, isEditing } = props;
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const positions = useContactPositions();
  const position = positions.textOf(contact);

  return (
    <>
      <div style={{ display: 'flex', flexDirection: 'column', alignItems: 'center', padding: '1rem 0' }}>
        <ContactAvatar contact={contact} size={isTablet ? 100 : 70} />
        <Typography component="h2" sx={{ marginTop: '0.5rem', textAlign: 'center', overflowWrap: 'anywhere' }}>
          <ContactName contact={contact} />
        </Typography>
        <Typography variant="body2" style={{ color: 'var(--text-tertiary)' }}>
          {position ?? '-'}
        </Typography>
        {!isEditing && <ContactActions contact={contact} />}
      </div>
      <Typography
        variant="subtitle1"
        component="h3"
        sx={{ paddingBottom: '0.25rem', borderBottom: '1px solid var(--divider)' }}
      >
        {t('contact-information')}
      </Typography>
      {isEditing ? (
        <ContactEditForm contact={contact} end={props.stopEditing} fixedActions={props.fixedActions} />
      ) : (
        <ContactRows {...props} position={position} hasJob={!positions.isNorvane} />
      )}
    </>
  );
}

function ContactActions({ contact }: { contact: ContactRecord }) {
  const { t } = useTranslation();
  const phone = filledChannel(contact.phone);
  const email = filledChannel(contact.email);
  const call = () => openInOtherApp(phoneLink(phone));
  const write = () => openInOtherApp(mailLink(email));
  return (
    <div style={{ display: 'flex', gap: '1rem', marginTop: '0.5rem' }}>
      <IconActionButton icon={<PhoneIcon />} text={t('call')} disabled={!phone} onClick={call} />
      <IconActionButton icon={<EmailIcon />} text={t('email')} disabled={!email} onClick={write} />
    </div>
  );
}

function ContactRows(props: ContactDetailsProps & { position?: string; hasJob: boolean }) {
  const { contact, hideCustomers, renderCustomer, position, hasJob } = props;
  const { t } = useTranslation();
  const customers = useContactCustomers(contact, !hideCustomers);
  const row = (label: string, value: ReactNode) => (
    <>
      <dt>{t(label)}</dt>
      <dd>{value || <EmptyText />}</dd>
    </>
  );
  return (
    <Rows>
      {props.showLevel && row('level', position)}
      {hasJob && row('position', contact.job)}
      {row('phone', <ContactChannelLink kind="tel" value={contact.phone} />)}
      {row('email', <ContactChannelLink kind="mailto" value={contact.email} />)}
      {row('birthday', formatDayMonthYear(contact['birth-date']))}
      {customers.length > 0 &&
        row(
          'client',
          <div style={{ display: 'grid', gap: '0.5rem', marginTop: '0.25rem' }}>{customers.map(renderCustomer)}</div>,
        )}
    </Rows>
  );
}
