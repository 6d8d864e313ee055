import { useTranslation } from 'react-i18next';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { reviewAddress } from './reviewAddress';

/** The customer's figures, on the page of an outside reporting service. */
export function CustomerReview({ customer }: { customer: CustomerRecord }) {
  const { t } = useTranslation();
  const template = useAppSelector((state) => state.user.config.kpiCustomer.powerBIUrl);
  return (
    <iframe
      title={t('customer-revue')}
      src={reviewAddress(template, customer)}
      style={{
        display: 'block',
        width: '100%',
        height: 'calc(96vh - var(--header-height))',
        border: 0,
        background: '#fff',
      }}
    />
  );
}
