import { AdapterDateFns } from '@mui/x-date-pickers/AdapterDateFns';
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider';
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { datePickerLocale, datePickerLocaleText } from './datePickerTexts';

/** Makes the date pickers inside it speak the user's language and write days his way. Every date picker needs it. */
export function CalendarLanguage({ children }: PropsWithChildren) {
  const { language } = useTranslation().i18n;
  return (
    <LocalizationProvider
      dateAdapter={AdapterDateFns}
      adapterLocale={datePickerLocale(language)}
      localeText={datePickerLocaleText(language)}
    >
      {children}
    </LocalizationProvider>
  );
}
