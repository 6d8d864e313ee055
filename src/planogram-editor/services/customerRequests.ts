import type { CustomerRecord } from '../../core/records/customer';
import { pathPart } from '../../core/server/urls';
import { connexionManager } from '../connection/connexionManager';

/** One customer, with his shelves, chain and type. */
export async function fetchBriselCustomer(cmrUid: string | number): Promise<CustomerRecord> {
  const resource = connexionManager.embedded ? 'customer2' : 'customer';
  const params = { fields: '+cmr-shelf,+cmr-chain,+cmr-type' };
  const { data } = await connexionManager.json.get(`${resource}/${pathPart(cmrUid)}`, { params });
  return data?.resource;
}
