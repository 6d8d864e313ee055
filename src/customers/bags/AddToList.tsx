import Typography from '@mui/material/Typography';
import { type ReactNode, useContext, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BottomSheet } from '../../controls/BottomSheet';
import { Modal } from '../../controls/dialogs/Modal';
import { SheetTitleId } from '../../controls/SheetTitleBars';
import { runWithOverlay } from '../../core/page/overlay';
import type { CustomerRecord } from '../../core/records/customer';
import { CustomerBagForm } from './CustomerBagForm';
import { CreateListButton, CustomerBagPickList } from './CustomerBagPickList';
import type { CustomerBagRecord } from './customerBagRecord';
import { addCustomerToBag, createCustomerBag, updateCustomerBag } from './customerBagRequests';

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

interface FrameProps {
  title: string;
  close: () => void;
  children: ReactNode;
}

function AddToList({ Frame, ...props }: AddToListProps & { Frame: typeof DialogFrame }) {
  const { closeModal, listBag, createOnly, editOnly } = props;
  const { t } = useTranslation();
  const [isCreating, setIsCreating] = useState(createOnly ?? false);
  const { create, edit, add, selected } = useListActions(props, () => setIsCreating(false));
  const edited = editOnly ? props.customerBagToEdit : undefined;
  const title = isCreating ? 'create-new-list' : editOnly ? 'edit-list' : 'add-to-a-list';

  return (
    <Frame title={t(title)} close={closeModal}>
      {isCreating || editOnly ? (
        <CustomerBagForm
          takenNames={listBag.filter((bag) => bag !== edited).map((bag) => bag.name)}
          startName={edited?.name}
          startNote={edited?.note}
          cancel={createOnly || editOnly ? closeModal : () => setIsCreating(false)}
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

function useListActions(props: AddToListProps, showLists: () => void) {
  const { closeModal, customer, callbackUpdate, customerBagToEdit } = props;
  const [selected, setSelected] = useState<CustomerBagRecord>();

  const create = (name: string, note: string) =>
    runWithOverlay(async () => {
      const created = await createCustomerBag(name, note);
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

  const edit = (name: string, note: string) =>
    runWithOverlay(async () => {
      if (!customerBagToEdit) return;
      await updateCustomerBag({ ...customerBagToEdit, name, note });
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

const DialogFrame = ({ title, close, children }: FrameProps) => (
  <Modal $show modalClosed={close} title={title} $maxHeight="80vh" $maxWidth="85vw">
    {children}
  </Modal>
);

const SheetFrame = ({ title, close, children }: FrameProps) => (
  <BottomSheet show modalClosed={close} noPadding>
    <SheetHeading title={title} />
    {children}
  </BottomSheet>
);

function SheetHeading({ title }: { title: string }) {
  return (
    <Typography
      id={useContext(SheetTitleId)}
      component="h2"
      variant="h3"
      sx={{ marginTop: '1.2rem', padding: '0.5rem', textAlign: 'center', fontWeight: 600 }}
      style={{ background: 'var(--very-light-grey)', borderBottom: '1px solid var(--medium-grey)' }}
    >
      {title}
    </Typography>
  );
}
