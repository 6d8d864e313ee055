import { Refusal, textAnswer } from '../../answers';
import { toList } from '../../lists';
import { membersOf, type Records, type ServerRecord } from '../../records';
import { euros, writePdf } from '../../sample/files/writePdf';
import { FOREIGN_SHOP, sampleInvoices } from '../../sample/invoices';
import type { Resource } from '../resource';

/** The members of a customer that an invoice shows. */
const CUSTOMER_MEMBERS = ['@href', 'cmr-uid', 'code', 'name', 'address-1', 'address-2', 'zip', 'city', 'cmrch-uid'];

function customerOf(uid: unknown, records: Records) {
  if (uid === FOREIGN_SHOP['cmr-uid']) return FOREIGN_SHOP;
  return membersOf(records.find('customer', uid), CUSTOMER_MEMBERS);
}

function printed(invoice: ServerRecord, records: Records) {
  const rows = toList(invoice['inv-line']).map(({ 'prdcs-code': code, qty, price }) => [
    String(records.find('prd-case', code)?.name ?? code),
    String(qty),
    euros(price),
  ]);
  const lines = [
    String(records.find('customer', invoice['cmr-uid'])?.name),
    `Date : ${invoice['inv-date']}`,
    '',
    ['Produit', 'Quantité', 'Montant'],
    ...rows,
    '',
    ['Total HT', euros(invoice.price)],
    ['Total TTC', euros(invoice['ttc-price'])],
  ];
  return writePdf([{ title: `Facture ${invoice['inv-code']}`, lines }]);
}

export const invoices: Resource = {
  name: 'invoice',
  key: ['inv-code'],
  sample: (records) => sampleInvoices(records.all('prd-case')),
  relations: {
    customer: { always: true, read: (invoice, records) => customerOf(invoice['cmr-uid'], records) },
    'customer-delivered': {
      always: true,
      read: (invoice, records) => customerOf(invoice['cmr-delivered-uid'], records),
    },
    'inv-line': { always: 'alone' },
  },
  routes: [
    {
      method: 'GET',
      path: 'invoice/:id/pdf',
      answer: ({ records, part }) => {
        const invoice = records.find('invoice', part('id'));
        // This installation has no template for credit notes.
        if (!invoice || invoice['inv-credit']) throw new Refusal(404, 'Pas de modèle d’impression.');
        return textAnswer(printed(invoice, records), 'application/pdf');
      },
    },
  ],
};
