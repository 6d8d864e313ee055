import type { VisitRecord } from '../../core/records/visit';
import { formatDayMonthYear, toIsoDate } from '../../core/values/dates';

// What the back office's web services compute. Their answers have neither envelope nor pages.

/** What every row says about its customer. */
export interface AnalysisRow {
  'cmr-uid'?: number | string;
  code?: string;
  name?: string;
  city?: string;
  zip?: string;
  'cmr-type.name'?: string;
}

/** "n" is this year, "n1" the one before. Evolutions are percentages, and missing against 0. */
export interface TurnoverRow extends AnalysisRow {
  /** The year so far, and the same period a year ago. */
  'ca-year-n'?: number;
  'ca-year-n1'?: number;
  'ca-year-evol'?: number;
  /** The whole last year. */
  'ca-total-year-n1'?: number;
  'ca-total-year-evol'?: number;
  'ca-month-n'?: number;
  'ca-month-n1'?: number;
  'ca-month-evol'?: number;
}

export interface TurnoverMonth {
  /** From 1. */
  month: number | string;
  'ca-month-current-year'?: number;
  'ca-month-previous-year'?: number;
  /** Missing or empty when there is none. */
  'evol-month'?: number | string | null;
}

export interface TurnoverAnalysis {
  'ca-by-customer'?: TurnoverRow[];
  'ca-total-by-month'?: { 'data-by-month'?: TurnoverMonth[] };
}

export interface CoverageRow extends AnalysisRow {
  /** Two counts of visits, and the first as a percentage of the second. */
  R?: number;
  T?: number;
  'R/T'?: number;
  'is-late'?: boolean;
  /** "15/01/2026", or empty. */
  'last-call'?: string;
  'next-call'?: string;
}

export interface VisitCoverage {
  'call-by-customer'?: CoverageRow[];
  'nb-customer-to-be-visited'?: number;
}

/** Amounts by year, then by month from 1. */
export type MonthlyAmounts = Record<string, Record<string, number | undefined> | undefined>;

/** By category, then by sub-category. */
export type CustomerSales = Record<string, Record<string, MonthlyAmounts>>;

/** As the planning's selection holds it; empty for a row without a customer. */
export const rowCustomerUid = (row: AnalysisRow) => String(row['cmr-uid'] ?? '');

/** Nothing for what is missing, empty or no number. */
export function figureOf(value: unknown): number | undefined {
  const figure = Number.parseFloat(String(value));
  return Number.isFinite(figure) ? figure : undefined;
}

/** "2026-01-15" for "15/01/2026". */
export const isoDayOf = (shown: string) =>
  shown
    .split('/')
    .map((part) => part.padStart(2, '0'))
    .reverse()
    .join('-');

/** The share of customers who were ever visited, in percent, and their number. */
export function visitCoverageRate(coverage?: VisitCoverage): [percent: number, visited: number] {
  const rows = coverage?.['call-by-customer'];
  if (!Array.isArray(rows) || rows.length === 0) return [0, 0];
  const visited = rows.filter((row) => row['last-call']).length;
  return [(visited * 100) / rows.length, visited];
}

/** The rows once this visit was planned: it is its customer's next one, unless it is over or another comes sooner. */
export function withNextVisit(rows: CoverageRow[], visit: Pick<VisitRecord, 'cmr-uid' | 'cll-date'>): CoverageRow[] {
  const day = visit['cll-date'];
  if (day < toIsoDate(new Date())) return rows;
  return rows.map((row) => {
    const isNext =
      rowCustomerUid(row) === String(visit['cmr-uid']) && (!row['next-call'] || day < isoDayOf(row['next-call']));
    return isNext ? { ...row, 'next-call': formatDayMonthYear(day) } : row;
  });
}
