import { translator } from '../translator';

/** "12 produits", and above a list of products "1 Produit". */
export const productCountText = (count: number) =>
  count === 1 ? `1 ${translator.t('product')}` : translator.t('products-count', { count });
