import type { CustomerRecord } from '../../core/records/customer';

const keptOfCustomer = [
  '@href',
  'cmr-uid',
  'name',
  'code',
  'phone',
  'address-1',
  'address-2',
  'address-3',
  'zip',
  'city',
  'state',
  'country-code',
  'cmrch-uid',
] as const;

/** What a list keeps of one of its customers. */
export type CustomerBagEntry = Pick<CustomerRecord, '@rel' | (typeof keptOfCustomer)[number]>;

/** A user's own list of customers. What else the server sends of it goes back with every change. */
export interface CustomerBagRecord {
  '@rel'?: 'customer-bag';
  'dtb-id': number;
  'cmrbg-uid': number;
  /** "<dtb-id>,<cmrbg-uid>" */
  'id-resource': string;
  /** At most 60 characters, like the note. */
  name: string;
  /** Description. */
  note?: string;
  private?: boolean;
  /** 1 for the lists that the app makes. */
  type?: number;
  'creation-date'?: string;
  'modification-date'?: string;
  'nb-customers'?: number;
  /** Counts before `nb-customers`. */
  'customer-count'?: number;
  /** Only when asked for; one customer comes alone. */
  resource?: CustomerBagEntry | CustomerBagEntry[];
}

export const customerBagDate = (bag: CustomerBagRecord) => bag['modification-date'] || bag['creation-date'];

/** Nothing when the server did not count. */
export function customerBagCustomerCount(bag: CustomerBagRecord): number | undefined {
  const count = bag['customer-count'] ?? bag['nb-customers'];
  return count === undefined ? undefined : Number(count);
}

/** Texts that the customer lacks are sent empty. */
export const customerBagEntry = (customer: CustomerRecord): CustomerBagEntry => ({
  '@rel': customer['@rel'] ?? 'customer',
  'cmr-uid': customer['cmr-uid'],
  ...Object.fromEntries(keptOfCustomer.map((name) => [name, customer[name] ?? ''])),
});

declare module '../../core/lists/listNews' {
  interface ListRecords {
    customerBagList: CustomerBagRecord;
  }
}
