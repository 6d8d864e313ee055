import { configEnums } from './configEnums';

/**
 * The customer fields that cards show. The server's file replaces a map whole, this one and those below, so any member
 * may be missing: read it with its default.
 */
export interface CustomerCardConfig {
  /** Customer field under the name; none when empty. */
  subtitle?: string;
  /** Customer field shown as the code; "code" by default. */
  codification?: string;
  /** Whether a card shows the customer's type or his chain; "type" by default. */
  classification?: 'type' | 'chain';
  /** Customer field shown as the type beside the code of a summary. */
  typeKey?: string;
}

interface MediaCompression {
  /** Pixels. */
  maxWidth?: number;
  maxHeight?: number;
  mimeType?: string;
  /** 0 to 1. */
  quality?: number;
}

/** One of the three levels of discounts or free quantities of an order line; the third is the manual one. */
interface OrderLineLevel {
  show?: boolean;
  /** Replaces the translated label. */
  label?: string;
  canEdit?: boolean;
}
type OrderLineLevels = Partial<Record<1 | 2 | 3, OrderLineLevel>>;

/** Colours a figure from `percent` up to the next slice. */
export interface PerfectStoreSlice {
  percent: number;
  color: 'green' | 'orange' | 'red' | 'violet';
  name: string;
}

const orderLineLevels: OrderLineLevels = { 1: { show: true }, 2: { show: false }, 3: { canEdit: true, show: false } };

/** The configuration of an installation without a file of its own. `showModule` switches a whole feature. */
export const defaultAppConfig = {
  global: {
    'currency-iso-code': 'EUR',
    /** Without a key the embedded map uses its keyless form. */
    'google-maps-API-key': null as string | null,
    /** How many records the filter "last activities" shows. */
    'number-element-last-activities': 12,
  },
  perfectStore: {
    showModule: true,
    slices: [
      { percent: 0, color: 'red', name: '< 50%' },
      { percent: 50, color: 'orange', name: '< 70%' },
      { percent: 70, color: 'green', name: '>= 70%' },
    ] as PerfectStoreSlice[],
  },
  SectorDiagnostic: { showModule: true },
  customer: {
    /** Query text that every customer search starts from. */
    searchFilter: 'is-customer=1&is-supplier=0',
    card: { subtitle: '', codification: 'code', classification: 'type' } as CustomerCardConfig,
    canModify: false,
    customerDetailForm: null as 'Pharmacy' | 'GMS' | null,
  },
  prospect: { showModule: false },
  contact: {
    /** False: a deleted contact is only archived. */
    'physical-deletion': true,
    EmailFormatControlled: true,
    PhoneNumberFormatControlled: true,
    sort: 'LastNameAsc' as 'LastNameAsc' | 'LastNameDesc' | 'FirstNameAsc' | 'FirstNameDesc',
  },
  media: {
    hideDownloadButton: false,
    /** The picture themes to choose from when the server's own cannot be read. */
    'doc-class': [] as { 'dtb-id': number; 'dccla-uid': number; name: string }[],
    mediaCompression: { maxWidth: 1000, maxHeight: 1000, mimeType: 'image/jpeg', quality: 0.85 } as MediaCompression,
  },
  survey: { showModule: true },
  visitSurvey: { showModule: true },
  litigation: { showModule: true, canAttachImageToComment: false },
  order: {
    showModule: true,
    /** Product-case field shown as the code. */
    codeShownOnProductCard: 'prdcs-code',
    /** Products out of stock on their delivery date may still be ordered. */
    canOrderShortageProducts: false,
    /** No creation, edit or delete anywhere. */
    orderActionsBlocked: false,
    /** No order screen and no link to it. */
    orderDetailBlocked: false,
    /** Customers are also picked through their recommended channels. */
    useCmrChannel: false,
    /** The sub-order whose `orf-id` is 0 counts as a delivery date. */
    useOnlySubOrder0: false,
    /** Order entry offers only the catalogues whose code is the order model's. */
    filterCatalogsOnModelCode: false,
    /** Where the unit price of a line comes from. */
    priceMode: 'product' as 'product' | 'prd-case' | 'prd-case.order-price' | 'product.order-price',
    discounts: orderLineLevels,
    /** Free quantities. */
    free: orderLineLevels,
    showDownloadPDF: true,
    showDeliveryCosts: false,
  },
  newsfeed: { showModule: false },
  notification: { showModule: false },
  collection: { showModule: true },
  training: { showModule: true, canComment: true },
  invoice: { showModule: true, showDownloadPDF: false },
  datasharing: { showModule: false },
  'visits-coverage': { showModule: false },
  turnover: { showModule: false },
  'marketing-operation': { showModule: false },
  planogrammes: { showModule: false },
  visit: {
    /** Minutes around a visit's planned start in which the app offers to start it. */
    RemindStartVisitBefore: 60,
    RemindStartVisitAfter: 240,
  },
  location: { showModule: false },
  messaging: { showModule: false },
  /** The sector's report. Like the customer's below, it shows only when it has an address. */
  kpiSector: { showModule: false, powerBIUrl: '' },
  kpiCustomer: { showModule: false, powerBIUrl: '' },
  productCatalog: { showModule: false },
  'customer-category': { showModule: false },
  enums: configEnums,
};

/** The configuration in force, as the store's `user.config` holds it. */
export type AppConfig = typeof defaultAppConfig;
