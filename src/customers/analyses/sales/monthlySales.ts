import { type CustomerSales, figureOf, type MonthlyAmounts } from '../analysisRecords';

/** The months from 1 to 12. */
export const MONTHS = Array.from({ length: 12 }, (_, index) => index + 1);

/** The newest year with sales; undefined when there are none. */
export function newestYear(sales: CustomerSales): number | undefined {
  const years = Object.values(sales).flatMap((category) => Object.values(category).flatMap(Object.keys));
  return years.length > 0 ? Math.max(...years.map(Number)) : undefined;
}

/** The sales of some sub-categories in a month, and the difference to the same month a year before. */
export function salesOfMonth(subCategories: MonthlyAmounts[], year: number, month: number) {
  // Calculates in whole cents: as fractions, equal sums could differ slightly and show a sign.
  const centsOf = (inYear: number) =>
    Math.round(subCategories.reduce((sum, amounts) => sum + (figureOf(amounts[inYear]?.[month]) ?? 0), 0) * 100) || 0;
  return { amount: centsOf(year) / 100, difference: (centsOf(year) - centsOf(year - 1)) / 100 };
}
