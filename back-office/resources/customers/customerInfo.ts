import { recordAnswer } from '../../answers';
import type { Fields, Records, ServerRecord } from '../../records';
import { sampleCustomerInfo } from '../../sample/customers/customerInfo';
import type { Resource } from '../resource';
import { scoreScale } from '../variables';

/** The record as a customer embeds it: its figures and dates under longer names. */
export function infoInCustomer(customer: ServerRecord, records: Records): Fields | undefined {
  const info = records.find('cmr-info', customer['cmr-uid']);
  if (!info) return undefined;
  const members = Object.entries(info).filter(([name]) => /^(n\d+|d1-date)$/.test(name));
  return Object.fromEntries(members.map(([name, value]) => [`cmrin-${name}`, value]));
}

export const customerInfo: Resource = {
  name: 'cmr-info',
  key: ['cmr-uid'],
  sample: (records) => sampleCustomerInfo(records.all('customer'), scoreScale(records)),
  routes: [
    {
      method: 'POST',
      path: 'cmr-info/:id',
      answer: ({ part, records, sent }) => {
        // A customer without this record gets it with his first consent.
        const info = records.find('cmr-info', part('id')) ?? records.add('cmr-info', { 'cmr-uid': Number(part('id')) });
        return recordAnswer(Object.assign(info, sent(), { 'cmr-uid': info['cmr-uid'], 'id-resource': part('id') }));
      },
    },
  ],
};
