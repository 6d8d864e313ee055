/** The two editions of the app differ in a few screens; a build serves one of them. */
type AppEdition = 'CORVIA' | 'MENTREL';

export const appEdition: AppEdition = import.meta.env.VITE_APP_EDITION === 'MENTREL' ? 'MENTREL' : 'CORVIA';

export const appName = 'Corvia';

/** Keys of the texts that name the edition. */
export const editionTexts = {
  qrCodeScreenSubtitleStr: appEdition === 'CORVIA' ? 'connect-to-corvia' : 'connect-to-mentrel',
};
