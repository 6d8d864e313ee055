import type { CustomerAddressRecord, CustomerChannelRecord } from '../../../core/records/customer';
import { keysOf } from '../../../core/values/objects';
import type { OrderFields } from '../../editing/orderRecord';
import { setOrder, setOrderValue } from '../../editing/orderSlice';
import type { OrderHeaderEntry } from '../../editing/orderState';
import type { OrderEntry } from './OrderEntry';

export function changeHeader(entry: OrderEntry, values: Partial<OrderFields>): void {
  const accessors = keysOf(values);
  entry.change(...accessors.map((accessor) => setOrderValue({ id: entry.idOrder, accessor, value: values[accessor] })));
}

type Role = 'delivered' | 'invoiced' | 'payed';

/** The header fields that give a customer this role. Without an address it is the customer who orders. */
const inRole = ({ customer }: OrderHeaderEntry, role: Role, address?: CustomerAddressRecord) => ({
  [`customer-${role}`]: address ? { ...address, '@rel': `customer-${role}` } : (customer ?? null),
  [`cmr-${role}-uid`]: address?.['cmr-uid'] ?? customer?.['cmr-uid'],
});

/** Delivers to another customer. Removes the channel, if one was chosen, with its invoiced and paying addresses. */
export function onChangeCmr(entry: OrderEntry, customer: CustomerAddressRecord): void {
  const { header } = entry;
  if (!header) return;
  const withoutChannel = header['cmrcn-uid']
    ? { ...inRole(header, 'invoiced'), ...inRole(header, 'payed'), 'cmrcn-dtb-id': null, 'cmrcn-uid': null }
    : {};
  entry.change(
    setOrder({
      ...header,
      ...withoutChannel,
      'customer-delivered': customer,
      'cmr-delivered-uid': customer['cmr-uid'],
    }),
  );
}

/** Delivers through a channel of the customer who orders. */
export function onChangeCmrAddress(entry: OrderEntry, channel: CustomerChannelRecord): void {
  const { header } = entry;
  if (!header) return;
  entry.change(
    setOrder({
      ...header,
      ...inRole(header, 'delivered', channel['shipto-address']),
      ...inRole(header, 'invoiced', channel['invoicedto-address']),
      ...inRole(header, 'payed', channel['payby-address']),
      'cmrcn-dtb-id': channel['dtb-id'],
      'cmrcn-uid': channel['cmrcn-uid'],
    }),
  );
}
