import type { CustomerRecord, CustomerShelfRecord } from '../../core/records/customer';
import type { UserRecord } from '../../core/records/user';
import { childrenByRel } from '../../core/server/envelope';

/** What the user may add at a customer. */
export interface CustomerRights {
  /** Pictures, and notes too. */
  media: boolean;
  contact: boolean;
  visit: boolean;
  order: boolean;
  /** A store check; which kinds of it are offered is the server's to say. */
  collection: boolean;
  litigation: boolean;
  planogram: boolean;
}

/** Orders blocked; orders and deliveries blocked. */
const blockedOrderStates = [1, 3];

/**
 * Nothing is allowed before the customer is known, and on a visit nothing once it is over.
 * @param isOpen whether the visit is, on a visit's screen
 */
export function customerRights(
  customer: CustomerRecord | undefined,
  slfUid: number | undefined,
  user: UserRecord | null,
  isOpen = true,
): CustomerRights {
  const can = (action: 'call' | 'collect' | 'contact' | 'media' | 'order' | 'plano') =>
    isOpen && customer?.[`@can-${action}`] === 'true';
  const isOnShelf = slfUid !== undefined && (customer?.['mtl-cmr-shelf'] ?? []).includes(slfUid);
  const orderState = childrenByRel<CustomerShelfRecord>(customer, 'cmr-shelf')[0]?.['order-state'] ?? 0;
  return {
    media: can('media'),
    contact: can('contact') && isOnShelf,
    visit: can('call') && isOnShelf,
    order: can('order') && !blockedOrderStates.includes(orderState),
    collection: can('collect'),
    litigation: isOpen && Boolean(user?.['@can-litigation']) && isOnShelf,
    planogram: can('plano'),
  };
}
