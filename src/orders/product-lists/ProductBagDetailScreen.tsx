import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { PrivateListScreen, RemoveEntryButton } from '../../shell/private-lists/PrivateListScreen';
import { useOpenList } from '../../shell/private-lists/useOpenList';
import { BagPicture } from './BagPicture';
import { productsOfBag } from './productBagRecord';
import { fetchProductBag, removeProductFromBag } from './productBagRequests';

const Rows = styled('ul')({ margin: 0, padding: '0 1rem', borderRadius: '0.5rem', background: '#fff' });

const Row = styled('li')({
  display: 'grid',
  gridTemplateColumns: '3.5rem minmax(0, 1fr) 2.75rem',
  alignItems: 'center',
  columnGap: '1rem',
  padding: '0.75rem 0',
  '&:not(:first-of-type)': { borderTop: '1px solid var(--divider)' },
});

/** One of the user's product lists, out of which products are taken. */
export function ProductBagDetailScreen() {
  const { t } = useTranslation();
  const { id_resource: id = '' } = useParams();
  const open = useOpenList(`product-bag/${id}`, () => fetchProductBag(id));
  const products = useMemo(() => productsOfBag(open.answer), [open.answer]);

  return (
    <PrivateListScreen title={t('product-bag-detail')} open={open} entries={products} listName="productList">
      {(page) => (
        <>
          <Typography variant="body2" sx={{ padding: '1rem 0', textAlign: 'end' }}>
            {t('products-count', { count: products.length })}
          </Typography>
          {products.length === 0 && <EmptyState icone={ResourceKind.Produit} />}
          <Rows>
            {page.map((product) => (
              <Row key={`${product['prd-code']} ${products.indexOf(product)}`}>
                <BagPicture prdCode={product['prd-code']} size={160} side="3.5rem" />
                <div>
                  <Typography sx={{ fontWeight: 700 }}>{product.name}</Typography>
                  <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
                    {product['prd-code']}
                  </Typography>
                </div>
                <RemoveEntryButton
                  name={product.name}
                  remove={() => open.remove((bag) => removeProductFromBag(bag, product['prd-code']))}
                />
              </Row>
            ))}
          </Rows>
        </>
      )}
    </PrivateListScreen>
  );
}
