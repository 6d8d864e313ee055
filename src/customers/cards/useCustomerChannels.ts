import { fetchCustomer } from '../../core/customers/customers';
import { useRead } from '../../core/reading/useRead';
import type { CustomerChannelRecord } from '../../core/records/customer';
import { toArray } from '../../core/server/envelope';

const fetchChannels = async (cmrUid: number | string): Promise<CustomerChannelRecord[]> =>
  toArray((await fetchCustomer(cmrUid, true))?.['customer-addresses']);

/** The ways of supplying a customer; nothing until they have been read. They only come when he is asked for with them. */
export const useCustomerChannels = (cmrUid: number | string | undefined) => useRead(cmrUid, fetchChannels).answer;
