interface Modal {
  ownerState: { open: boolean };
}

/** A theme option of both pages: while a dialog, sheet or menu fades away, nothing in it can be tapped again. */
export const closingModals = {
  MuiModal: {
    styleOverrides: { root: ({ ownerState }: Modal) => !ownerState.open && { pointerEvents: 'none' as const } },
  },
};
