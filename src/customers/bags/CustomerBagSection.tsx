import { CustomerBagBanner } from './CustomerBagBanner';
import { CustomerBagListPanel } from './CustomerBagListPanel';
import { useCustomerBags } from './useCustomerBags';

/** The user's customer lists within his account. */
export const CustomerBagSection = () => (
  <>
    <CustomerBagBanner />
    <CustomerBagListPanel lists={useCustomerBags()} keepsPage />
  </>
);
