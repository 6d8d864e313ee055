import { toArray } from '../../../core/server/envelope';
import { ContractStatus, itemOf, type MarketingContractRecord, type OperationProduct } from '../marketingRecords';

/** `qty` is the negotiated volume, `n1` the one observed in the store. */
export type Volume = 'qty' | 'n1';

/** How each volume shows. One that is missing here is hidden. */
export type VolumeCells = Partial<Record<Volume, 'input' | 'shown'>>;

/** The volumes that were typed and are not stored yet. */
export interface VolumesDraft {
  /** All products of the action. They are posted together, also those that the agreement's item lacks. */
  products: OperationProduct[];
  /** Which volume was typed: a status never lets the user type both. */
  volume: Volume;
  /** The typed numbers, by `prd-code`. */
  values: Record<string, number>;
}

export function volumeCells(status: MarketingContractRecord['status'], isEditing: boolean): VolumeCells {
  if (status === ContractStatus.InPreparation) return isEditing ? { qty: 'input' } : {};
  if (status === ContractStatus.Signed || status === ContractStatus.Sent) return { qty: 'shown' };
  if (status === ContractStatus.ToValidate) return isEditing ? { qty: 'shown', n1: 'input' } : {};
  return Number(status) >= ContractStatus.Validated ? { qty: 'shown', n1: 'shown' } : {};
}

/** The action's products, each with its volumes from the agreement or, where the user has typed one, from the draft. */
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

/** The agreement's item as it is posted; undefined without products. It keeps products that the action has lost. */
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
