import type { Fields } from '../../records';
import { OPENING_HOURS } from './openingHours';

/** Shops that show what a screen must cope with, by their place among the customers; names say what to look for. */
export const REMARKABLE_CUSTOMERS: readonly Fields[] = [
  // Every opening time is set, and a buying group and delivery channels belong to it.
  {
    name: "L'Épicerie Noël & Fils",
    city: 'Annecy',
    zip: '74000',
    'cmrch-uid': null,
    // A supermarket: smaller shops have no strata.
    'cmrtp-uid': 2,
    'shelf-length': 64,
    ...OPENING_HOURS.full,
  },
  // 200 contacts.
  { name: 'Halles Bellerive Lyon Part-Dieu', city: 'Lyon', zip: '69003', 'cmrch-uid': 2 },
  // No picture, no opening hours, no usable phone or e-mail.
  { name: '100 % Bio Grenoble', city: 'Grenoble', zip: '38000', phone: '0', email: '0', ...OPENING_HOURS.none },
  // Nothing is allowed here.
  {
    name: 'Comptoir des Écrins',
    '@can-call': 'false',
    '@can-collect': 'false',
    '@can-contact': 'false',
    '@can-media': 'false',
    '@can-order': 'false',
    '@can-plano': 'false',
    '@can-modify': false,
  },
  { name: 'Marché Valdoré Chambéry', city: 'Chambéry', zip: '73000' },
  { name: 'Maison Clairmont Valence', city: 'Valence', zip: '26000' },
  { name: 'Au Panier d’Émilie', city: 'Gex', zip: '01170' },
  { name: 'La Petite Cave du Vieux Port', city: 'Thonon-les-Bains', zip: '74200', 'cmrch-uid': null },
  { name: 'Pâtisserie Sôchaux', city: 'Vienne', zip: '38200', 'cmrch-uid': null, prospect: 1, status: '101' },
];

/** The `cmr-uid` of those customers above to whom other samples refer. */
export const CUSTOMER_WITH_CHANNELS = 1001;
export const CUSTOMER_WITH_MANY_CONTACTS = 1002;
export const CUSTOMER_WITHOUT_DETAILS = 1003;
export const CUSTOMER_WITHOUT_ORDERS = 1005;
export const CUSTOMER_WITHOUT_ORDERS_AND_DELIVERIES = 1006;
/** A customer who left the shelf: his link is there, but deleted. */
export const CUSTOMER_WHO_LEFT = 1007;

export const CUSTOMER_WITHOUT_CITY = 1399;

export const BUYING_GROUP = 3001;
