import { PrivateListDialog } from '../../controls/private-lists/PrivateListDialog';
import { listDraft } from '../../controls/private-lists/privateList';
import type { ProductRecord } from '../../core/records/product';
import type { ProductBagRecord } from './productBagRecord';
import { addProductToProductBag, createProductBag, updateProductBag } from './productBagRequests';
import { useProductBags } from './useProductBags';

interface ProductBagModalProps {
  closeModal: () => void;
  /** The product to add to the list that the user chooses or creates. */
  product?: ProductRecord;
  createOnly?: boolean;
  productBagToEdit?: ProductBagRecord;
}

/** Adds a product to one of the user's lists, creates a list, or renames one. Open for as long as it is rendered. */
export const ProductBagModal = ({ product, productBagToEdit, ...props }: ProductBagModalProps) => (
  <PrivateListDialog
    {...props}
    lists={useProductBags()}
    edited={productBagToEdit}
    draftName={listDraft('productBagList', productBagToEdit, product?.['prd-code'])}
    create={({ name, note }) => createProductBag(name, note)}
    update={(bag, { name, note }) => updateProductBag(bag, name, note)}
    add={product && ((bag) => addProductToProductBag(bag, product))}
  />
);
