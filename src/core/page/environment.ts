import { translator } from '../translator';

/** The language that the user chose, for the next start. */
export const getStoredLanguage = () => localStorage.getItem('user_language') ?? 'fr';

export const currentLanguage = () => translator.language || getStoredLanguage();

/** Also the tablet app's desktop edition. */
export const isWindows = () => navigator.userAgent.includes('Windows');

/** What screens take off the window's height: "64px" and the like. */
export const barHeights = () => ({ topBar: inlineHeight('top'), botBar: inlineHeight('bottomMenu') });

const inlineHeight = (id: string) => document.getElementById(id)?.style.height || '0px';
