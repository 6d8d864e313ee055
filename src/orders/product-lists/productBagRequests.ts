import { notify } from '../../core/page/notify';
import type { ProductRecord } from '../../core/records/product';
import { apiClient } from '../../core/server/apiClient';
import { createOnce, hasMembers } from '../../core/server/createOnce';
import { resourceList, singleRecord } from '../../core/server/envelope';
import { requiredRecord } from '../../core/server/requiredRecord';
import { pathPart } from '../../core/server/urls';
import { translator } from '../../core/translator';
import { type ProductBagEntry, type ProductBagRecord, productsOfBag } from './productBagRecord';

export const fetchPrivateProductBags = async (): Promise<ProductBagRecord[]> =>
  resourceList(await apiClient.apiGet('product-bag?private=true&format=json'));

const readBag = async (id: string, query: string) =>
  requiredRecord<ProductBagRecord>(await apiClient.apiGet(`product-bag/${pathPart(id)}?${query}`));

/** With its products. */
export const fetchProductBag = (id: string) => readBag(id, 'format=json');

const fetchBeforeChange = (id: string) => readBag(id, 'fields=+product&format=json');

const fetchProductBagProducts = async (id: string) => productsOfBag(await fetchBeforeChange(id));

const idOf = (bag: ProductBagRecord) => `${bag['dtb-id']},${bag['prdbg-uid']}`;

/** The products that are posted replace those of the stored list. */
async function save(id: string, bag: ProductBagRecord): Promise<ProductBagRecord> {
  const answer = await apiClient.apiPostRepeatable(`product-bag/${pathPart(id)}?format=json`, { resource: bag });
  return singleRecord<ProductBagRecord | undefined>(answer) ?? bag;
}

export async function createProductBag(name: string, note: string): Promise<ProductBagRecord | undefined> {
  const resource = { '@rel': 'product-bag', name, note, private: true, type: 1 };
  const created = await createOnce<ProductBagRecord | undefined>({
    sent: resource,
    create: async () => singleRecord(await apiClient.apiPost('product-bag?format=json', { resource })),
    find: async () => (await fetchPrivateProductBags()).find((bag) => hasMembers(bag, { name, note })),
  });
  notify('success', translator.t('creation-confirmed'));
  return created;
}

export async function updateProductBag(bag: ProductBagRecord, name: string, note: string): Promise<ProductBagRecord> {
  const saved = await save(idOf(bag), { ...(await fetchBeforeChange(idOf(bag))), name, note });
  notify('success', translator.t('edit-confirmed'));
  return saved;
}

const entryOf = (product: ProductRecord): ProductBagEntry => ({
  '@rel': product['@rel'] ?? '',
  '@href': product['@href'] ?? '',
  'prd-code': product['prd-code'] ?? '',
  name: product.name ?? '',
});

/** A product that the list holds already is not added twice. */
export async function addProductToProductBag(bag: ProductBagRecord, product: ProductRecord): Promise<ProductBagRecord> {
  const id = bag['id-resource'];
  const products = await fetchProductBagProducts(id);
  const isHeld = products.some((held) => held['prd-code'] === product['prd-code']);
  const saved = isHeld ? bag : await save(id, { ...bag, resource: [...products, entryOf(product)] });
  notify('success', translator.t('addition-confirmed'));
  return saved;
}

/** `bag` must hold its products. */
export const removeProductFromBag = (bag: ProductBagRecord, prdCode: string) =>
  save(idOf(bag), { ...bag, resource: productsOfBag(bag).filter((product) => product['prd-code'] !== prdCode) });

export const deleteProductBag = (id: string) => apiClient.apiDelete(`product-bag/${pathPart(id)}/delete`);
