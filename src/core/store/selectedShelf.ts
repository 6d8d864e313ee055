import { appStore, useAppSelector } from './appStore';

/** `slf-uid` of the shelf that the user works on; nothing before one is selected. */
export const selectedShelfUid = () => appStore.getState().user.selectedShelf['slf-uid'];

export const useSelectedShelfUid = () => useAppSelector((state) => state.user.selectedShelf['slf-uid']);
