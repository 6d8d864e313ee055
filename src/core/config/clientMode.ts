import { useAppSelector } from '../store/appStore';

/*
 * Some client firms have screens, columns or rules of their own. The server's variable "Client.Name" tells which firm
 * runs the app; the name must match to the letter.
 */

export const isNorvaneClient = (clientName?: string | null) => clientName === 'NORVANE';
const isDavelmoreClient = (clientName?: string | null) => clientName === 'DAVELMORE';
const isCalvessaClient = (clientName?: string | null) => clientName === 'CALVESSA';

export const useIsNorvaneClient = () => useAppSelector((state) => isNorvaneClient(state.user.clientName));
export const useIsDavelmoreClient = () => useAppSelector((state) => isDavelmoreClient(state.user.clientName));
export const useIsCalvessaClient = () => useAppSelector((state) => isCalvessaClient(state.user.clientName));
