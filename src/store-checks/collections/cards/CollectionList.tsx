import { styled } from '@mui/material/styles';
import type { PropsWithChildren } from 'react';
import { useIsTablet } from '../../../controls/breakpoints';
import { CardRows } from '../../../controls/cards/CardRows';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import type { CollectionRecord, CollectionTypeRecord } from '../collectionRecords';
import { CollectionCard } from './CollectionCard';
import { ProductCollectionBigCard, ProductCollectionCard } from './ProductCollectionCards';

interface ListProps {
  collectionList: CollectionRecord[];
}

const Grid = styled('div')<{ $columns: number }>(({ $columns }) => ({
  display: 'grid',
  gridTemplateColumns: `repeat(${$columns}, minmax(0, 1fr))`,
}));

function CollectionGrid({ collectionList, children }: PropsWithChildren<ListProps>) {
  if (collectionList.length === 0) return <EmptyState icone={ResourceKind.Collection} />;
  return <Grid $columns={1}>{children}</Grid>;
}

interface CollectionListProps extends ListProps {
  collectionTypeList: readonly CollectionTypeRecord[];
  noDivider?: boolean;
}

/** Store checks as cards of the compact screens, two side by side on a tablet. */
export function CollectionList(props: CollectionListProps) {
  const { collectionList, collectionTypeList, noDivider } = props;
  const columns = useIsTablet() ? 2 : 1;
  const rows = Array.from({ length: Math.ceil(collectionList.length / columns) }, (_, row) =>
    collectionList.slice(row * columns, (row + 1) * columns),
  );
  return (
    <CollectionGrid {...props}>
      <CardRows records={rows}>
        {(row, place) => (
          <Grid key={row[0]?.['id-resource']} $columns={columns}>
            {row.map((collection) => (
              <CollectionCard
                key={collection['id-resource']}
                {...{ collection, collectionTypeList }}
                $divider={!noDivider && place < rows.length - 1}
              />
            ))}
          </Grid>
        )}
      </CardRows>
    </CollectionGrid>
  );
}

interface ProductCollectionListProps extends ListProps {
  /** True for wide cards, which show each check as one row of columns. */
  bigCard?: boolean;
  /** True when the small cards show their author too. */
  modeList?: boolean;
  /** True when each card names its customer. */
  isHomePage?: boolean;
}

/** Store checks on wide screens and on the home screen. Compact screens use `CollectionList`. */
export function ProductCollectionList(props: ProductCollectionListProps) {
  const { collectionList, modeList, isHomePage } = props;
  const Card = props.bigCard ? ProductCollectionBigCard : ProductCollectionCard;
  return (
    <CollectionGrid {...props}>
      {collectionList.map((collection, index) => (
        <Card
          key={collection['id-resource']}
          {...{ collection, modeList, isHomePage }}
          $divider={index < collectionList.length - 1}
        />
      ))}
    </CollectionGrid>
  );
}
