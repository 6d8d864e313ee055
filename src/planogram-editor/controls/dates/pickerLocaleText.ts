import { deDE, esES, frFR, itIT } from '@mui/x-date-pickers/locales';

const textsOf = (locale: typeof frFR) => locale.components.MuiLocalizationProvider.defaultProps.localeText;

const pickerTexts: Record<string, ReturnType<typeof textsOf>> = {
  fr: { ...textsOf(frFR), clearButtonLabel: 'Effacer' },
  it: textsOf(itIT),
  es: textsOf(esES),
  de: textsOf(deDE),
};

/** The date picker's texts for a language code such as "de" or "de-AT"; undefined means the picker's English ones. */
export const briselPickerLocaleText = (language: string) => pickerTexts[language.slice(0, 2)];
