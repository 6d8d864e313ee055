import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { useAppSelector } from '../../../core/store/appStore';
import { formatCurrency } from '../../../core/values/amounts';
import { roundToCents, totalPriceNoDiscount, totalQty } from '../../editing/orderAmounts';
import { useOrderState } from '../../editing/orderSlice';
import { NeedComputeIcon } from '../lines/NeedComputeIcon';
import { useEntryState, useHeaderField } from '../state/useOrderEntry';

const Totals = styled('dl')({
  margin: 0,
  fontSize: '0.8125rem',
  lineHeight: '1.25rem',
  color: 'var(--text-secondary)',
});

const Line = styled('div')({
  display: 'flex',
  justifyContent: 'space-between',
  gap: '0.5rem',
  '& dt': { display: 'flex', alignItems: 'center', gap: '0.25rem' },
  '& dd': { margin: 0, whiteSpace: 'nowrap' },
});

const TotalLine = styled(Line)({
  marginTop: '0.25rem',
  paddingTop: '0.25rem',
  borderTop: '1px dashed var(--btn-border-color)',
  fontSize: '1rem',
  fontWeight: 700,
  color: 'var(--text-primary)',
  '& small': { fontSize: '0.75rem', fontWeight: 500, color: 'var(--icon-need-compute)' },
});

/** The order's totals. */
export function OrderFooter() {
  const { t } = useTranslation();
  const showDeliveryCosts = useAppSelector(({ user }) => user.config.order.showDeliveryCosts);
  const isProvisional = useEntryState((state) => state.needComputePrice && state.canEdit);
  const price = useHeaderField('price') ?? 0;
  const deliveryCosts = useHeaderField('info-n2') ?? 0;
  const quantity = useOrderState(totalQty);
  const undiscounted = useOrderState(totalPriceNoDiscount);
  // "|| 0" also turns the -0 of a rounding into a plain 0.
  const discount = (undiscounted && roundToCents(roundToCents(undiscounted) - price)) || 0;

  return (
    <Totals>
      {showDeliveryCosts && (
        <Line>
          <dt>{t('delivery-costs')}</dt>
          <dd>{formatCurrency(deliveryCosts)}</dd>
        </Line>
      )}
      <Line>
        <dt>
          {t('total-discount')} {isProvisional && <NeedComputeIcon />}
        </dt>
        <dd>{formatCurrency(discount)}</dd>
      </Line>
      <Line>
        <dt>{t('total-qty')}</dt>
        <dd>{quantity}</dd>
      </Line>
      <TotalLine data-testid="order-total">
        <dt>
          {t('total-price')}
          {isProvisional && (
            <>
              <NeedComputeIcon />
              <small aria-hidden>{t('provisional')}</small>
            </>
          )}
        </dt>
        <dd>{formatCurrency(price)}</dd>
      </TotalLine>
    </Totals>
  );
}
