import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { EmptyState } from '../../controls/lists/EmptyState';
import { tintUnderMouse } from '../../controls/lists/underMouse';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { ProductPicture } from '../products/ProductPicture';
import type { PrdCasesPage } from '../products/productCaseRequests';
import { productCodeOfCase, productOfCase } from '../products/productCases';

/** The most results that are listed. When there are more, the user had better type another digit. */
const mostResults = 10;

const Row = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: '1rem',
  width: '100%',
  padding: '0.5rem',
  borderBottom: '1px solid var(--divider)',
  textAlign: 'start',
  ...tintUnderMouse,
});

/** The product cases that a barcode has found. */
export function EanResults({ found, open }: { found: PrdCasesPage; open: (prdCode: string) => void }) {
  const { t } = useTranslation();
  if (found.totalCount > mostResults) return <EmptyState icone={ResourceKind.Produit} label={t('too-many-results')} />;
  return (
    <div style={{ width: '100%', maxWidth: '50rem', margin: '0 auto' }}>
      {found.prdCaseList.map((prdCase) => (
        <Row key={prdCase['prdcs-code']} onClick={() => open(productCodeOfCase(prdCase))}>
          <ProductPicture pictureKey={productCodeOfCase(prdCase)} size={200} width="5rem" height="5rem" />
          <div>
            <Typography sx={{ fontWeight: 700 }}>{prdCase.name}</Typography>
            <Typography variant="body2" sx={{ marginTop: '0.25rem', color: 'var(--text-tertiary)' }}>
              {productOfCase(prdCase)?.['ean-code']}
            </Typography>
          </div>
        </Row>
      ))}
    </div>
  );
}
