import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { fewLines, oneLine } from '../../controls/oneLine';
import { PrivateListLink, PrivateListMenu } from '../../controls/private-lists/PrivateListsPanel';
import { useElementSize } from '../../core/page/useElementSize';
import { logError } from '../../core/server/envelope';
import { pathPart } from '../../core/server/urls';
import { formatLongDate } from '../../core/values/dates';
import { BagPicture } from './BagPicture';
import { type ProductBagEntry, type ProductBagRecord, productBagDate, productsOfBag } from './productBagRecord';
import { fetchProductBag } from './productBagRequests';

interface ProductBagCardProps {
  bag: ProductBagRecord;
  edit: () => void;
  remove: () => void;
}

const productBagThumbnailCount = 7;
/** Pixels of a picture, and between two. */
const SIDE = 64;
const GAP = 12;

const Card = styled('li')({
  position: 'relative',
  padding: '0.5rem 0 0.75rem',
  fontSize: 14,
  color: 'var(--text-secondary)',
  '&:not(:first-of-type)': { borderTop: '1px solid var(--divider)' },
});

/** The list's name and date. The date goes below a name that needs the room. */
const Head = styled('div')({
  display: 'flex',
  flex: 1,
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  alignItems: 'baseline',
  columnGap: '1rem',
  minWidth: 0,
});

/** The row of pictures. Those that find no room wrap into a second row, which is cut off. */
const Pictures = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: GAP,
  height: '6rem',
  overflow: 'hidden',
  pointerEvents: 'none',
});

const Caption = styled('div')({
  ...fewLines(2),
  height: '1.75rem',
  marginTop: '0.25rem',
  fontSize: 11,
  lineHeight: '0.875rem',
});

/** Reads the products of a list, which the request for all lists leaves out. Stays empty when they cannot be read. */
function useProductsOf(bag: ProductBagRecord) {
  const [products, setProducts] = useState<ProductBagEntry[]>([]);
  useEffect(() => {
    let isWanted = true;
    fetchProductBag(bag['id-resource']).then((whole) => isWanted && setProducts(productsOfBag(whole)), logError);
    return () => {
      isWanted = false;
    };
  }, [bag]);
  return products;
}

/** One of the user's lists with its first products; a tap anywhere opens it. */
export function ProductBagCard({ bag, edit, remove }: ProductBagCardProps) {
  const { t, i18n } = useTranslation();
  const products = useProductsOf(bag);
  const date = productBagDate(bag);
  const [pictures, { width }] = useElementSize();
  const room = width ? Math.floor((width + GAP) / (SIDE + GAP)) : productBagThumbnailCount;
  const more = products.length - Math.min(room, productBagThumbnailCount);
  return (
    <Card>
      <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
        <Head>
          <PrivateListLink to={`/product-bag/${pathPart(bag['id-resource'])}`}>{bag.name}</PrivateListLink>
          {date && <span style={{ fontSize: 12 }}>{formatLongDate(date, i18n.language, true)}</span>}
        </Head>
        <PrivateListMenu name={bag.name} edit={edit} remove={remove} />
      </div>
      {bag.note && <div style={oneLine}>{bag.note}</div>}
      {products.length > 0 && (
        <div style={{ display: 'flex', gap: '0.75rem', marginTop: '0.5rem' }}>
          <Pictures ref={pictures}>
            {products.slice(0, productBagThumbnailCount).map((product, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a list may hold a product twice
              <div key={place} style={{ width: SIDE }}>
                <BagPicture prdCode={product['prd-code']} size={250} side={`${SIDE}px`} />
                <Caption>{product.name}</Caption>
              </div>
            ))}
          </Pictures>
          <span style={{ fontSize: 12, lineHeight: '4rem', whiteSpace: 'nowrap' }}>
            {more > 0 ? t('more-products-count', { count: more }) : t('products-count', { count: products.length })}
          </span>
        </div>
      )}
    </Card>
  );
}
