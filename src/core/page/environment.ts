import { translator } from '../translator';

/** The language that the user chose, for the next start. */
export const getStoredLanguage = () => localStorage.getItem('user_language') ?? 'fr';

export const currentLanguage = () => translator.language || getStoredLanguage();

/** Whether the app runs on Windows, also inside the tablet app's desktop edition. */
export const isWindows = () => navigator.userAgent.includes('Windows');

/** The heights of the top and bottom bars, as "64px". Screens take them off the window's height. */
export const barHeights = () => ({ topBar: inlineHeight('top'), botBar: inlineHeight('bottomMenu') });

const inlineHeight = (id: string) => document.getElementById(id)?.style.height || '0px';
