import { styled } from '@mui/material/styles';
import { BoldCardLink } from '../../../controls/cards/CardLink';
import { oneLine } from '../../../controls/oneLine';
import { Pill } from '../../../controls/Pill';
import { formatDayMonthYear } from '../../../core/values/dates';
import { collectionStatusStyle } from '../collectionKinds';
import type { CollectionRecord } from '../collectionRecords';

interface PartProps {
  collection: CollectionRecord;
}

/** The props that all cards of store checks share. */
export interface CollectionCardProps extends PartProps {
  $divider?: boolean;
}

export const CardLine = styled('div')({ ...oneLine, color: 'var(--text-primary)', lineHeight: '1.5rem' });

export const CardNote = styled(CardLine)({ color: 'var(--text-tertiary)', fontSize: '0.875rem' });

/** The name of a check for screen readers, which tells it from its neighbours in a list. */
export const collectionName = (collection: CollectionRecord) =>
  [formatDayMonthYear(collection.date), collection['brd-name'], collection['clntp-name']].filter(Boolean).join(', ');

/** The date, as the link that covers the whole card. */
export const DateLink = ({ collection, route }: PartProps & { route: string }) => (
  <BoldCardLink to={`/${route}/${collection['id-resource']}`} aria-label={collectionName(collection)}>
    {formatDayMonthYear(collection.date)}
  </BoldCardLink>
);

export const BrandAndType = ({ collection }: PartProps) => (
  <>
    <CardLine style={{ fontWeight: 600 }}>{collection['brd-name']}</CardLine>
    <CardLine style={{ fontSize: '0.875rem' }}>{collection['clntp-name']}</CardLine>
  </>
);

export function CollectionStatusPill({ collection }: PartProps) {
  const { color, text } = collectionStatusStyle(collection);
  return text ? <Pill text={text} color={color} /> : null;
}
