import type { ProductRecord } from '../../../core/records/product';
import { formatCurrency } from '../../../core/values/amounts';

interface ProductFact {
  /** Text keys: `label` and `unit` show on the page, `panelLabel` replaces the label in the panel. */
  label: string;
  panelLabel?: string;
  unit?: string;
  /** Shows on the page for a missing value, in place of the text that says so. */
  pageBlank?: string;
  /** Undefined or null when the product has no value. */
  read: (product: ProductRecord) => string | number | null | undefined;
}

/** The facts that both product sheets show. A measure of 0 is a value; a weight of 0 is none. */
const facts = {
  code: { label: 'code', pageBlank: '—', read: (product) => product['prd-code'] || undefined },
  ean: { label: 'ean-code', pageBlank: '—', read: (product) => product['ean-code'] || undefined },
  price: { label: 'unit-price', panelLabel: 'price-price', read: (product) => formatCurrency(product.price ?? 0) },
  vat: { label: 'tva-amount', read: (product) => `${formatCurrency(product['vat-rate'] ?? 0, 0, 2, true)} %` },
  trademark: { label: 'trademark', read: (product) => product['tmk-name'] || undefined },
  manufacturer: { label: 'manufacturer', read: (product) => product['mnf-name'] || undefined },
  width: { label: 'width', panelLabel: 'width-unit', unit: 'millimetre', read: (product) => product.width },
  height: { label: 'height', panelLabel: 'height-unit', unit: 'millimetre', read: (product) => product.height },
  depth: { label: 'depth', panelLabel: 'depth-unit', unit: 'millimetre', read: (product) => product.depth },
  grossWeight: { label: 'gross-weight', unit: 'gram', read: (product) => product['gross-weight'] || undefined },
  netWeight: { label: 'net-weight', unit: 'gram', read: (product) => product['net-weight'] || undefined },
} satisfies Record<string, ProductFact>;

export type FactName = keyof typeof facts;

export const productFacts: Record<FactName, ProductFact> = facts;

export const productPeriods = [
  { label: 'marketing', panelLabel: 'marketing-period', start: 'start-date', end: 'end-date' },
  {
    label: 'unavailability',
    panelLabel: 'unavailability-period',
    start: 'unavailability-start-date',
    end: 'unavailability-end-date',
  },
] as const;
