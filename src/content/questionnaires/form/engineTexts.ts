// English is part of the engine itself. Each of these dictionaries adds itself to the engine when it is loaded.
const dictionaries: Record<string, () => Promise<unknown>> = {
  de: () => import('survey-core/i18n/german'),
  es: () => import('survey-core/i18n/spanish'),
  fr: () => import('survey-core/i18n/french'),
  it: () => import('survey-core/i18n/italian'),
  pl: () => import('survey-core/i18n/polish'),
};

/** Fetches the form engine's own texts in one language. */
export const loadEngineTexts = async (language: string) => dictionaries[language]?.();
