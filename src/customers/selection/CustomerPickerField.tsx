import EditIcon from '@mui/icons-material/Edit';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { pressable } from '../../controls/lists/pressable';
import type { CustomerRecord } from '../../core/records/customer';
import { CustomerCard } from '../cards/CustomerCard';
import { CustomerSelectionDialog } from './CustomerSelectionDialog';

interface CustomerPickerFieldProps {
  value?: CustomerRecord;
  changed: (customer: CustomerRecord) => void;
  /** The label of the empty field. */
  label: string;
  readonly?: boolean;
  /** The z-index of the dialog. */
  zIndex?: number;
  customMargin?: string;
  error?: boolean;
  /** Opens the dialog at once. */
  defaultShowValue?: boolean;
}

const Frame = styled('div')<{ $color?: string }>(({ $color }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: 44,
  padding: $color ? '0.5rem' : 0,
  border: $color && `2px solid ${$color}`,
  borderRadius: 3,
  cursor: $color ? 'pointer' : undefined,
}));

/** A form field for a customer. Shows him as a card, and opens a dialog to choose him. */
export function CustomerPickerField(props: CustomerPickerFieldProps) {
  const { value, changed, label, readonly, zIndex, customMargin = '1rem 0', error, defaultShowValue = false } = props;
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(defaultShowValue);
  const frameColor = value && error ? 'var(--error)' : 'var(--text-link)';

  return (
    <div style={{ margin: customMargin }}>
      {value && (
        <Typography variant="body2" style={{ color: 'var(--text-tertiary)' }}>
          {t('client')}
        </Typography>
      )}
      <Frame $color={readonly ? undefined : frameColor} {...(!readonly && pressable(() => setIsOpen(true)))}>
        <div style={{ flex: 1, minWidth: 0 }}>
          {value ? <CustomerCard customer={value} hideMapBtn disableLink /> : <EmptyField label={label} />}
        </div>
        {!readonly && <EditIcon sx={{ flexShrink: 0, fontSize: 18, color: 'var(--text-link)' }} />}
      </Frame>
      {!readonly && (
        <CustomerSelectionDialog
          $show={isOpen}
          setShow={setIsOpen}
          value={value}
          onChangeCmr={changed}
          zIndex={zIndex}
        />
      )}
    </div>
  );
}

function EmptyField({ label }: { label: string }) {
  const { t } = useTranslation();
  return (
    <>
      <Typography variant="body2" style={{ color: 'var(--text-tertiary)' }}>
        {label} <span style={{ color: 'var(--error)' }}>*</span>
      </Typography>
      <Typography>{t('choose-customer')}</Typography>
    </>
  );
}
