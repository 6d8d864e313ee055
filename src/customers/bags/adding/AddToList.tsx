import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { runWithOverlay } from '../../../core/page/overlay';
import type { CustomerRecord } from '../../../core/records/customer';
import { hasDraft, useDraft } from '../../../core/store/drafts';
import { CustomerBagForm, type CustomerBagTexts } from '../CustomerBagForm';
import { type CustomerBagRecord, customerBagDraft } from '../customerBagRecord';
import { addCustomerToBag, createCustomerBag, updateCustomerBag } from '../customerBagRequests';
import { DialogFrame, SheetFrame } from './AddToListFrames';
import { CreateListButton, CustomerBagPickList } from './CustomerBagPickList';

export interface AddToListProps {
  $isOpen: boolean;
  closeModal: () => void;
  /** The user's lists. */
  listBag: CustomerBagRecord[];
  /** Goes into the list that is chosen or created. */
  customer?: CustomerRecord;
  createOnly?: boolean;
  editOnly?: boolean;
  customerBagToEdit?: CustomerBagRecord;
  /** Called once a list was created or changed: read the lists again. */
  callbackUpdate?: () => unknown;
}

/** Adds a customer to one of the user's lists, creates a list, or renames one. */
export const AddToListDialog = (props: AddToListProps) => props.$isOpen && <AddToList {...props} Frame={DialogFrame} />;

/** The same as a sheet, for screens made for phones. */
export const AddToListSheet = (props: AddToListProps) => props.$isOpen && <AddToList {...props} Frame={SheetFrame} />;

function AddToList({ Frame, ...props }: AddToListProps & { Frame: typeof DialogFrame }) {
  const { closeModal, listBag, createOnly, editOnly } = props;
  const { t } = useTranslation();
  const [isCreating, setIsCreating] = useState(createOnly ?? false);
  const edited = editOnly ? props.customerBagToEdit : undefined;
  const draftName = customerBagDraft(edited);
  const typed = useDraft<CustomerBagTexts>(draftName, { name: edited?.name ?? '', note: edited?.note ?? '' });
  const { create, edit, add, selected } = useListActions(props, typed, () => setIsCreating(false));
  const isForm = isCreating || editOnly;
  const title = isCreating ? 'create-new-list' : editOnly ? 'edit-list' : 'add-to-a-list';

  const cancel = () => {
    typed.forget();
    if (createOnly || editOnly) closeModal();
    else setIsCreating(false);
  };

  return (
    // A tap beside the form must not take away what was typed: "cancel" does.
    <Frame title={t(title)} close={() => (isForm && hasDraft(draftName)) || closeModal()}>
      {isForm ? (
        <CustomerBagForm
          takenNames={listBag.filter((bag) => bag !== edited).map((bag) => bag.name)}
          texts={typed.draft}
          change={(changed) => typed.change((texts) => ({ ...texts, ...changed }))}
          cancel={cancel}
          confirm={editOnly ? edit : create}
        />
      ) : (
        <>
          <CustomerBagPickList listBag={listBag} selected={selected} select={add} />
          <CreateListButton setIsCreatingNewBag={setIsCreating} />
        </>
      )}
    </Frame>
  );
}

type Typed = ReturnType<typeof useDraft<CustomerBagTexts>>;

function useListActions(props: AddToListProps, typed: Typed, showLists: () => void) {
  const { closeModal, customer, callbackUpdate, customerBagToEdit } = props;
  const [selected, setSelected] = useState<CustomerBagRecord>();

  const create = () =>
    runWithOverlay(async () => {
      const created = await createCustomerBag(typed.draft.name, typed.draft.note);
      typed.forget();
      try {
        if (customer && created) await addCustomerToBag(created, customer);
        closeModal();
      } catch (failure) {
        showLists(); // The new list is there, ready for a second try: another creation would make its twin.
        throw failure;
      } finally {
        callbackUpdate?.();
      }
    }, true);

  const edit = () =>
    runWithOverlay(async () => {
      if (!customerBagToEdit) return;
      await updateCustomerBag({ ...customerBagToEdit, ...typed.draft });
      typed.forget();
      callbackUpdate?.();
      closeModal();
    }, true);

  const add = async (bag: CustomerBagRecord) => {
    setSelected(bag);
    if (!customer) return;
    await runWithOverlay(() => addCustomerToBag(bag, customer), true);
    closeModal();
  };

  return { create, edit, add, selected };
}
