import type { VisitRecord } from '../../core/records/visit';
import { formatDayMonthYear, toIsoDate } from '../../core/values/dates';

// The records that the back office's web services compute. Their answers have neither envelope nor pages.

/** The fields about the customer, in every row. */
export interface AnalysisRow {
  'cmr-uid'?: number | string;
  code?: string;
  name?: string;
  city?: string;
  zip?: string;
  'cmr-type.name'?: string;
}

/**
 * A customer's turnover. "n" is this year, "n1" the one before. Evolutions are percentages, and missing when the year
 * before had none.
 */
export interface TurnoverRow extends AnalysisRow {
  /** The turnover of this year so far; `ca-year-n1` is that of the same period a year ago. */
  'ca-year-n'?: number;
  'ca-year-n1'?: number;
  'ca-year-evol'?: number;
  /** The turnover of the whole last year. */
  'ca-total-year-n1'?: number;
  'ca-total-year-evol'?: number;
  'ca-month-n'?: number;
  'ca-month-n1'?: number;
  'ca-month-evol'?: number;
}

export interface TurnoverMonth {
  /** 1 for January. */
  month: number | string;
  'ca-month-current-year'?: number;
  'ca-month-previous-year'?: number;
  /** The evolution against the year before, in percent. Missing or empty when there is none. */
  'evol-month'?: number | string | null;
}

export interface TurnoverAnalysis {
  'ca-by-customer'?: TurnoverRow[];
  'ca-total-by-month'?: { 'data-by-month'?: TurnoverMonth[] };
}

export interface CoverageRow extends AnalysisRow {
  /** The visits made. `T` is the number planned, and `R/T` the visits made in percent of it. */
  R?: number;
  T?: number;
  'R/T'?: number;
  'is-late'?: boolean;
  /** The day of the last visit, such as "15/01/2026", or empty. */
  'last-call'?: string;
  'next-call'?: string;
}

export interface VisitCoverage {
  'call-by-customer'?: CoverageRow[];
  'nb-customer-to-be-visited'?: number;
}

/** Amounts by year, then by month; 1 is January. */
export type MonthlyAmounts = Record<string, Record<string, number | undefined> | undefined>;

/** A customer's purchases by category, then by sub-category. */
export type CustomerSales = Record<string, Record<string, MonthlyAmounts>>;

/** The customer's uid as text, as `PlanningSelection` holds it; empty for a row without a customer. */
export const rowCustomerUid = (row: AnalysisRow) => String(row['cmr-uid'] ?? '');

/** Reads a number; undefined for a missing or empty value, or one that is no number. */
export function figureOf(value: unknown): number | undefined {
  const figure = Number.parseFloat(String(value));
  return Number.isFinite(figure) ? figure : undefined;
}

/** Converts "15/01/2026" to "2026-01-15". */
export const isoDayOf = (shown: string) =>
  shown
    .split('/')
    .map((part) => part.padStart(2, '0'))
    .reverse()
    .join('-');

/** The percentage of customers who were ever visited, and their number. */
export function visitCoverageRate(coverage?: VisitCoverage): [percent: number, visited: number] {
  const rows = coverage?.['call-by-customer'];
  if (!Array.isArray(rows) || rows.length === 0) return [0, 0];
  const visited = rows.filter((row) => row['last-call']).length;
  return [(visited * 100) / rows.length, visited];
}

/**
 * The rows after a visit was planned. It becomes its customer's next visit, unless it is in the past or another comes
 * sooner.
 */
export function withNextVisit(rows: CoverageRow[], visit: Pick<VisitRecord, 'cmr-uid' | 'cll-date'>): CoverageRow[] {
  const day = visit['cll-date'];
  if (day < toIsoDate(new Date())) return rows;
  return rows.map((row) => {
    const isNext =
      rowCustomerUid(row) === String(visit['cmr-uid']) && (!row['next-call'] || day < isoDayOf(row['next-call']));
    return isNext ? { ...row, 'next-call': formatDayMonthYear(day) } : row;
  });
}
