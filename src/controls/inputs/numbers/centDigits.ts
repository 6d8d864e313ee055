/** A currency field holds its amount as a text of digits that count cents: "1234" is 12.34, "" is no amount. */

const prefixCurrencySymbols = ['$', '£', '¥'];

/** The digits of an amount; none for an empty field or what is no amount. */
export function digitsOfAmount(amount: unknown): string {
  if (amount === '' || amount === null || amount === undefined) return '';
  const cents = Math.round(Number(amount) * 100);
  return cents >= 0 ? String(cents) : '';
}

export const amountOfDigits = (digits: string): number | '' => (digits === '' ? '' : Number(digits) / 100);

/** Drops leading zeros, so "007" is 7 cents. When there are too many digits, the first ones give way. */
export function normaliseCentDigits(digits: string, maxlength?: number): string {
  const shortened = maxlength ? digits.slice(-maxlength) : digits;
  return shortened.replace(/^0+(?=\d)/, '');
}

/** Removes the last digit. The only digit leaves a zero, and a zero leaves nothing. */
export const withoutLastDigit = (digits: string) => (digits === '0' ? '' : digits.slice(0, -1) || (digits && '0'));

function formatCents(digits: string): string {
  if (digits === '') return '';
  const padded = digits.padStart(3, '0');
  return `${padded.slice(0, -2).replace(/\B(?=(\d{3})+$)/g, ' ')},${padded.slice(-2)}`;
}

export function withCurrencySymbol(text: string, symbol: string): string {
  if (!symbol) return text;
  return prefixCurrencySymbols.includes(symbol) ? symbol + text : `${text} ${symbol}`;
}

export const formatCurrencyInput = (digits: string, symbol: string) =>
  digits === '' ? '' : withCurrencySymbol(formatCents(digits), symbol);

/** The caret's position in the formatted amount: right after the last digit. */
export function currencyCaretPosition(digits: string, symbol: string): number {
  if (digits === '') return 0;
  return formatCents(digits).length + (prefixCurrencySymbols.includes(symbol) ? symbol.length : 0);
}
