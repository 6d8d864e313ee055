import { BriselSheetModal, floatingModals } from '../controls/BriselSheetModal';

export interface SheetAnchoring {
  /** What the sheet hangs from while it is open. */
  anchor: HTMLElement | null;
  close: () => void;
}

interface FloatingDialogSheetProps extends SheetAnchoring {
  label: string;
  /** On a tablet; a phone's window is the limit. */
  width?: number;
  children: React.ReactNode;
}

/** The sheet of the filters and the settings. Its content exists only while it is open. */
export const FloatingDialogSheet = ({ anchor, close, label, width = 500, children }: FloatingDialogSheetProps) => (
  <BriselSheetModal
    isFloating={floatingModals}
    show={anchor !== null}
    anchorRef={anchor}
    modalClosed={close}
    dialogLabel={label}
    PaperProps={{ style: { width, padding: '1rem', borderRadius: 10 } }}
  >
    {children}
  </BriselSheetModal>
);
