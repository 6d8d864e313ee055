import { BriselSheetModal, floatingModals } from '../controls/BriselSheetModal';

export interface SheetAnchoring {
  /** The element that the sheet hangs from; null while it is closed. */
  anchor: HTMLElement | null;
  close: () => void;
}

interface FloatingDialogSheetProps extends SheetAnchoring {
  label: string;
  /** The width in pixels on a tablet; a phone's window limits it. */
  width?: number;
  children: React.ReactNode;
}

/** The sheet for filters and settings. Its content is rendered only while it is open. */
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
