import type { AppConfig } from '../../core/config/defaultAppConfig';
import type { ProductCaseRecord, ProductRecord } from '../../core/records/product';
import { findByRel } from '../../core/server/envelope';

export type PriceMode = AppConfig['order']['priceMode'];

type AnyCase = Partial<ProductCaseRecord>;

/** The product that is embedded in the record of its case. */
export const productOfCase = (prdCase: AnyCase | null | undefined) =>
  findByRel<ProductRecord>(prdCase, 'product') ?? undefined;

/** The code under which the sheet of a case's product is read. */
export const productCodeOfCase = (prdCase: ProductCaseRecord) =>
  prdCase['prd-code'] || productOfCase(prdCase)?.['prd-code'] || prdCase['prdcs-code'];

/** The unit price of a case. Where the price that the mode names is missing or 0, the product's holds. */
export function linePrice(prdCase: AnyCase | null | undefined, priceMode: PriceMode): number {
  const product = productOfCase(prdCase);
  const priced = {
    product,
    'prd-case': prdCase,
    'prd-case.order-price': findByRel<{ price?: number }>(prdCase, 'order-price'),
    'product.order-price': findByRel<{ price?: number }>(product, 'product-order-price'),
  }[priceMode];
  return Number(priced?.price) || Number(product?.price) || 0;
}
