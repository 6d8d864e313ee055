import { toArray } from '../../../core/server/envelope';
import { ContractStatus, itemOf, type MarketingContractRecord, type OperationProduct } from '../marketingRecords';

/** Negotiated, and observed in the store. */
export type Volume = 'qty' | 'n1';

/** A volume that is missing here does not show. */
export type VolumeCells = Partial<Record<Volume, 'input' | 'shown'>>;

/** The volumes that were typed and are not stored yet. */
export interface VolumesDraft {
  /** Those of the action: all of them are posted, also those that the agreement's item lacks. */
  products: OperationProduct[];
  /** The status allows only one of the two at a time. */
  volume: Volume;
  /** By `prd-code`. */
  values: Record<string, number>;
}

export function volumeCells(status: MarketingContractRecord['status'], isEditing: boolean): VolumeCells {
  if (status === ContractStatus.InPreparation) return isEditing ? { qty: 'input' } : {};
  if (status === ContractStatus.Signed || status === ContractStatus.Sent) return { qty: 'shown' };
  if (status === ContractStatus.ToValidate) return isEditing ? { qty: 'shown', n1: 'input' } : {};
  return Number(status) >= ContractStatus.Validated ? { qty: 'shown', n1: 'shown' } : {};
}

/** The action's products, each with the volumes that the agreement holds of it, and over those the typed ones. */
export function mergedProducts(
  products: readonly OperationProduct[],
  contract: MarketingContractRecord,
  draft?: VolumesDraft,
): OperationProduct[] {
  const stored = new Map(toArray(itemOf(contract)?.products).map((product) => [product['prd-code'], product]));
  return products.map((product) => {
    const { qty = product.qty, n1 = product.n1 } = stored.get(product['prd-code']) ?? {};
    const typed = draft?.values[product['prd-code']];
    return { ...product, qty, n1, ...(draft && typed !== undefined && { [draft.volume]: typed }) };
  });
}

/** The agreement's item as it is posted; nothing without products. Those that the action no longer has stay in it. */
export function itemToPost(contract: MarketingContractRecord, draft?: VolumesDraft) {
  const item = itemOf(contract);
  const offered = draft ? mergedProducts(draft.products, contract, draft) : [];
  const codes = new Set(offered.map((product) => product['prd-code']));
  const products = [...offered, ...toArray(item?.products).filter((product) => !codes.has(product['prd-code']))];
  if (!item || products.length === 0) return undefined;
  const ofContract = { 'mkoct-dtb-id': contract['dtb-id'], 'mkoct-uid': contract['mkoct-uid'] };
  return {
    ...item,
    ...ofContract,
    products: products.map((product) => ({ ...product, 'mkoit-uid': item['mkoit-uid'], ...ofContract })),
  };
}
