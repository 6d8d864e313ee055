import { useTranslation } from 'react-i18next';
import { ReportFrame } from '../../../controls/ReportFrame';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { reviewAddress } from './reviewAddress';

/** A report with the customer's figures, from an outside reporting service. */
export function CustomerReview({ customer }: { customer: CustomerRecord }) {
  const { t } = useTranslation();
  const template = useAppSelector((state) => state.user.config.kpiCustomer.powerBIUrl);
  return <ReportFrame title={t('customer-revue')} address={reviewAddress(template, customer)} />;
}
