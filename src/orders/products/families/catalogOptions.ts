import { isValidNow } from '../../../core/products/productCatalogs';
import type { CatalogTree } from '../../../core/records/product';
import type { OrderModelRecord } from '../../orderModels';

export interface CatalogRules {
  orfModel?: Pick<OrderModelRecord, 'code'> | null;
  /** Only the catalogues that have the model's code, when there are any. */
  filterCatalogsOnModelCode?: boolean;
  /** Only catalogues of product cases. */
  ULCatalogsOnly?: boolean;
  onlyValidCatalog?: boolean;
}

/** The catalogues to choose from, by name: capitals before small letters. A value is a `prdcg-uid`. */
export function catalogOptions(catalogs: CatalogTree, rules: CatalogRules = {}) {
  const allowed = Object.values(catalogs)
    .filter((catalog) => !rules.onlyValidCatalog || isValidNow(catalog))
    .filter((catalog) => !rules.ULCatalogsOnly || catalog.ul === 1);
  const modelCode = rules.filterCatalogsOnModelCode && rules.orfModel?.code;
  const ofModel = modelCode ? allowed.filter(({ code }) => code === modelCode) : [];
  return (ofModel.length > 0 ? ofModel : allowed)
    .map((catalog) => ({ label: catalog.name, value: String(catalog['prdcg-uid']) }))
    .sort((first, second) => Number(first.label > second.label) - Number(first.label < second.label));
}
