import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { useContext, useMemo } from 'react';
import { useIsTablet } from '../../controls/breakpoints';
import { CardRows, LongList } from '../../controls/cards/CardRows';
import { useAppSelector } from '../../core/store/appStore';
import { upTo } from '../../core/values/objects';
import { ContactCard, WideContactCard } from './ContactCard';
import { sortContacts } from './contactNames';
import type { ContactRecord } from './contactRecord';
import { useContactPositions } from './useContactPositions';

interface ContactCardGridProps {
  contactList: ContactRecord[];
  loading?: boolean;
  /** The largest number of cards, or placeholders, to show. */
  displayCount?: number;
  forceSmallSize?: boolean;
  forceOnePerLine?: boolean;
  /** Called on a click on a contact, in place of opening his screen. */
  setSelectedContact?: (contact: ContactRecord) => void;
  selectedContact?: ContactRecord;
  noRedirection?: boolean;
  hideCustomers?: boolean;
  /** Shows wide rows, with telephone and e-mail. */
  moreInfos?: boolean;
  noDivider?: boolean;
  /** Set for a list within a page: its placeholders take no more room than they need. */
  inline?: boolean;
  /** The largest width of the names, on small cards. */
  maxWidth?: string;
}

const Grid = styled('ul')<{ $columns: number }>(({ $columns }) => ({
  display: 'grid',
  gridTemplateColumns: `repeat(${$columns}, minmax(0, 1fr))`,
  margin: 0,
  padding: 0,
  listStyle: 'none',
}));

const Entry = styled('li')({
  // Skips the rendering of contacts out of sight, because a shop can have very many. Not set for a short list within a
  // page: the height of unseen contacts is a guess, so what follows the list would jump away under the finger.
  '&[data-many="true"]': { contentVisibility: 'auto', containIntrinsicSize: 'auto 78px' },
  '&[data-divided="true"]': { borderBottom: '1px solid var(--divider)' },
});

/** Lists contacts as cards, in the configured order. */
export function ContactCardGrid(props: ContactCardGridProps) {
  const { contactList, loading, displayCount, selectedContact, noDivider, moreInfos } = props;
  const sort = useAppSelector((state) => state.user.config.contact.sort);
  const positions = useContactPositions();
  const isTablet = useIsTablet();
  const sorted = useMemo(() => sortContacts(contactList, sort), [contactList, sort]);
  const isLong = useContext(LongList) !== undefined;
  const columns = isTablet && !props.forceOnePerLine ? 2 : 1;

  if (loading) return <Placeholders {...props} columns={columns} isLarge={isTablet && !props.forceSmallSize} />;

  const shown = sorted.slice(0, displayCount);
  const lastRow = shown.length - (shown.length % columns || columns);
  const Card = moreInfos ? WideContactCard : ContactCard;
  const entryOf = (contact: ContactRecord, place: number) => (
    <Entry
      key={contact['id-resource']}
      as={isLong ? 'div' : 'li'}
      data-many={!displayCount && !isLong}
      data-divided={!noDivider && place < lastRow}
    >
      <Card
        contact={contact}
        positions={positions}
        select={props.setSelectedContact}
        isSelected={selectedContact !== undefined && contact['@href'] === selectedContact['@href']}
        noRedirection={props.noRedirection}
        hideCustomers={props.hideCustomers}
        forceSmallSize={props.forceSmallSize}
        maxWidth={props.maxWidth}
      />
    </Entry>
  );
  return isLong ? <CardRows records={shown}>{entryOf}</CardRows> : <Grid $columns={columns}>{shown.map(entryOf)}</Grid>;
}

interface PlaceholdersProps extends ContactCardGridProps {
  columns: number;
  isLarge: boolean;
}

function Placeholders({ displayCount = 24, noDivider, inline, columns, isLarge }: PlaceholdersProps) {
  const size = isLarge ? 65 : 45;
  return (
    <Grid $columns={columns} aria-busy style={{ minHeight: inline ? undefined : 'var(--below-header)' }}>
      {upTo(displayCount).map((place) => (
        <Entry key={place} data-divided={!noDivider}>
          <div style={{ display: 'flex', alignItems: 'center', gap: '0.75rem', padding: '0.5rem 0.75rem' }}>
            <Skeleton variant="circular" width={size} height={size} sx={{ flexShrink: 0 }} />
            <div style={{ flex: 1 }}>
              <Skeleton width="60%" />
              <Skeleton width="45%" />
              <Skeleton width="30%" />
            </div>
          </div>
        </Entry>
      ))}
    </Grid>
  );
}
