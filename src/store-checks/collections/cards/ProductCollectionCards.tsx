import { styled } from '@mui/material/styles';
import type { PropsWithChildren } from 'react';
import { StatusStripeCard } from '../../../controls/cards/StatusStripeCard';
import { InitialsAvatar } from '../../../controls/InitialsAvatar';
import { fetchCustomer } from '../../../core/customers/customers';
import { useRead } from '../../../core/reading/useRead';
import { useAppSelector } from '../../../core/store/appStore';
import { joinOrNull } from '../../../core/values/objects';
import { ownerName } from '../../../core/values/people';
import { collectionStatusStyle } from '../collectionKinds';
import type { CollectionRecord } from '../collectionRecords';
import { CollectionMenu } from './CollectionMenu';
import {
  BrandAndType,
  CardLine,
  CardNote,
  type CollectionCardProps,
  CollectionStatusPill,
  DateLink,
} from './cardParts';

interface ProductCollectionCardProps extends CollectionCardProps {
  isHomePage?: boolean;
  modeList?: boolean;
}

/**
 * The first part of the address at which these cards open a check. They do not know its type, but the screen there
 * follows it.
 */
const ROUTE = 'collection-4p';

const End = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'flex-end', gap: '0.25rem' });

const Columns = styled('div')({
  display: 'grid',
  alignItems: 'center',
  gap: '0.25rem 0.5rem',
  // The date stays whole, and a long status is cut beside it.
  gridTemplate: '"date end end" "brand brand author" / minmax(5.5rem, 1fr) minmax(0, auto) minmax(0, auto)',
  // A narrow card shows only the author's initials: his name would cut the brand's.
  '@container (width < 34rem)': { '& .author p': { display: 'none' } },
  '@container (min-width: 34rem)': {
    gridTemplate: '"date brand author end" / minmax(0, 6fr) minmax(0, 5fr) minmax(0, 5fr) minmax(10.5rem, 5fr)',
  },
});

function Frame({ collection, $divider, isHomePage, children }: PropsWithChildren<ProductCollectionCardProps>) {
  const customer = useRead(isHomePage && collection['cmr-uid'], fetchCustomer).answer;
  return (
    <StatusStripeCard $statusColor={collectionStatusStyle(collection).color ?? 'transparent'} $divider={$divider}>
      <div style={{ padding: '0.5rem 0' }}>
        {isHomePage && <CardLine style={{ minHeight: '1.5rem', fontWeight: 700 }}>{customer?.name}</CardLine>}
        {children}
      </div>
    </StatusStripeCard>
  );
}

function Author({ collection, showName }: { collection: CollectionRecord; showName?: boolean }) {
  if (!collection['usr-uid']) return null;
  const name = ownerName(collection);
  return <InitialsAvatar numberId={collection['usr-uid']} name={name} showName={showName} />;
}

/** The card's menu. Greyed on a colleague's check; missing on the user's own once it can no longer be deleted. */
function Menu(props: CollectionCardProps) {
  const { collection } = props;
  const isOwn = useAppSelector(({ user }) => String(collection['usr-uid']) === user.usrUid);
  if (isOwn && !collection['@can-delete']) return <span style={{ flexShrink: 0, width: 44 }} />;
  return <CollectionMenu {...props} disabled={!isOwn} confirmText="delete" />;
}

export function ProductCollectionCard(props: ProductCollectionCardProps) {
  const { collection } = props;
  return (
    <Frame {...props}>
      <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
        <div style={{ flex: 1, minWidth: 0 }}>
          <DateLink collection={collection} route={ROUTE} />
          <BrandAndType collection={collection} />
        </div>
        <End>
          {props.modeList && <Author collection={collection} />}
          <CollectionStatusPill collection={collection} />
          <Menu {...props} />
        </End>
      </div>
      <CardNote>{collection.note}</CardNote>
    </Frame>
  );
}

export function ProductCollectionBigCard(props: ProductCollectionCardProps) {
  const { collection } = props;
  return (
    <div style={{ containerType: 'inline-size' }}>
      <Frame {...props}>
        <Columns>
          <div style={{ gridArea: 'date' }}>
            <DateLink collection={collection} route={ROUTE} />
            <CardLine style={{ fontWeight: 700 }}>{joinOrNull(collection['dtb-id'], collection.uid)}</CardLine>
            <CardNote>{collection.note}</CardNote>
          </div>
          <div style={{ gridArea: 'brand' }}>
            <BrandAndType collection={collection} />
          </div>
          <div className="author" style={{ gridArea: 'author', paddingRight: '0.5rem' }}>
            <Author collection={collection} showName />
          </div>
          <End style={{ gridArea: 'end' }}>
            <CollectionStatusPill collection={collection} />
            <Menu {...props} />
          </End>
        </Columns>
      </Frame>
    </div>
  );
}
