import { translator } from './translator';

const texts = new Map<string, string>();

translator.on('languageChanged', () => texts.clear());

/**
 * Looks up a text without placeholders, for rows that are rendered while the user scrolls: there `useTranslation` and
 * each look-up cost more than the control that they name. Does not re-render when the language changes.
 */
export function rowText(key: string): string {
  const text = texts.get(key) ?? translator.t(key);
  texts.set(key, text);
  return text;
}
