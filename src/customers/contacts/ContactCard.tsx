import MailIcon from '@mui/icons-material/MailOutlined';
import PhoneIcon from '@mui/icons-material/PhoneOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { useIsTablet } from '../../controls/breakpoints';
import { coveringLink } from '../../controls/cards/coveringLink';
import { InfoLine } from '../../controls/InfoLine';
import { oneLine } from '../../controls/oneLine';
import { isOnShelf } from '../../core/records/customer';
import { toArray } from '../../core/server/envelope';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { ContactAvatar } from './ContactAvatar';
import { ContactChannelLink } from './ContactChannelLink';
import { ContactName } from './ContactName';
import type { ContactRecord } from './contactRecord';
import type { ContactPositions } from './useContactPositions';

interface ContactCardProps {
  contact: ContactRecord;
  positions: ContactPositions;
  /** Called on a click, in place of opening the contact's screen. */
  select?: (contact: ContactRecord) => void;
  isSelected?: boolean;
  noRedirection?: boolean;
  hideCustomers?: boolean;
  forceSmallSize?: boolean;
  /** The largest width of the names, on a small card. */
  maxWidth?: string;
}

const Card = styled('div')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  boxSizing: 'border-box',
  minHeight: 62,
  padding: '0.5rem 0.75rem',
  '&[data-selected="true"]': { background: 'var(--text-link-light)' },
});

/** Covers the whole card, so that a click anywhere opens the contact. Only the card's links lie above it. */
const NameButton = styled(ButtonBase)({
  position: 'static',
  display: 'block',
  maxWidth: '100%',
  font: 'inherit',
  textAlign: 'start',
  ...coveringLink,
}) as typeof ButtonBase;

const Line = styled('div')({ ...oneLine, fontSize: '0.75rem', color: 'var(--text-tertiary)' });

function OpenName({
  contact,
  select,
  isSelected,
  noRedirection,
  children,
}: ContactCardProps & { children: ReactNode }) {
  if (select) {
    return (
      <NameButton aria-pressed={isSelected ?? false} onClick={() => select(contact)} sx={oneLine}>
        {children}
      </NameButton>
    );
  }
  if (noRedirection || !contact['@href']) return <div style={oneLine}>{children}</div>;
  return (
    <NameButton component={Link} to={contact['@href']} sx={oneLine}>
      {children}
    </NameButton>
  );
}

/** A contact in a list: his name, customers and position. */
export function ContactCard(props: ContactCardProps) {
  const { contact, positions, hideCustomers, forceSmallSize, maxWidth } = props;
  const isLarge = useIsTablet() && !forceSmallSize;
  const slfUid = useSelectedShelfUid();
  const customers = toArray(contact['cmr-shelf'])
    .filter((link) => isOnShelf(link, slfUid))
    .map((link) => link['cmr-name']);

  return (
    <Card data-selected={props.isSelected}>
      <ContactAvatar contact={contact} size={isLarge ? 65 : 32} />
      <div style={{ minWidth: 0, flex: 1, maxWidth: isLarge ? undefined : maxWidth }}>
        <OpenName {...props}>
          <ContactName contact={contact} />
        </OpenName>
        {!hideCustomers && <Line>{customers.join(', ')}</Line>}
        <Line>{positions.textOf(contact)}</Line>
      </div>
    </Card>
  );
}

const WideCardRoom = styled('div')({ containerType: 'inline-size' });

/**
 * A card whose columns wrap: when narrow, telephone and e-mail stand below the name. The telephone number is never cut,
 * because people also dial it by hand.
 */
const WideCard = styled(Card)({
  display: 'grid',
  gridTemplate: '"avatar name name" auto ". level job" auto ". phone phone" auto ". mail mail" auto / 32px 1fr 1fr',
  gap: '0.5rem 0.75rem',
  '& > *': { minWidth: 0 },
  '@container (max-width: 20rem)': {
    gridTemplate: '"avatar name" auto ". level" auto ". job" auto ". phone" auto ". mail" auto / 32px 1fr',
  },
  '@container (min-width: 32rem)': {
    gridTemplate: '"avatar name level job" auto ". phone mail mail" auto / 32px 1.4fr 1fr 1fr',
  },
  '@container (min-width: 56rem)': {
    gridTemplate: '"avatar name level job phone mail" auto / 32px 1.3fr 1fr 1fr minmax(9rem, 1fr) 1.5fr',
  },
});

/** Lifts telephone and e-mail above the name's button, which covers the card. */
const Channel = styled('div')({
  zIndex: 1,
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minWidth: 0,
  fontSize: '0.875rem',
  '& svg': { flexShrink: 0, color: 'var(--text-tertiary)' },
  // Makes the link as tall as the gaps allow, for a thumb.
  '& a': { ...oneLine, padding: '0.5rem 0', margin: '-0.25rem 0' },
});

/** A contact as a wide row, with telephone and e-mail. */
export function WideContactCard(props: ContactCardProps) {
  const { contact, positions } = props;
  const { t } = useTranslation();
  const position = positions.textOf(contact);
  // Left empty at the Norvane client, whose job is the position that shows already.
  const job = positions.isNorvane && contact.job ? ' ' : contact.job;
  const captioned = (label: string, gridArea: string, value?: string | null) => (
    <InfoLine
      label={t(label)}
      value={value || t('not-filled-out')}
      isEmpty={!value}
      wraps
      style={{ gridArea, alignSelf: 'start', fontSize: '0.875rem' }}
    />
  );

  return (
    <WideCardRoom>
      <WideCard data-selected={props.isSelected}>
        <ContactAvatar contact={contact} size={32} />
        <div style={{ gridArea: 'name', minWidth: 0 }}>
          <OpenName {...props}>
            <ContactName contact={contact} twoLines />
          </OpenName>
        </div>
        {captioned('level', 'level', position)}
        {captioned('position', 'job', job)}
        <Channel style={{ gridArea: 'phone' }}>
          <PhoneIcon fontSize="small" />
          <ContactChannelLink kind="tel" value={contact.phone} />
        </Channel>
        <Channel style={{ gridArea: 'mail' }}>
          <MailIcon fontSize="small" />
          <ContactChannelLink kind="mailto" value={contact.email} />
        </Channel>
      </WideCard>
    </WideCardRoom>
  );
}
