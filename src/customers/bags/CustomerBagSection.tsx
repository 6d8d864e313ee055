import { CustomerBagBanner } from './CustomerBagBanner';
import { CustomerBagListPanel } from './CustomerBagListPanel';
import { useCustomerBags } from './useCustomerBags';

/** The user's customer lists, as a section of the account screen. */
export const CustomerBagSection = () => (
  <>
    <CustomerBagBanner />
    <CustomerBagListPanel lists={useCustomerBags()} keepsPage />
  </>
);
