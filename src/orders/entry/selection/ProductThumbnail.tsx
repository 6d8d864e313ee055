import type { ProductCaseRecord } from '../../../core/records/product';
import { ProductPicture } from '../../products/ProductPicture';

/** A product case in a table: picture, name and code. */
export const ProductThumbnail = ({
  prdCase,
}: {
  prdCase: Partial<Pick<ProductCaseRecord, 'name' | 'prd-code' | 'prdcs-code'>>;
}) => (
  <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
    <ProductPicture pictureKey={prdCase['prd-code'] ?? ''} width="70px" height="50px" />
    <div>
      <b>{prdCase.name}</b>
      <div style={{ fontSize: '0.75rem', color: 'var(--text-tertiary)' }}>{prdCase['prdcs-code']}</div>
    </div>
  </div>
);
