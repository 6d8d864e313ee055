import type { ProductCaseRecord, ProductRecord } from '../records/product';
import { apiClient } from '../server/apiClient';
import { resourceList, totalCount } from '../server/envelope';
import { requiredRecord } from '../server/requiredRecord';
import { buildQueryString, pathPart } from '../server/urls';

interface ProductsPage {
  totalCount: number;
  productList: ProductRecord[];
}

/** Products that can be ordered, of a family and all below it. Pages count from 0. */
export async function fetchProductsPage(
  familyId: string | undefined,
  pageSize: number,
  page: number,
  cmrUid?: number | string,
  orderDate?: string,
  orfmdUid?: number | string,
): Promise<ProductsPage> {
  const query = buildQueryString({
    count: pageSize,
    offset: pageSize * page,
    'cmr-uid': cmrUid && encodeURIComponent(cmrUid),
    'order-date': orderDate && encodeURIComponent(orderDate),
    'orfmd-uid': orfmdUid,
    'product-family-up': familyId && encodeURIComponent(familyId),
    closed: false,
    sort: encodeURIComponent('+order,name,prd-code'),
  });
  const response = await apiClient.apiGet(`product${query}`);
  return { totalCount: totalCount(response), productList: resourceList(response) };
}

export async function fetchProduct(prdCode: string): Promise<ProductRecord> {
  return requiredRecord(await apiClient.apiGet(`product/${pathPart(prdCode)}?format=json`));
}

export async function fetchProductName(prdCode: string): Promise<Pick<ProductRecord, 'name'>> {
  return requiredRecord(await apiClient.apiGet(`product/${pathPart(prdCode)}?fields=name&format=json`));
}

/** The products with this barcode. More than one is an error in the maker's data; the caller says so. */
export async function fetchProductsByEan(barcode: string): Promise<ProductRecord[]> {
  const query = buildQueryString({ 'ean-code': encodeURIComponent(barcode) });
  return resourceList(await apiClient.apiGet(`product${query}`));
}

export async function fetchPrdCase(prdcsCode: string): Promise<ProductCaseRecord> {
  return requiredRecord(await apiClient.apiGet(`prd-case/${pathPart(prdcsCode)}?format=json`));
}

/** Codes of a brand's products, within a family and all below it when one is given. */
export async function fetchBrandProductCodes(familyId: string | undefined, brdUid: number): Promise<string[]> {
  const query = buildQueryString({
    'brd-uid': brdUid,
    'product-family-up': familyId && encodeURIComponent(familyId),
    fields: 'prd-code',
  });
  const products = resourceList<ProductRecord>(await apiClient.apiGet(`product${query}`));
  return products.map((product) => product['prd-code']);
}
