import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { CompactColumn } from '../activities/compact/CompactColumn';
import { compactPageFrame } from '../activities/compact/CompactPage';
import { PageFrame } from '../activities/pages/PageFrame';
import type { Activities } from '../activities/useActivities';
import { ChainLogo } from '../cards/ChainLogo';
import { GmsCustomerDetails, PharmacyCustomerDetails } from '../details/ReadOnlyDetails';
import { useCustomerSubtitle } from '../sheet/useCustomerSubtitle';

const forms = new Map([
  ['Pharmacy', PharmacyCustomerDetails],
  ['GMS', GmsCustomerDetails],
]);

/**
 * The configured component for a customer's details. Undefined when the configured name is unknown: then there is no
 * details page.
 */
export const useDetailsForm = () =>
  forms.get(useAppSelector((state) => state.user.config.customer.customerDetailForm) ?? '');

/** A full page with all details of the customer, to read. */
export function CompactDetailsPage({ activities, customer }: { activities: Activities; customer: CustomerRecord }) {
  const Form = useDetailsForm();
  return (
    <PageFrame
      {...compactPageFrame}
      activities={activities}
      title={customer.name}
      subtitle={useCustomerSubtitle(customer)}
      logo={<ChainLogo customer={customer} />}
    >
      <CompactColumn data-testid="more-infos" style={{ paddingBlock: '0.5rem 1rem' }}>
        {Form && <Form customerObj={customer} />}
      </CompactColumn>
    </PageFrame>
  );
}
