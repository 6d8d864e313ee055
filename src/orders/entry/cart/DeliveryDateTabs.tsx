import DeliveryIcon from '@mui/icons-material/LocalShippingOutlined';
import { useTranslation } from 'react-i18next';
import { SelectableChip } from '../../../controls/buttons/SelectableChip';
import { FormInput } from '../../../controls/forms/FormInput';
import { currentLanguage } from '../../../core/page/environment';
import { formatLongDate } from '../../../core/values/dates';
import { useEntry, useSelectedDelivery, useSubOrderDates } from '../state/useOrderEntry';

const mostChips = 6;

export const longDay = (date: string) => formatLongDate(date, currentLanguage(), true);

/** Chooses the delivery on display. */
export function DeliveryDateTabs() {
  const { t } = useTranslation();
  const entry = useEntry();
  const dates = [...new Set(useSubOrderDates())];
  const { selectedDate } = useSelectedDelivery();

  if (dates.length > mostChips) {
    return (
      <div style={{ display: 'flex', alignItems: 'flex-end', gap: '0.75rem', maxWidth: '20rem' }}>
        <DeliveryIcon style={{ marginBottom: 4, color: 'var(--text-tertiary)' }} />
        <FormInput
          inputType="select"
          label={t('delivery-of-order')}
          placeholder={t('all-deliveries')}
          options={dates.map((date) => ({ value: date, label: longDay(date) }))}
          value={selectedDate}
          changed={(date) => entry.set({ selectedDate: String(date) })}
          customMargin="0"
        />
      </div>
    );
  }
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', rowGap: '1rem', padding: '0.25rem 0' }}>
      {dates.map((date) => (
        <SelectableChip
          key={date}
          text={longDay(date)}
          selected={date === selectedDate}
          onClick={() => entry.set({ selectedDate: date })}
        />
      ))}
    </div>
  );
}
