import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import type { ProductRecord } from '../../../core/records/product';
import { ProductPicture } from '../ProductPicture';
import { FactGroup, FactHeading, PeriodGroups } from './FactGroups';
import { ProductSheetPage, type ProductSheetProps } from './ProductSheetPage';

const Card = styled('div')(({ theme }) => ({
  display: 'grid',
  flex: '1 0 auto',
  alignContent: 'start',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: '1rem',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '75rem',
  margin: '0 auto',
  padding: '1rem',
  borderRadius: 8,
  background: '#fff',
  boxShadow: '0 1px 4px #0000001a',
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', padding: '1.5rem' },
}));

/** One product in full, as a page over the screen. */
export function ProductSheetOverlay(props: ProductSheetProps) {
  const { t } = useTranslation();
  return (
    <ProductSheetPage {...props} title={() => t('product-sheet')} isGrey>
      {(product) => <ProductDetail product={product} />}
    </ProductSheetPage>
  );
}

function ProductDetail({ product }: { product: ProductRecord }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const picture = (
    <ProductPicture
      pictureKey={product['prd-code']}
      size={isTablet ? 300 : 250}
      height={isTablet ? 'clamp(8rem, 100dvh - 15rem, 20rem)' : '15rem'}
    />
  );
  return (
    <Card>
      {!isTablet && picture}
      <div style={{ display: 'flex', flexDirection: 'column', gap: '0.75rem' }}>
        <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 700 }}>
          {product.name}
        </Typography>
        <FactGroup product={product} names={['code', 'ean']} />
        <FactGroup product={product} names={['price', 'vat']} />
        <FactGroup product={product} names={['trademark', 'manufacturer']} />
        <FactHeading>{t('additional-information')}</FactHeading>
        <FactGroup product={product} names={['width', 'height', 'depth']} />
        <FactGroup product={product} names={['grossWeight', 'netWeight']} />
        <FactHeading>{t('period')}</FactHeading>
        <PeriodGroups product={product} />
      </div>
      {isTablet && picture}
    </Card>
  );
}
