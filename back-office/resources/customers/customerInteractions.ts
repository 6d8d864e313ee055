import { sampleVisits } from '../../sample/customers/visits';
import { answerList } from '../recordRoutes';
import type { Resource } from '../resource';

/** Visits to customers. */
export const customerInteractions: Resource = {
  name: 'customer-interaction',
  key: ['dtb-id', 'cll-uid'],
  sample: (records) => sampleVisits(records.all('customer'), records.all('user')),
  defaultOrder: '-cll-date,-cll-start-time',
  // A visit starts and ends on one day.
  lookups: {
    'cll-start-date': (visit) => visit['cll-date'],
    'cll-end-date': (visit) => visit['cll-date'],
    status: (visit) => visit['cll-status'],
  },
  relations: { customer: { always: true, read: (visit, records) => records.find('customer', visit['cmr-uid']) } },
  routes: [
    {
      method: 'GET',
      path: 'customer-interaction',
      // An end without a sign means: up to that day.
      answer: (request) =>
        answerList(customerInteractions, {
          ...request,
          query: request.query.map(([key, value]) => [key === 'cll-end-date' ? 'cll-end-date<' : key, value]),
        }),
    },
  ],
};
