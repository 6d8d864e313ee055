import type { Activities } from './useActivities';

/** While the customer cannot be read, the sections that need him would wait for ever. */
export const sectionsToShow = ({ kinds }: Activities, isCustomerUnreadable: boolean) =>
  isCustomerUnreadable ? kinds.filter(({ needsCustomer }) => !needsCustomer) : kinds;
