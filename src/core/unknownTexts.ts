import type { InitOptions } from 'i18next';

/** Settings of a translator that reports a key without a text, of which the user would read the key itself. */
export const reportUnknownTexts: InitOptions = {
  saveMissing: true,
  missingKeyHandler: (_languages, _namespace, key) => console.error(`There is no text for "${key}"`),
};
