/*
 * Builds two channels from one shop: both deliver to the shop and invoice it, and the second also
 * names the buying group as payer.
 */
import type { Fields } from '../../records';
import { BUYING_GROUP } from './remarkableCustomers';

/** The channels of a shop: where its goods go, who gets the invoice, who pays. */
export function deliveryChannels(shop: Fields): Fields[] {
  const address = (rel: string, uid: unknown, name: string) => ({
    '@rel': rel,
    'cmr-uid': uid,
    name,
    code: shop.code,
    'address-1': shop['address-1'],
    zip: shop.zip,
    city: shop.city,
  });
  // For index 0 the spread receives `false`, which adds nothing, so the first channel lacks the
  // `payby-address` key altogether.
  return ['Livraison directe', 'Par la centrale'].map((name, index) => ({
    'dtb-id': 1,
    'cmrcn-uid': 1 + index,
    name,
    code: `CAN${1 + index}`,
    'shipto-address': address('shipto-address', shop['cmr-uid'], String(shop.name)),
    'invoicedto-address': address('invoicedto-address', shop['cmr-uid'], String(shop.name)),
    ...(index === 1 && { 'payby-address': address('payby-address', BUYING_GROUP, 'Centrale Bellerive Alpes') }),
  }));
}
