/** Related records come in the record's own `resource`, one as an object, several as a list. */
type Related<T> = T | T[];

/** A customer's link to one of the maker's shelves (business divisions). */
export interface CustomerShelfRecord {
  '@rel': 'cmr-shelf';
  'slf-uid': number;
  'cmr-uid'?: number;
  'cmr-code'?: string;
  'cmr-name'?: string;
  deleted: boolean;
  /** A value of the enumeration "CmrshOrderState"; 1 and 3 block new orders. */
  'order-state'?: number;
  /** The buying group, a customer too. */
  'cmr-central-uid'?: number;
  resource?: Related<CustomerPotential | PaymentLimit | DeliveryDays>;
}

/**
 * Whether a link is to this shelf. Links stay as the server wrote them, and some servers write a shelf's id as text.
 */
export const isOnShelf = (link: Pick<CustomerShelfRecord, 'slf-uid'> | null | undefined, slfUid: number | undefined) =>
  Number(link?.['slf-uid']) === slfUid;

export interface CustomerPotential {
  '@rel': 'potential';
  name: string;
  weight?: number;
  code?: string;
}

/** Payment terms. */
export interface PaymentLimit {
  '@rel': 'payment-limit';
  name: string;
}

/** Days from today to the default delivery date. */
interface DeliveryDays {
  '@rel': 'delivery-days';
  'delivery-days': number;
}

/** A retail chain. It is called `name` in the list of chains, `cmrch-name` within a customer. */
export interface RetailerRecord {
  '@rel'?: 'retailer' | 'cmr-chain';
  'cmrch-uid': number;
  name?: string;
  'cmrch-name'?: string;
  code?: string;
  order?: number;
}

export interface CustomerTypeRecord {
  '@rel'?: 'customer-type' | 'cmr-type';
  'cmrtp-uid': number;
  name: string;
  type?: number;
  code?: string;
  order?: number;
}

export interface PanelRegion {
  '@rel': 'panel-region';
  'prg-name': string;
}

/** Ten perfect-store figures and the consent date. Embedded in a customer, the fields have the prefix "cmrin-". */
export interface CustomerInfoRecord {
  '@rel': 'cmr-info';
  '@href'?: string;
  id?: string;
  'id-resource'?: string;
  '@can-delete'?: boolean;
  '@can-modify'?: boolean;
  'cmr-uid': number;
  /** Day of the data-protection consent, "2026-03-14". */
  'd1-date'?: string | null;
  'cmrin-d1-date'?: string | null;
  [figure: `cmrin-n${number}`]: number | undefined;
}

/** A place that goods or invoices go to: a customer, or an address of one of its channels. */
export interface CustomerAddressRecord {
  '@rel'?: string;
  'cmr-uid': number;
  name?: string;
  code?: string;
  'address-1'?: string;
  'address-2'?: string;
  zip?: string;
  city?: string;
}

/** A way of supplying a customer, with its addresses. */
export interface CustomerChannelRecord {
  'cmrcn-uid': number | string;
  'dtb-id'?: number;
  name?: string;
  code?: string;
  'shipto-address'?: CustomerAddressRecord;
  'invoicedto-address'?: CustomerAddressRecord;
  'payby-address'?: CustomerAddressRecord;
}

export type WeekDay = 'mon' | 'tue' | 'wed' | 'thu' | 'fri' | 'sat' | 'sun';
/** "08:30:00", or empty. */
export type OpeningHourField = `${WeekDay}-${'open' | 'close'}-${'am' | 'pm'}-time`;

/** The user's rights at a customer, each granted only by the text "true". */
type CustomerRight = '@can-call' | '@can-collect' | '@can-contact' | '@can-media' | '@can-order' | '@can-plano';

/** A store, a pharmacy or a prospect. Whatever else the server sends travels along and goes back with a save. */
export interface CustomerRecord
  extends Partial<Record<OpeningHourField, string | null>>,
    Partial<Record<CustomerRight, string>> {
  '@rel'?: 'customer';
  /** Also the address of the customer's sheet in the app. */
  '@href'?: string;
  'cmr-uid': number;
  'dtb-id'?: number;
  'id-resource'?: string;
  /** False when the user may not change this customer. */
  '@can-modify'?: boolean;
  code?: string;
  name?: string;
  'registered-name'?: string;
  /** For a place within a store (type 1000 and up): the store's `code`. */
  'lsa-code'?: string;
  'cmrtp-uid'?: number;
  /** Null without a chain. */
  'cmrch-uid'?: number | null;
  'address-1'?: string;
  'address-2'?: string;
  'address-3'?: string;
  zip?: string;
  city?: string;
  state?: string;
  country?: string;
  'country-code'?: string;
  /** "0" stands for none, also in `email`. */
  phone?: string;
  fax?: string;
  email?: string;
  'web-site'?: string;
  'lng-iso-code'?: string;
  note?: string;
  /** E-mail address for recovery. */
  'info-a2'?: string;
  /** E-mail address for the data-protection consent. */
  'info-a3'?: string;
  /** 1 once the customer has consented. */
  'info-n2'?: number;
  /** Company number. */
  siret?: string;
  /** European VAT number. */
  'itva-code'?: string;
  /** Turnover of this year so far. */
  ca?: number;
  /** Turnover of last year up to the same day. */
  'ca-1'?: number;
  /** Turnover of the whole last year. */
  'ca-a1'?: number;
  /** Visit coverage: `R` visits made of `T` planned, and `RT`, their rate in percent. Only some customers have it. */
  R?: number;
  T?: number;
  RT?: number;
  'shelf-length'?: number;
  /** 1 or 0, like the three flags after it. */
  prospect?: number;
  'is-customer'?: number;
  'is-supplier'?: number;
  'is-internal'?: number;
  /** True for an archived customer. */
  deleted?: boolean;
  'can-tva'?: number;
  /** True for the head of a buying group. */
  'list-manager'?: boolean;
  /** "100" for a new prospect. */
  status?: string;
  resource?: Related<CustomerShelfRecord | RetailerRecord | CustomerTypeRecord | CustomerInfoRecord | PanelRegion>;
  /** Present only when the request asks for it. */
  'customer-addresses'?: Related<CustomerChannelRecord>;
  /** Added by the app: the shelves that the customer is linked to. */
  'mtl-cmr-shelf'?: number[];
}
