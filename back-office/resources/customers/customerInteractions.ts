/*
 * Serves visits to customers: sample records, filters, saving, deletion and the list. Sampled and
 * saved visits alike pass through `completed`, which derives the status text, the user's names and
 * the rights from the stored members. A save first builds the whole visit, then checks its hours,
 * its status and its customer, and a failed check throws before a record is returned.
 */
import { Refusal } from '../../answers';
import type { Fields, Records } from '../../records';
import { plannedVisits } from '../../sample/agenda/plannedVisits';
import { NEW_VISIT } from '../../sample/agenda/sampleVisit';
import { sampleVisits } from '../../sample/customers/visits';
import { asDay, asTime, checkOrder, guardedDeletion, keptFields } from '../agenda/eventFields';
import { asNumber, asText } from '../readers';
import { answerList } from '../recordRoutes';
import type { Resource } from '../resource';
import { userNames } from '../users';

/**
 * The position is the status number, so the order matters: status 3 reads 'Réalisé, transmis'.
 */
const STATUS_TEXTS = [
  'Prévu',
  'En cours',
  'Réalisé, à transmettre',
  'Réalisé, transmis',
  'Ineffectif, en cours',
  'Ineffectif, à transmettre',
  'Ineffectif, transmis',
  'Réalisé, transmis host',
];

const MEMBERS = {
  'cmr-uid': asNumber,
  'slf-uid': asNumber,
  'usr-uid': asNumber,
  'cll-status': asNumber,
  'cll-type': asNumber,
  'cll-date': asDay,
  'cll-start-time': asTime,
  'cll-end-time': asTime,
  'cll-with-rdv': asNumber,
  'cll-important': asNumber,
  'cll-with-notification': asNumber,
  'cll-note': asText,
};

/** Adds what follows from the visit's user and status. A right that was taken away stays away. */
function completed(visit: Fields, records: Records): Fields {
  // A status that is no number becomes NaN, for which both comparisons below are false, so neither
  // right is granted.
  const status = Number(visit['cll-status']);
  // A visit of status 2 can still be deleted but no longer modified; from 3 on, neither.
  return {
    ...visit,
    ...userNames(records, visit['usr-uid']),
    'cll-status-text': STATUS_TEXTS[status],
    '@can-modify': visit['@can-modify'] !== false && status <= 1,
    '@can-delete': visit['@can-delete'] !== false && status <= 2,
  };
}

function checkCustomer(records: Records, cmrUid: unknown) {
  const customer = records.find('customer', cmrUid);
  if (!customer) throw new Refusal(400, 'Client inconnu.');
  // The right is stored as text, so a boolean `true` would be refused too.
  if (customer['@can-call'] !== 'true') throw new Refusal(409, 'Ce client ne peut pas être visité.');
}

/** Visits to customers. */
export const customerInteractions: Resource = {
  name: 'customer-interaction',
  key: ['dtb-id', 'cll-uid'],
  sample: (records) =>
    [...sampleVisits(records.all('customer'), records.all('user')), ...plannedVisits(records.all('customer'))].map(
      (visit) => completed(visit, records),
    ),
  defaultOrder: '-cll-date,-cll-start-time',
  // A visit starts and ends on one day.
  lookups: {
    'cll-start-date': (visit) => visit['cll-date'],
    'cll-end-date': (visit) => visit['cll-date'],
    status: (visit) => visit['cll-status'],
  },
  relations: { customer: { always: true, read: (visit, records) => records.find('customer', visit['cmr-uid']) } },
  keep: (sent, { records }, before) => {
    // Defaults come first, so they fill in just what the kept members leave out.
    const visit: Fields = { ...NEW_VISIT, ...keptFields(MEMBERS, sent, before) };
    // Both ends carry the same day, so the hours alone can differ.
    checkOrder([visit['cll-date'], visit['cll-start-time']], [visit['cll-date'], visit['cll-end-time']]);
    // For a new visit the right side is NaN and the test is false: it may begin with any status.
    if (Number(visit['cll-status']) < Number(before?.['cll-status'])) {
      throw new Refusal(409, 'Une visite ne revient pas à un état antérieur.');
    }
    // An unchanged customer is not checked again, so an existing visit can still be edited after
    // he has lost the right to be visited.
    if (!before || visit['cmr-uid'] !== before['cmr-uid']) checkCustomer(records, visit['cmr-uid']);
    return completed(visit, records);
  },
  routes: [
    guardedDeletion('customer-interaction'),
    {
      method: 'GET',
      path: 'customer-interaction',
      // A plain `cll-end-date=` means "up to that day", as if it were `cll-end-date<=`.
      answer: (request) =>
        answerList(customerInteractions, {
          ...request,
          query: request.query.map(([key, value]) => [key === 'cll-end-date' ? 'cll-end-date<' : key, value]),
        }),
    },
  ],
};
