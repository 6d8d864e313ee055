import OfferIcon from '@mui/icons-material/LocalOfferOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { lineFreeQty, orderLineDiscount } from '../../editing/orderAmounts';
import { FreeAndDiscountPopover, type FreeAndDiscountProps } from './FreeAndDiscountPopover';
import { NeedComputeIcon } from './NeedComputeIcon';

interface FreeAndDiscountSummaryProps extends FreeAndDiscountProps {
  /** True when the line has changed since its discount was computed: an icon then shows in place of the discount. */
  discountNeedCompute?: boolean;
  /** True for a line of one delivery, false for the sum of all. */
  isSubOrder?: boolean;
}

const Summary = styled('button')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.75rem',
  minHeight: 44,
  padding: '0.125rem 0.5rem',
  border: '1px solid var(--medium-grey)',
  borderRadius: 8,
  font: 'inherit',
  fontSize: '0.75rem',
  textAlign: 'start',
  color: 'var(--text-secondary)',
  background: 'none',
  cursor: 'pointer',
  '& b': { fontSize: '0.875rem' },
  '@container (max-width: 20.5rem)': { '& > svg': { display: 'none' } },
});

/** The discount, or the free cases. Where the line is narrow, the amount goes below its percentage. */
const Half = styled('span')({ display: 'grid', '& b': { whiteSpace: 'nowrap' } });

const icon = <OfferIcon style={{ fontSize: '1.125rem' }} />;

/** The line's discount and free cases in short. A tap opens the popover with all levels. */
export function FreeAndDiscountSummary({
  discountNeedCompute,
  isSubOrder = true,
  ...props
}: FreeAndDiscountSummaryProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const { line = {} } = props;
  const freeQty = lineFreeQty(line);
  const isEmpty = !freeQty && !([1, 2, 3] as const).some((level) => Number(line[`discount${level}-percent`]));
  if (isEmpty && !props.canModify) return null;
  const { discount, discountPercent } = orderLineDiscount(line);

  return (
    <>
      <Summary
        type="button"
        aria-haspopup="dialog"
        onClick={(event) => setAnchor(event.currentTarget)}
        style={isSubOrder ? undefined : { borderColor: 'transparent' }}
      >
        {isEmpty ? (
          t('free-and-discount')
        ) : (
          <>
            <Half>
              {t('order-discount')}
              {discountNeedCompute ? (
                <NeedComputeIcon />
              ) : (
                <span>
                  <b>{discountPercent}</b> ({discount})
                </span>
              )}
            </Half>
            <Half>
              {t('free-qty')} <b>{freeQty}</b>
            </Half>
          </>
        )}
        {isSubOrder && icon}
      </Summary>
      {anchor && <FreeAndDiscountPopover {...props} anchor={anchor} close={() => setAnchor(null)} />}
    </>
  );
}
