import { createInstance, type i18n } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { fr } from './translations/fr';
import { reportUnknownTexts } from './unknownTexts';

type Texts = Record<string, string>;

export type TextKey = keyof typeof fr;

const loadTexts: Record<string, () => Promise<Texts>> = {
  de: async () => (await import('./translations/de')).de,
  en: async () => (await import('./translations/en')).en,
  es: async () => (await import('./translations/es')).es,
  fr: async () => fr,
  it: async () => (await import('./translations/it')).it,
  pl: async () => (await import('./translations/pl')).pl,
};

/**
 * Holds every text by its key: `translator.t('orders')`, in components `useTranslation()`. Starts in French, which also
 * stands in for a text that the current language lacks.
 */
export const translator: i18n = createInstance();

void translator.use(initReactI18next).init({
  lng: 'fr',
  fallbackLng: 'fr',
  resources: { fr: { translation: fr } },
  initAsync: false,
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
  ...reportUnknownTexts,
});

translator.on('languageChanged', (code) => {
  document.documentElement.lang = code; // screen readers speak it
});

const switchLanguage = translator.changeLanguage.bind(translator);
let wantedLanguage = 'fr';

/**
 * Fetches the language's texts before switching, so that no screen mixes two languages. When the texts cannot be
 * loaded, the former language stays: read `translator.language` afterwards. Of two quick choices the later one holds.
 */
translator.changeLanguage = async (code = 'fr') => {
  // A host may add the country, and not always in the way that the platform's date formats take it.
  const language = code.slice(0, 2);
  wantedLanguage = language;
  try {
    if (!translator.hasResourceBundle(language, 'translation')) {
      const texts = await loadTexts[language]?.();
      if (!texts) throw new Error('no texts in this language');
      translator.addResourceBundle(language, 'translation', texts);
    }
  } catch (error) {
    console.error(`The language "${code}" could not be loaded`, error);
    return translator.t;
  }
  return wantedLanguage === language ? switchLanguage(language) : translator.t;
};
