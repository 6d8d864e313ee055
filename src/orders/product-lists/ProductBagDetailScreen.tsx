import DeleteIcon from '@mui/icons-material/Delete';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useMemo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { EmptyState } from '../../controls/lists/EmptyState';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { Pagination } from '../../controls/lists/Pagination';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useShortPages } from '../../controls/private-lists/useShortPages';
import { notify } from '../../core/page/notify';
import { inTurn } from '../../core/server/inTurn';
import { Screen } from '../../shell/screen/Screen';
import { useScreenRecord } from '../../shell/screen/useScreenRecord';
import { BagPicture } from './BagPicture';
import { type ProductBagEntry, type ProductBagRecord, productsOfBag } from './productBagRecord';
import { fetchProductBag, removeProductFromBag } from './productBagRequests';

const listTop = 'product-bag-top';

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
  const turn = `product-bag/${id}`;
  const {
    record: bag,
    failure,
    load,
    retry,
    setRecord,
  } = useScreenRecord(() => inTurn(turn, () => fetchProductBag(id)));
  const products = useMemo(() => productsOfBag(bag), [bag]);
  const { pageRecords, page, pageCount, showPage } = useShortPages(products);
  const entry = useMemo(
    () => ({ productList: { resource: products, xTotalCount: products.length, page } }),
    [products, page],
  );

  // A removal posts all the other products, so it starts from the answer to the one before.
  const lastSaved = useRef<ProductBagRecord>(undefined);
  const remove = (shown: ProductBagRecord, product: ProductBagEntry) =>
    inTurn(turn, async () => {
      lastSaved.current = await removeProductFromBag(lastSaved.current ?? shown, product['prd-code']);
      setRecord(lastSaved.current);
      notify('success', t('delete-confirmed'));
    }).catch((reason) => notify('error', reason));

  return (
    <Screen
      title={t('product-bag-detail')}
      screenTitle={bag?.name ?? ''}
      subtitle={bag?.note}
      hideBottomMenu
      hideSettings
      greyBg
      onFirstLoad={load}
      breadcrumbsState={entry}
    >
      {failure && <LoadFailure failure={failure} retry={retry} />}
      {bag && (
        <section id={listTop} style={{ paddingBottom: '1rem', scrollMarginTop: 'var(--header-height)' }}>
          <Typography variant="body2" sx={{ padding: '1rem 0', textAlign: 'end' }}>
            {t('products-count', { count: products.length })}
          </Typography>
          {products.length === 0 && <EmptyState icone={ResourceKind.Produit} />}
          <Rows>
            {pageRecords.map((product) => (
              <Row key={`${product['prd-code']} ${products.indexOf(product)}`}>
                <BagPicture prdCode={product['prd-code']} size={160} side="3.5rem" />
                <div>
                  <Typography sx={{ fontWeight: 700 }}>{product.name}</Typography>
                  <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
                    {product['prd-code']}
                  </Typography>
                </div>
                <IconButton
                  aria-label={`${t('delete')} : ${product.name}`}
                  // The second half of a double tap would take the product that has moved up.
                  onClick={({ detail }) => detail < 2 && void remove(bag, product)}
                  sx={{ width: 44, height: 44, color: 'var(--action)' }}
                >
                  <DeleteIcon />
                </IconButton>
              </Row>
            ))}
          </Rows>
          <Pagination
            curPage={page}
            totalPageNb={pageCount}
            handlePageChange={showPage}
            scrollToTopCustomId={listTop}
          />
        </section>
      )}
    </Screen>
  );
}
