import { translator } from '../core/translator';

/** Switches the interface and remembers the choice for the next start. */
export async function setUserLanguage(code: string): Promise<void> {
  await translator.changeLanguage(code);
  localStorage.setItem('user_language', code);
}
