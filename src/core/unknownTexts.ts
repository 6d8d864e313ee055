import type { InitOptions } from 'i18next';

/** Settings that make a translator report a key without a text, because the user would read the key itself. */
export const reportUnknownTexts: InitOptions = {
  saveMissing: true,
  missingKeyHandler: (_languages, _namespace, key) => console.error(`There is no text for "${key}"`),
};
