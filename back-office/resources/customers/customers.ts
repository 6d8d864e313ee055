/*
 * Serves the customers: their sample, the values that lists sort and filter by, the parts embedded
 * on request, and the routes for scores and the default picture. Much of what a customer shows is
 * not his own: retailer, type and figures are looked up in other records by the identifiers he
 * holds. Saving therefore drops embedded parts from what was sent and turns the identifiers into
 * numbers.
 */
import { textAnswer } from '../../answers';
import { toList } from '../../lists';
import type { Fields, Records, ServerRecord } from '../../records';
import { sampleCustomers } from '../../sample/customers/customers';
import { CUSTOMER_WITH_MANY_CONTACTS, CUSTOMER_WITHOUT_DETAILS } from '../../sample/customers/remarkableCustomers';
import { sampleScores } from '../../sample/customers/scores';
import { drawPng } from '../../sample/files/drawPng';
import { mainPictureOf } from '../media/media';
import { fileAnswer } from '../media/mediaFiles';
import { pictureRoute } from '../pictures';
import type { Resource, Route } from '../resource';
import { clientName, scoreScale } from '../variables';
import { infoInCustomer } from './customerInfo';

/**
 * Links to shelves stay in the record when marked as deleted, so readers go through this filter.
 */
const links = (customer: ServerRecord) => toList(customer['cmr-shelf']).filter((link) => !link.deleted);

const related = (record: Fields | undefined, rel: string) =>
  toList(record?.resource).find((child) => child['@rel'] === rel);

const chain = (customer: ServerRecord, records: Records) => records.find('retailer', customer['cmrch-uid']);

/** Figures that lists are sorted by: "cmr-info.n1" to "cmr-info.n10". */
const figures = Object.fromEntries(
  Array.from({ length: 10 }, (_, index) => `n${index + 1}`).map((figure) => [
    `cmr-info.${figure}`,
    (customer: ServerRecord, records: Records) => records.find('cmr-info', customer['cmr-uid'])?.[figure],
  ]),
);

/**
 * Whether a customer has no picture. The browser logs that as an error, so a shop that is opened often lacks one only
 * on Norvane's own sheet.
 */
const hasNoPicture = ({ 'cmr-uid': cmrUid }: ServerRecord, records: Records) =>
  cmrUid === CUSTOMER_WITHOUT_DETAILS || (cmrUid === CUSTOMER_WITH_MANY_CONTACTS && clientName(records) === 'NORVANE');

const drawnImageRoute = pictureRoute('customer', 'default-image', (customer, records) =>
  hasNoPicture(customer, records)
    ? undefined
    : drawPng(Number(customer['cmr-uid']), { width: 640, height: 480, scene: 'shopFront' }),
);

/** A photo may be named in place of the drawing at any time, so no browser may keep either. */
const defaultImageRoute: Route = {
  ...drawnImageRoute,
  // A main picture wins over the drawing. The new header comes last, so it replaces a
  // `Cache-Control` that either answer may have set.
  answer: (request) => {
    const main = mainPictureOf(request.part('id'), request.records);
    const answer = main ? fileAnswer(main) : drawnImageRoute.answer(request);
    return { ...answer, headers: { ...answer.headers, 'Cache-Control': 'no-store' } };
  },
};

export const customers: Resource = {
  name: 'customer',
  key: ['cmr-uid'],
  sample: (records) => sampleCustomers(records.all('retailer')),
  defaultOrder: 'name',
  lookups: {
    ...figures,
    'slf-uid': (customer) => links(customer).map((link) => link['slf-uid']),
    'cmrch-name': (customer, records) => chain(customer, records)?.name,
    'potential.weight': (customer) => related(links(customer)[0], 'potential')?.weight,
  },
  relations: {
    'cmr-shelf': {},
    'cmr-chain': {
      // An unknown retailer yields undefined in place of an object with empty members.
      read: (customer, records) => {
        const found = chain(customer, records);
        return found && { 'cmrch-uid': found['cmrch-uid'], 'cmrch-name': found.name };
      },
    },
    'cmr-type': { read: (customer, records) => records.find('customer-type', customer['cmrtp-uid']) },
    'panel-region': {
      // Zip 74000 gives 'Savoies', 69001 the other region; without a zip there is no region.
      read: ({ zip }) => zip && { 'prg-name': String(zip).startsWith('74') ? 'Savoies' : 'Rhône et Loire' },
    },
    // Always embedded, because the lists show these figures without asking for them.
    'cmr-info': { always: true, read: infoInCustomer },
    'customer-addresses': { member: true },
  },
  // The members named here are taken out so that embedded copies do not end up in the saved
  // record. The shelves sent are used on creation alone.
  keep: ({ resource: _related, 'mtl-cmr-shelf': _shelves, 'cmr-shelf': link, ...sent }, { records }, before) => {
    const customer: Fields = { ...sent };
    // Forms send what a select holds: text.
    for (const member of ['cmrtp-uid', 'cmrch-uid']) if (sent[member]) customer[member] = Number(sent[member]);
    // A change ends here: code, rights and shelves are set once, on creation.
    if (before) return customer;
    // Rights are the text 'true', which is what the check for a new visit compares with.
    const rights = ['call', 'collect', 'contact', 'media', 'order', 'plano'].map((right) => [`@can-${right}`, 'true']);
    const shelves = toList(link).map((shelf) => ({ ...shelf, 'slf-uid': Number(shelf['slf-uid']), deleted: false }));
    // Order decides who wins: a code that was sent replaces the generated one, whereas rights and
    // shelves that were sent are overwritten. With 40 customers held, the generated code is P40.
    return {
      code: `P${records.all('customer').length}`,
      ...customer,
      ...Object.fromEntries(rights),
      'cmr-shelf': shelves,
    };
  },
  routes: [
    {
      method: 'GET',
      path: 'customer/:id/scores',
      answer: ({ part, records }) => {
        const scores = sampleScores(records.find('customer', part('id')), scoreScale(records));
        // Empty text is not valid JSON, so a client has to test for it before parsing.
        if (!scores) return textAnswer('', 'application/json');
        // Customer 1002 gets the UTF-16 form, in which each ASCII character is followed by a NUL;
        // customer 1003 gets plain JSON.
        const json = JSON.stringify(scores);
        // Some installations send the bytes of UTF-16 as if each were a character.
        return Number(part('id')) % 2 === 0
          ? textAnswer(Buffer.from(json, 'utf16le').toString('latin1'), 'text/plain; charset=utf-8')
          : textAnswer(json, 'application/json');
      },
    },
    defaultImageRoute,
  ],
};
