import { type ComponentType, createContext, type ReactNode, Suspense, useContext, useState } from 'react';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';

interface VisitWish {
  customer: CustomerRecord;
  /** For a list that shows the customer's next visit. */
  onCreated?: (visit: VisitRecord) => void;
}

export interface AddVisitDialogProps extends VisitWish {
  close: () => void;
}

const AddVisit = createContext<((wish: VisitWish) => void) | undefined>(undefined);

/** Opens the screen's dialog for a new visit. Missing on a screen that has none: offer no visit there. */
export const useAddVisit = () => useContext(AddVisit);

interface AddVisitProviderProps {
  /** It is the agenda's, which the customers do not know: `app` hands it in. */
  Dialog: ComponentType<AddVisitDialogProps>;
  children: ReactNode;
}

/** Holds the one dialog of a screen whose cards and rows each offer a new visit. */
export function AddVisitProvider({ Dialog, children }: AddVisitProviderProps) {
  const [wish, setWish] = useState<VisitWish>();
  return (
    <AddVisit value={setWish}>
      {children}
      <Suspense>{wish && <Dialog {...wish} close={() => setWish(undefined)} />}</Suspense>
    </AddVisit>
  );
}
