import { type ComponentType, createContext, type ReactNode, Suspense, useContext, useState } from 'react';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';

interface VisitWish {
  customer: CustomerRecord;
  /** Called with the new visit, for lists that show the customer's next visit. */
  onCreated?: (visit: VisitRecord) => void;
}

export interface AddVisitDialogProps extends VisitWish {
  close: () => void;
}

const AddVisit = createContext<((wish: VisitWish) => void) | undefined>(undefined);

/**
 * Returns the function that opens the screen's dialog for a new visit. Undefined on a screen without one: offer no
 * visit there.
 */
export const useAddVisit = () => useContext(AddVisit);

interface AddVisitProviderProps {
  /** The agenda's dialog for a new visit. `app` passes it in, because the customers do not import the agenda. */
  Dialog: ComponentType<AddVisitDialogProps>;
  children: ReactNode;
}

/** Renders the dialog for a new visit, once for all cards and rows of a screen that offer one. */
export function AddVisitProvider({ Dialog, children }: AddVisitProviderProps) {
  const [wish, setWish] = useState<VisitWish>();
  return (
    <AddVisit value={setWish}>
      {children}
      <Suspense>{wish && <Dialog {...wish} close={() => setWish(undefined)} />}</Suspense>
    </AddVisit>
  );
}
