import Typography from '@mui/material/Typography';
import { useIsTablet } from '../../../controls/breakpoints';
import { ProductPicture } from '../ProductPicture';
import { FactGroup, PeriodGroups } from './FactGroups';
import { ProductSheetPage, type ProductSheetProps } from './ProductSheetPage';
import type { FactName } from './productFacts';

const groups: FactName[][] = [
  ['code', 'ean'],
  ['trademark', 'manufacturer'],
  ['price', 'vat'],
  ['width', 'height', 'depth'],
  ['grossWeight', 'netWeight'],
];

/** The product sheet in one column, as store checks open it. */
export function ProductDetailPanel(props: ProductSheetProps) {
  const isTablet = useIsTablet();
  return (
    <ProductSheetPage {...props} title={(product) => product?.name ?? ''}>
      {(product) => (
        <div style={{ display: 'flex', flexDirection: 'column', gap: '0.75rem', width: isTablet ? '50%' : undefined }}>
          <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 700 }}>
            {product.name}
          </Typography>
          <ProductPicture
            pictureKey={props.prdCode}
            size={isTablet ? 300 : 250}
            height={isTablet ? '20rem' : '15rem'}
          />
          {groups.map((names) => (
            <FactGroup key={names[0]} product={product} names={names} isPanel />
          ))}
          <PeriodGroups product={product} isPanel />
        </div>
      )}
    </ProductSheetPage>
  );
}
