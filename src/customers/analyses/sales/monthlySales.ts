import { type CustomerSales, figureOf, type MonthlyAmounts } from '../analysisRecords';

/** From 1. */
export const MONTHS = Array.from({ length: 12 }, (_, index) => index + 1);

/** The newest year in which anything was sold; nothing without any sale. */
export function newestYear(sales: CustomerSales): number | undefined {
  const years = Object.values(sales).flatMap((category) => Object.values(category).flatMap(Object.keys));
  return years.length > 0 ? Math.max(...years.map(Number)) : undefined;
}

/** What these sub-categories sold in a month, and how much more than a year before. */
export function salesOfMonth(subCategories: MonthlyAmounts[], year: number, month: number) {
  // In whole cents, or equal sums would differ by a hair, and get a sign.
  const centsOf = (inYear: number) =>
    Math.round(subCategories.reduce((sum, amounts) => sum + (figureOf(amounts[inYear]?.[month]) ?? 0), 0) * 100) || 0;
  return { amount: centsOf(year) / 100, difference: (centsOf(year) - centsOf(year - 1)) / 100 };
}
