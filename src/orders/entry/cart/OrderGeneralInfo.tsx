import { useTranslation } from 'react-i18next';
import { InfoLine } from '../../../controls/InfoLine';
import { DeliveredCustomerField } from '../../../customers/selection/DeliveredCustomerField';
import { OrderStatusPill } from '../../OrderStatusPill';
import { useOrderCode } from '../OrderHeader';
import { onChangeCmr, onChangeCmrAddress } from '../state/headerActions';
import { useEntry, useEntryState, useHeaderField } from '../state/useOrderEntry';

/** The order's code, status, delivered customer and model. */
export function OrderGeneralInfo() {
  const { t } = useTranslation();
  const entry = useEntry();
  const canEdit = useEntryState((state) => state.canEdit);
  const ownModel = useHeaderField('orf-model');
  const modelName = useEntryState((state) => state.orfModel?.name) ?? ownModel?.name;
  const code = useOrderCode();
  const status = useHeaderField('status') ?? 0;
  const customer = useHeaderField('customer');
  const delivered = useHeaderField('customer-delivered');
  const channelUid = useHeaderField('cmrcn-uid');

  return (
    <>
      <h2 style={{ margin: '0.25rem 0', fontSize: '0.8125rem', fontWeight: 400, color: 'var(--text-tertiary)' }}>
        {t('general-info')}
      </h2>
      <div style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' }}>
        <b>{code}</b>
        <OrderStatusPill status={status} />
      </div>
      <DeliveredCustomerField
        value={delivered ? { ...delivered, '@rel': 'customer' } : undefined}
        valueChannel={channelUid ?? undefined}
        cmrForChannel={customer?.['cmr-uid']}
        canEdit={canEdit}
        onChangeCmr={(chosen) => onChangeCmr(entry, chosen)}
        onChangeCmrAddress={(channel) => onChangeCmrAddress(entry, channel)}
      />
      <InfoLine
        label={t('order-model')}
        value={modelName || t('not-filled-out')}
        isEmpty={!modelName}
        style={{ margin: '0.75rem 0' }}
      />
    </>
  );
}
