import { fetchCustomer } from '../../core/customers/customers';
import { useRead } from '../../core/reading/useRead';
import type { CustomerChannelRecord } from '../../core/records/customer';
import { toArray } from '../../core/server/envelope';

const fetchChannels = async (cmrUid: number | string): Promise<CustomerChannelRecord[]> =>
  toArray((await fetchCustomer(cmrUid, true))?.['customer-addresses']);

/**
 * Reads a customer's channels, the ways of supplying him; undefined while they load. The server sends them with the
 * customer's record, but only when requested.
 */
export const useCustomerChannels = (cmrUid: number | string | undefined) => useRead(cmrUid, fetchChannels).answer;
