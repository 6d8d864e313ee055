import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { FormInput } from '../../controls/forms/FormInput';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import { CustomerPickerField } from '../../customers/selection/CustomerPickerField';
import { visitMarks } from '../events/EventMarks';
import { FIELD_MARGIN, FormError } from '../events/eventFields';
import type { VisitTimes } from '../time/useVisitTimes';
import { VisitTimeFields } from './VisitTimeFields';

export type VisitFlags = Pick<VisitRecord, 'cll-important' | 'cll-with-rdv'>;

interface VisitFormFieldsProps {
  customer?: CustomerRecord;
  /** Without it the customer cannot be changed. */
  setCustomer?: (customer: CustomerRecord) => void;
  /** Whether the customer may be visited; missing while that is not known. */
  canCall?: boolean;
  type: string;
  setType: (type: string) => void;
  times: VisitTimes;
  flags: VisitFlags;
  /** Gets only the mark that changed. */
  changeFlag: (flag: VisitFlags) => void;
}

const FlagRow = styled('label')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: 44,
  cursor: 'pointer',
});

/** The fields of a visit that is created or changed. Its day is chosen in the calendar beside them. */
export function VisitFormFields(props: VisitFormFieldsProps) {
  const { customer, setCustomer, canCall, type, setType, times, flags, changeFlag } = props;
  const { t } = useTranslation();
  const { options = [] } = useAgendaEnum('CllType');

  return (
    <>
      <CustomerPickerField
        label={t('customer')}
        value={customer}
        changed={(picked) => setCustomer?.(picked)}
        readonly={!setCustomer}
        error={canCall === false}
        zIndex={1301}
      />
      <FormError text={canCall === false ? t('no-visit-permission-customer') : undefined} />
      <FormInput
        inputType="select"
        variant="standard"
        label={t('type')}
        options={options}
        value={type}
        changed={(value) => setType(String(value ?? ''))}
        customMargin={FIELD_MARGIN}
      />
      <VisitTimeFields times={times} />
      {visitMarks.map(({ field, text, Icon, color }) => (
        <FlagRow key={field}>
          <Icon style={{ color }} />
          <span style={{ flex: 1 }}>{t(text)}</span>
          <Switch
            checked={Boolean(Number(flags[field]))}
            onChange={(_, isOn) => changeFlag({ [field]: Number(isOn) })}
          />
        </FlagRow>
      ))}
      <FormError text={times.error} />
    </>
  );
}
