import BackIcon from '@mui/icons-material/ArrowBackIosNew';
import ButtonBase from '@mui/material/ButtonBase';
import Drawer from '@mui/material/Drawer';
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { shallowEqual } from 'react-redux';
import { TouchIconButton } from '../../../controls/buttons/TouchIconButton';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { fetchPrdCase } from '../../../core/products/products';
import { useRead } from '../../../core/reading/useRead';
import type { ProductCaseRecord } from '../../../core/records/product';
import { useAppSelector } from '../../../core/store/appStore';
import { formatCurrency } from '../../../core/values/amounts';
import { lineQuantity } from '../../editing/orderAmounts';
import { fetchProductInPlace } from '../../editing/orderRequests';
import { useOrderState } from '../../editing/orderSlice';
import { findOrderLineByPrdcsCode } from '../../editing/orderState';
import { ProductPicture } from '../../products/ProductPicture';
import { linePrice, productCodeOfCase } from '../../products/productCases';
import { ProductSheetOverlay } from '../../products/sheet/ProductSheetOverlay';
import { quantityStep } from '../lines/QuantityControls';
import { deliveriesOf } from '../state/deliveryActions';
import { useEntry, useEntryState } from '../state/useOrderEntry';
import { SubOrderQuantityRow } from './SubOrderQuantityRow';

const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  padding: '0.5rem',
  borderBottom: '1px solid var(--divider)',
  '& h2': { margin: 0, fontSize: '1.125rem' },
});

const CaseButton = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: '1rem',
  padding: '0.75rem 1rem',
  font: 'inherit',
  textAlign: 'start',
});

const Total = styled('div')({ display: 'flex', justifyContent: 'space-between', padding: '0.5rem 1rem' });

/** The panel of one product case: its quantity in every delivery, and a button to its product sheet. */
export function ProductLinePanel({ prdCaseList }: { prdCaseList: ProductCaseRecord[] }) {
  const { t } = useTranslation();
  const entry = useEntry();
  const code = useEntryState((state) => state.selectedPrdCaseCode);
  const [prdCodeDetail, setPrdCodeDetail] = useState<string>();
  const close = () => entry.set({ selectedPrdCaseCode: null });

  return (
    <>
      <Drawer
        anchor="right"
        open={code !== null}
        onClose={close}
        slotProps={{ paper: { 'aria-label': t('product-line'), sx: { width: { xs: '100%', sm: '60vw' } } } }}
      >
        <Head>
          <TouchIconButton aria-label={t('back')} onClick={close}>
            <BackIcon style={{ fontSize: 18 }} />
          </TouchIconButton>
          <h2>{t('product-line')}</h2>
        </Head>
        {code !== null && (
          <CaseQuantities
            key={code}
            code={code}
            offered={prdCaseList.find((prdCase) => prdCase['prdcs-code'] === code)}
            openSheet={(prdCode) => {
              setPrdCodeDetail(prdCode);
              close();
            }}
          />
        )}
      </Drawer>
      {prdCodeDetail && (
        <ProductSheetOverlay
          prdCode={prdCodeDetail}
          setShowDetail={() => setPrdCodeDetail(undefined)}
          hideAddToListBtn
          backButtonText={t('order')}
        />
      )}
    </>
  );
}

async function fetchCaseWithProduct(code: string) {
  const prdCase = await fetchPrdCase(code);
  return { prdCase, product: await fetchProductInPlace(productCodeOfCase(prdCase)) };
}

interface CaseQuantitiesProps {
  code: string;
  /** The case from the list of offered cases, if it is there: only that list has the agreed prices. */
  offered?: ProductCaseRecord;
  openSheet: (prdCode: string) => void;
}

function CaseQuantities({ code, offered, openSheet }: CaseQuantitiesProps) {
  const { t } = useTranslation();
  const entry = useEntry();
  const priceMode = useAppSelector(({ user }) => user.config.order.priceMode);
  const isReturn = useOrderState((order) => order.isReturn);
  const orderLine = useOrderState((order) => findOrderLineByPrdcsCode(code, Object.values(order.orderLines)));
  const deliveries = useOrderState((order) => deliveriesOf(order, entry.idOrder), shallowEqual);
  const { answer, failure, isLoading, retry } = useRead(code, fetchCaseWithProduct);
  const prdCase = offered ?? answer?.prdCase ?? orderLine?.sku;

  useEffect(() => {
    if (!isLoading) return;
    entry.cover();
    return () => entry.uncover();
  }, [isLoading, entry]);

  return (
    <>
      {prdCase && (
        <CaseButton onClick={() => openSheet(productCodeOfCase(prdCase))}>
          <ProductPicture pictureKey={code} width="80px" height="96px" />
          <span style={{ display: 'grid', gap: '0.125rem', fontSize: '0.875rem' }}>
            <b style={{ fontSize: '1rem', color: 'var(--primary)' }}>{prdCase.name}</b>
            <span>{code}</span>
            <span>{`${t('PCB')} : ${quantityStep(prdCase)}`}</span>
            <b>{formatCurrency(orderLine?.['std-price'] ?? linePrice(prdCase, priceMode))}</b>
          </span>
        </CaseButton>
      )}
      <Total>
        {t('total-qty')} <b>{orderLine && lineQuantity(orderLine, isReturn)}</b>
      </Total>
      <div style={{ flex: 1, overflowY: 'auto' }}>
        {isLoading && (
          <div style={{ padding: '1rem' }}>
            <ListSkeleton count={deliveries.length} />
          </div>
        )}
        {failure && <LoadFailure failure={failure} retry={retry} />}
        {answer &&
          deliveries.map((subOrder, index) => (
            <SubOrderQuantityRow
              key={subOrder['id-sub-order']}
              subOrder={subOrder}
              position={`${index + 1} ${t('of')} ${deliveries.length}`}
              prdCase={offered ?? answer.prdCase}
              product={answer.product}
            />
          ))}
      </div>
    </>
  );
}
