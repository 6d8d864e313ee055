import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { memo, useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { EmptyText } from '../../../controls/EmptyText';
import { FormInput } from '../../../controls/forms/FormInput';
import { CollapsibleSection } from '../../../controls/sections/CollapsibleSection';
import { toArray } from '../../../core/server/envelope';
import { useDraft } from '../../../core/store/drafts';
import { shallowEqual } from '../../../core/values/objects';
import { ProductPicture } from '../../../orders/products/ProductPicture';
import { ProductSheetOverlay } from '../../../orders/products/sheet/ProductSheetOverlay';
import type { MarketingContractRecord, OperationAction, OperationProduct } from '../marketingRecords';
import type { OpenAgreement } from './OpenAgreement';
import { mergedProducts, type Volume, type VolumeCells, type VolumesDraft, volumeCells } from './volumes';

interface ContractProductVolumeSectionProps {
  action: OperationAction | undefined;
  /** Like `mkoct` missing until the customer is signed up. */
  agreement?: OpenAgreement;
  mkoct?: MarketingContractRecord;
}

/** The products of an action, with the volumes that the user can see or type at the agreement's status. */
export function ContractProductVolumeSection({ action, agreement, mkoct }: ContractProductVolumeSectionProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const [prdCodeDetail, setPrdCodeDetail] = useState<string>();
  const { draft } = useDraft<VolumesDraft | undefined>(agreement?.volumesDraftName ?? '', undefined);
  const offered = action?.products;
  const products = mkoct ? mergedProducts(toArray(offered), mkoct, draft) : toArray(offered);
  const cells = agreement ? volumeCells(mkoct?.status, agreement.isEditing) : {};
  const setVolume = useCallback(
    (prdCode: string, volume: Volume, value: number) => agreement?.setVolume(toArray(offered), prdCode, volume, value),
    [agreement, offered],
  );

  return (
    <>
      <CollapsibleSection
        title={t(mkoct ? 'details-of-realised-action' : 'products-volume')}
        count={products.length}
        hideCount={products.length === 0}
      >
        {products.length === 0 && <EmptyText />}
        {products.map((product) => (
          <OperationProductVolumeLine
            key={product['prd-code']}
            product={product}
            {...cells}
            isTablet={isTablet}
            setVolume={setVolume}
            openSheet={setPrdCodeDetail}
          />
        ))}
      </CollapsibleSection>
      {prdCodeDetail && (
        <ProductSheetOverlay
          prdCode={prdCodeDetail}
          setShowDetail={() => setPrdCodeDetail(undefined)}
          hideAddToListBtn
          backButtonText={t(mkoct ? 'mko-contract' : 'mko-operation')}
        />
      )}
    </>
  );
}

const Line = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '1rem',
  padding: '0.5rem 0',
  '&:not(:last-child)': { borderBottom: '1px solid var(--divider)' },
});

const Cells = styled('div')(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.25rem 1.5rem',
  marginTop: '0.5rem',
  '& > *': { [theme.breakpoints.up('xl')]: { width: '10rem' } },
}));

const volumeTexts = [
  ['qty', 'volume-traded'],
  ['n1', 'observed-volume'],
] as const;

interface LineProps extends VolumeCells {
  product: OperationProduct;
  isTablet: boolean;
  setVolume: (prdCode: string, volume: Volume, value: number) => void;
  openSheet: (prdCode: string) => void;
}

/** Compares products by their fields: each change creates all of them anew, but must re-render only its own line. */
const isSameLine = ({ product: before, ...others }: LineProps, { product: after, ...next }: LineProps) =>
  shallowEqual({ ...before }, { ...after }) && shallowEqual(others, next);

const OperationProductVolumeLine = memo(function OperationProductVolumeLine(props: LineProps) {
  const { product, isTablet, setVolume, openSheet } = props;
  const { t } = useTranslation();
  const { 'prd-code': code, 'prd-name': name } = product;
  return (
    <Line role="group" aria-label={name}>
      <ButtonBase aria-label={`${t('product-sheet')} : ${name}`} onClick={() => openSheet(code)}>
        <ProductPicture pictureKey={code} width={isTablet ? '120px' : '80px'} height={isTablet ? '100px' : '96px'} />
      </ButtonBase>
      <div style={{ minWidth: 0 }}>
        <Typography sx={{ fontWeight: 700 }}>{name}</Typography>
        <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
          {product['prd-ean-code']}
        </Typography>
        <Cells>
          {volumeTexts.map(
            ([volume, text]) =>
              props[volume] && (
                <div key={volume}>
                  <Typography variant="body2" sx={{ color: 'var(--text-secondary)' }}>
                    {t(text)}
                  </Typography>
                  {props[volume] === 'input' ? (
                    <FormInput
                      inputType="number"
                      label={t(text)}
                      value={product[volume] ?? 0}
                      step={1}
                      minimalValue={0}
                      isBig={isTablet}
                      customMargin="0.25rem 0"
                      changed={(value) => setVolume(code, volume, value)}
                    />
                  ) : (
                    <Typography sx={{ marginTop: '0.25rem', fontWeight: 700 }}>{product[volume] ?? 0}</Typography>
                  )}
                </div>
              ),
          )}
        </Cells>
      </div>
    </Line>
  );
}, isSameLine);
