import type { CustomerTypeRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { ChainLogo } from './ChainLogo';
import { CustomerReview } from './CustomerReview';
import { SheetPage } from './SheetPage';
import type { CustomerSheet } from './useCustomerSheet';

/** The page of the sheet with the customer's figures. */
export function ReviewPage({ sheet }: { sheet: CustomerSheet }) {
  const { customer } = sheet;
  if (!customer) return null;
  const type = findByRel<CustomerTypeRecord>(customer, 'cmr-type')?.name;
  return (
    <SheetPage
      sheet={sheet}
      title={customer.name ?? ''}
      subtitle={[customer.code, type].filter(Boolean).join(' - ')}
      logo={<ChainLogo customer={customer} />}
      style={{ padding: 0 }}
    >
      <CustomerReview customer={customer} />
    </SheetPage>
  );
}
