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

/** Formats that are kept for reuse, because making one takes longer than drawing a list row. */
const formats = new Map<string, Intl.NumberFormat>();

/** An amount in the installation's currency; `plain` leaves the sign out, for rates. */
export function formatCurrency(amount: number, leastDigits = 0, mostDigits = 2, plain = false): string {
  const currency = appStore.getState().user.config.global['currency-iso-code'] || 'EUR';
  const key = [currency, leastDigits, mostDigits, plain].join();
  const format =
    formats.get(key) ??
    new Intl.NumberFormat(currencyLocales[currency], {
      minimumFractionDigits: leastDigits,
      maximumFractionDigits: mostDigits,
      ...(plain ? {} : { style: 'currency', currency }),
    });
  formats.set(key, format);
  return format.format(amount);
}

/** Writes a number as "1 234,5". A text is rounded to two decimals, and gives "0" when it is no number. */
export function formatDecimal(value: number | string): string {
  if (typeof value === 'number') return value.toLocaleString(appSettings.locale);
  const number = Number.parseFloat(value);
  if (Number.isNaN(number)) return '0';
  return number.toLocaleString(appSettings.locale, { maximumFractionDigits: 2 });
}
