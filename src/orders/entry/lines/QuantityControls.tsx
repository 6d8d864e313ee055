import DeleteIcon from '@mui/icons-material/DeleteOutlined';
import { useTranslation } from 'react-i18next';
import { TouchIconButton } from '../../../controls/buttons/TouchIconButton';
import { FormInput } from '../../../controls/forms/FormInput';
import type { ProductCaseRecord } from '../../../core/records/product';

/** The step of a quantity field: quantities go by whole cases. */
export const quantityStep = (prdCase: ProductCaseRecord | null | undefined) => Number(prdCase?.['case-count']) || 1;

interface QuantityControlsProps {
  prdCase: ProductCaseRecord | null | undefined;
  quantity: number;
  onChange: (quantity: number) => void;
  /** Without it there is no delete button. */
  onDelete?: () => void;
  disabled?: boolean;
  isBig?: boolean;
}

/** The delete button and the number input of one line. */
export function QuantityControls({
  prdCase,
  quantity,
  onChange,
  onDelete,
  disabled,
  isBig = true,
}: QuantityControlsProps) {
  const { t } = useTranslation();
  const name = prdCase?.name ?? '';
  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', flexShrink: 0, minHeight: 44 }}>
      {onDelete && (
        <TouchIconButton aria-label={`${t('delete')} : ${name}`} onClick={onDelete}>
          <DeleteIcon />
        </TouchIconButton>
      )}
      <FormInput
        inputType="number"
        label={`${t('quantity')} : ${name}`}
        value={quantity}
        changed={onChange}
        step={quantityStep(prdCase)}
        minimalValue={0}
        disabled={disabled}
        isBig={isBig}
        customMargin="0"
      />
    </div>
  );
}

/** Shows the quantity as text, where it cannot be changed. */
export function QuantityText({ quantity }: { quantity: number }) {
  const { t } = useTranslation();
  return (
    <span style={{ whiteSpace: 'nowrap' }}>
      {t('quantity')} <b>{quantity}</b>
    </span>
  );
}
