import { toList } from '../../lists';
import type { Fields } from '../../records';
import { SHELVES } from '../shelves';
import { LOCATION_OF_DRINKS } from './otherCustomers';
import {
  BUYING_GROUP,
  CUSTOMER_WHO_LEFT,
  CUSTOMER_WITH_CHANNELS,
  CUSTOMER_WITHOUT_ORDERS,
  CUSTOMER_WITHOUT_ORDERS_AND_DELIVERIES,
  REMARKABLE_CUSTOMERS,
} from './remarkableCustomers';

const POTENTIALS = [
  { name: 'A+', weight: 5, code: 'AP' },
  { name: 'A', weight: 4, code: 'A' },
  { name: 'B', weight: 3, code: 'B' },
  { name: 'C', weight: 2, code: 'C' },
];

const PAYMENT_LIMITS = ['30 jours', '45 jours', 'Comptant'];

/** The `order-state` of customers who get no orders, or neither orders nor deliveries. */
const ORDER_STATES: Record<number, number> = {
  [CUSTOMER_WITHOUT_ORDERS]: 1,
  [CUSTOMER_WITHOUT_ORDERS_AND_DELIVERIES]: 3,
};

/** The shelves on which a customer is worked: mostly groceries, for some drinks too, for a few drinks alone. */
function shelvesOf(uid: number): number[] {
  if (uid <= 1000 + REMARKABLE_CUSTOMERS.length) return [SHELVES.grocery];
  if (uid === LOCATION_OF_DRINKS) return [SHELVES.drinks, SHELVES.grocery];
  if (uid % 12 === 0) return [SHELVES.drinks];
  return uid % 5 === 0 ? [SHELVES.grocery, SHELVES.drinks] : [SHELVES.grocery];
}

/** Links a customer to his shelves, with what was agreed there. */
export function shelfLinks(uid: number): Fields[] {
  return shelvesOf(uid).map((shelf) => ({
    'slf-uid': shelf,
    'cmr-uid': uid,
    deleted: uid === CUSTOMER_WHO_LEFT,
    'order-state': ORDER_STATES[uid] ?? 0,
    'cmr-central-uid': uid === CUSTOMER_WITH_CHANNELS ? BUYING_GROUP : null,
    resource: [
      { '@rel': 'potential', ...POTENTIALS[uid % POTENTIALS.length] },
      { '@rel': 'payment-limit', name: PAYMENT_LIMITS[uid % PAYMENT_LIMITS.length] },
      { '@rel': 'delivery-days', 'delivery-days': 2 + (uid % 4) },
    ],
  }));
}

/** `slf-uid` of the shelf under which a shop's contacts, notes and visits are kept. */
export const firstShelfOf = (customer: Fields) => toList(customer['cmr-shelf'])[0]?.['slf-uid'];
