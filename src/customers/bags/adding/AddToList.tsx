import { PrivateListDialog } from '../../../controls/private-lists/PrivateListDialog';
import { DialogFrame, SheetFrame } from '../../../controls/private-lists/PrivateListFrames';
import { listDraft } from '../../../controls/private-lists/privateList';
import type { CustomerRecord } from '../../../core/records/customer';
import type { CustomerBagRecord } from '../customerBagRecord';
import { addCustomerToBag, createCustomerBag, updateCustomerBag } from '../customerBagRequests';
import { useCustomerBags } from '../useCustomerBags';

export interface AddToListProps {
  $isOpen: boolean;
  closeModal: () => void;
  /** The customer to add to the list that the user chooses or creates. */
  customer?: CustomerRecord;
  createOnly?: boolean;
  editOnly?: boolean;
  customerBagToEdit?: CustomerBagRecord;
}

/** Adds a customer to one of the user's lists, creates a list, or renames one. */
export const AddToListDialog = (props: AddToListProps) => props.$isOpen && <AddToList {...props} Frame={DialogFrame} />;

/** `AddToListDialog` as a sheet, for screens made for phones. */
export const AddToListSheet = (props: AddToListProps) => props.$isOpen && <AddToList {...props} Frame={SheetFrame} />;

function AddToList({
  customer,
  editOnly,
  customerBagToEdit,
  ...props
}: AddToListProps & { Frame: typeof DialogFrame }) {
  const edited = editOnly ? customerBagToEdit : undefined;
  return (
    <PrivateListDialog
      {...props}
      lists={useCustomerBags()}
      edited={edited}
      draftName={listDraft('customerBagList', edited, customer?.['cmr-uid'])}
      create={({ name, note }) => createCustomerBag(name, note)}
      update={(bag, texts) => updateCustomerBag({ ...bag, ...texts })}
      add={customer && ((bag) => addCustomerToBag(bag, customer))}
    />
  );
}
