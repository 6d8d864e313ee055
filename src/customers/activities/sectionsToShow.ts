import type { Activities } from './useActivities';

/**
 * The sections of an overview. When the customer cannot be read, leaves out those that need him, because they would
 * load for ever.
 */
export const sectionsToShow = ({ kinds }: Activities, isCustomerUnreadable: boolean) =>
  isCustomerUnreadable ? kinds.filter(({ needsCustomer }) => !needsCustomer) : kinds;
