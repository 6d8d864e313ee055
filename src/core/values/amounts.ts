import { appSettings } from '../server/urls';
import { appStore } from '../store/appStore';

const currencyLocales: Record<string, string> = {
  EUR: 'fr-FR',
  GBP: 'en-GB',
  PLN: 'pl-PL',
  USD: 'en-US',
  JPY: 'ja-JP',
  CHF: 'fr-CH',
};

/** An amount in the installation's currency; `plain` leaves the sign out, for rates. */
export function formatCurrency(amount: number, leastDigits = 0, mostDigits = 2, plain = false): string {
  const currency = appStore.getState().user.config.global['currency-iso-code'] || 'EUR';
  return amount.toLocaleString(currencyLocales[currency], {
    minimumFractionDigits: leastDigits,
    maximumFractionDigits: mostDigits,
    ...(plain ? {} : { style: 'currency', currency }),
  });
}

/** "1 234,5". A text is rounded to two decimals, and reads "0" when it is no number. */
export function formatDecimal(value: number | string): string {
  if (typeof value === 'number') return value.toLocaleString(appSettings.locale);
  const number = Number.parseFloat(value);
  if (Number.isNaN(number)) return '0';
  return number.toLocaleString(appSettings.locale, { maximumFractionDigits: 2 });
}
