import { rememberOnDevice } from '../core/store/rememberOnDevice';
import { translator } from '../core/translator';

/** Switches the interface and remembers for the next start which language it has now. */
export async function setUserLanguage(code: string): Promise<void> {
  await translator.changeLanguage(code);
  // Stores the old language when the texts of the new one could not be loaded.
  rememberOnDevice('user_language', translator.language);
}
