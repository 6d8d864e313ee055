import { translator } from './translator';

const texts = new Map<string, string>();

translator.on('languageChanged', () => texts.clear());

/**
 * A text without values, for what is made while a finger scrolls: there `useTranslation` and each look-up cost more
 * than the control that they name. It draws nothing again when the language changes.
 */
export function rowText(key: string): string {
  const text = texts.get(key) ?? translator.t(key);
  texts.set(key, text);
  return text;
}
